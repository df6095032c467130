using System.Numerics;
using Kestrava.Engine;

namespace Kestrava.Workshop.Playground;

/// <summary>An effect that ends cleanly: its springs dry up first, and when the last spark is gone it goes, too.</summary>
public sealed class SpecialFXGraphic : Behaviour
{
    /// <summary>Stands for no time at all.</summary>
    public const float Never = -1;

    private Quaternion _startRotation;

    public List<ParticleSystem> ParticleSystemsToTurnOffOnShutdown { get; } = [];

    /// <summary>Seconds until it shuts down by itself.</summary>
    public float AutoShutdownTime { get; set; } = Never;

    /// <summary>Seconds from shutdown to the end; without them it waits for the sparks.</summary>
    public float PostShutdownSelfDestructTime { get; set; } = Never;

    public bool StayAtSpawnRotation { get; set; }

    public bool IsShutdown { get; private set; }

    public void Shutdown()
    {
        if (IsShutdown)
            return;
        IsShutdown = true;
        foreach (var particles in ParticleSystemsToTurnOffOnShutdown)
            particles.Stop();
        if (PostShutdownSelfDestructTime >= 0)
            StartRoutine(EndAfter(PostShutdownSelfDestructTime));
        else if (PostShutdownSelfDestructTime == Never)
            StartRoutine(EndWithoutParticles());
    }

    protected override void OnStarted()
    {
        _startRotation = Body.Rotation;
        if (AutoShutdownTime != Never)
            StartRoutine(ShutDownAfter(AutoShutdownTime));
    }

    protected override void EachFrame()
    {
        if (StayAtSpawnRotation)
            Body.Rotation = _startRotation;
    }

    private IEnumerator<Wait> ShutDownAfter(float seconds)
    {
        yield return Wait.Seconds(seconds);
        Shutdown();
    }

    private IEnumerator<Wait> EndAfter(float seconds)
    {
        yield return Wait.Seconds(seconds);
        Owner.Destroy();
    }

    private IEnumerator<Wait> EndWithoutParticles()
    {
        do
            yield return Wait.EndOfFrame;
        while (ParticleSystemsToTurnOffOnShutdown.Any(particles => particles is { IsAlive: true, IsBurntOut: false }));
        Owner.Destroy();
    }
}
