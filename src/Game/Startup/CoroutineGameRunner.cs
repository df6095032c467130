using Kestrava.Engine;

namespace Kestrava.Game.Startup;

/// <summary>The host on which plain services run their timed routines.</summary>
public sealed class CoroutineGameRunner : Singletone<CoroutineGameRunner>
{
    /// <summary>Raised when the program ends or the player turns away from it: the time to write what waits.</summary>
    public EventList Leaving { get; } = new();

    protected override void OnQuit() => Leaving.Raise();

    protected override void OnFocusChanged(bool focused)
    {
        if (!focused)
            Leaving.Raise();
    }
}
