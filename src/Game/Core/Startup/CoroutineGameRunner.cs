using Kestrava.Engine;

namespace Kestrava.Game.Core;

/// <summary>The host on which plain services run their timed routines. There is one for the whole run.</summary>
public sealed class CoroutineGameRunner : Component
{
    public static CoroutineGameRunner? Instance { get; private set; }

    /// <summary>Raised when the program ends or the player turns away from it: the time to write what waits.</summary>
    public EventList Leaving { get; } = new();

    public Routine Run(IEnumerator<Wait> routine) => StartRoutine(routine);

    public void Stop(Routine? routine) => StopRoutine(routine);

    protected override void OnCreated()
    {
        if (Instance is { IsAlive: true } && Instance != this)
            Destroy();
        else
            Instance = this;
    }

    protected override void OnQuit() => Leaving.Raise();

    protected override void OnPauseChanged(bool paused)
    {
        if (paused)
            Leaving.Raise();
    }

    protected override void OnDestroyed()
    {
        if (Instance == this)
            Instance = null;
    }
}
