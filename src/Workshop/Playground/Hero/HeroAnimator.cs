/*
 * Passes calls such as PlayHit on to the Animator as triggers, and turns the state hashes that
 * come back through EnteredState and ExitedState into AnimatorState values for listeners. State is
 * written in EnteredState alone, so IsAttacking follows the model and not the call to PlayAttack.
 * Each frame the walking value is drawn towards the speed of the CharacterController on the same
 * owner.
 */
using Kestrava.Engine;

namespace Kestrava.Workshop.Playground;

/// <summary>Leads the hero's model, and knows by a word what it does.</summary>
public sealed class HeroAnimator : Behaviour, IAnimationStateReader
{
    private const float SecondsOfDamping = 0.1f;

    private static readonly int _attackTrigger = Animator.Hash("AttackNormal");
    private static readonly int _hitTrigger = Animator.Hash("Hit");
    private static readonly int _deathTrigger = Animator.Hash("Die");

    private static readonly int _idle = Animator.Hash("Idle");
    private static readonly int _attack = Animator.Hash("Attack Normal");
    private static readonly int _walking = Animator.Hash("Run");
    private static readonly int _death = Animator.Hash("Die");

    public AnimatorState State { get; private set; }

    public bool IsAttacking => State == AnimatorState.Attack;

    public EventList<AnimatorState> StateEntered { get; } = new();

    public EventList<AnimatorState> StateExited { get; } = new();

    private Animator Animator => field ??= Owner.GetComponent<Animator>()!;

    public void PlayHit() => Animator.SetTrigger(_hitTrigger);

    public void PlayAttack() => Animator.SetTrigger(_attackTrigger);

    public void PlayDeath() => Animator.SetTrigger(_deathTrigger);

    public void ResetToIdle() => Animator.Play(_idle);

    public void EnteredState(int stateHash)
    {
        // Set before the listeners are told, so they already read the new state here.
        State = StateFor(stateHash);
        StateEntered.Raise(State);
    }

    public void ExitedState(int stateHash) => StateExited.Raise(StateFor(stateHash));

    public AnimatorState StateFor(int stateHash) =>
        stateHash == _idle ? AnimatorState.Idle
        : stateHash == _attack ? AnimatorState.Attack
        : stateHash == _walking ? AnimatorState.Walking
        : stateHash == _death ? AnimatorState.Died
        : AnimatorState.Unknown;

    protected override void EachFrame()
    {
        var speed = Owner.GetComponent<CharacterController>()!.Velocity.Length();
        // Closes part of the gap each frame: with frames of 0.02 seconds a fifth, so from 0
        // towards 2 it goes to 0.4. The cap of 1 keeps a frame longer than the damping from
        // overshooting.
        Animator.Walking += (speed - Animator.Walking) * Math.Min(1, Clock.FrameTime / SecondsOfDamping);
    }
}
