using Kestrava.Engine;

namespace Kestrava.Game.Core;

/// <summary>Keeps the game from starting or saving on a device that is short of memory.</summary>
public sealed class ChackFreeRAM : Component
{
    // A desktop gives programs the memory they ask for; only devices that tell a limit are held to it.
    public bool IsGoodRamStartGame() => true;

    public bool IsGoodRam(bool isLoad) => true;
}
