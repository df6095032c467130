/*
 * Switches a Follow on when a body enters the trigger and off again once Cooldown seconds have
 * passed since the last exit. _hasTarget stays true during that wait, and a new entry calls the
 * wait off.
 */
using Kestrava.Engine;

namespace Kestrava.Workshop.Playground;

/// <summary>Lets an enemy follow whoever comes near, and for a while after he has gone.</summary>
public sealed class Aggro : Behaviour
{
    private Routine? _switchOff;
    private bool _hasTarget;

    public TriggerObserver TriggerObserver { get; set; } = null!;

    public Follow Follow { get; set; } = null!;

    /// <summary>Seconds until it forgets.</summary>
    public float Cooldown { get; set; }

    protected override void OnStarted()
    {
        TriggerObserver.TriggerEnter.Add(OnEnter);
        TriggerObserver.TriggerExit.Add(OnExit);
        Follow.IsOn = false;
    }

    protected override void OnDestroyed()
    {
        TriggerObserver.TriggerEnter.Remove(OnEnter);
        TriggerObserver.TriggerExit.Remove(OnExit);
    }

    private void OnEnter(Body other)
    {
        // Without this, a countdown from an earlier exit would end the new chase.
        _switchOff?.Stop();
        _hasTarget = true;
        Follow.IsOn = true;
    }

    private void OnExit(Body other)
    {
        if (!_hasTarget)
            return;
        // Keeps a single countdown: with a Cooldown of 3, exits at seconds 0 and 2 switch off at
        // 5.
        _switchOff?.Stop();
        _switchOff = StartRoutine(SwitchOffLater());
    }

    private IEnumerator<Wait> SwitchOffLater()
    {
        yield return Wait.Seconds(Cooldown);
        Follow.IsOn = false;
        _hasTarget = false;
    }
}
