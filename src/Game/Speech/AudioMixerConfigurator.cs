using Kestrava.Game.Saving;

namespace Kestrava.Game.Speech;

/// <summary>Makes the game as loud as the preferences say.</summary>
public static class AudioMixerConfigurator
{
    public static void Init(ClientPrefs preferences) =>
        ClientMusicPlayer.SetLoudness(Math.Clamp(preferences.GetMasterVolume(), 0, 1), Math.Clamp(preferences.GetMusicVolume(), 0, 1));
}
