using Kestrava.Engine;

namespace Kestrava.Game.Saving;

/// <summary>How loud the game is to be, from 0 to 1. Nobody sets this in the game itself.</summary>
public sealed class ClientPrefs
{
    public float GetMasterVolume() => Preferences.GetFloat("MasterVolume", 0.5f);

    public float GetMusicVolume() => Preferences.GetFloat("MusicVolume", 0.8f);
}
