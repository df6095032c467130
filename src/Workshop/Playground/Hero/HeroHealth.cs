/*
 * Holds the hero's hit points in a State and raises HealthChanged whenever Current takes another
 * value or a record is loaded.
 */
using Kestrava.Engine;
using Kestrava.Game.Saving;

namespace Kestrava.Workshop.Playground;

/// <summary>The hero's hit points, kept in the record that is saved. At 0 nothing hurts him any more.</summary>
public sealed class HeroHealth : Behaviour, IHealth, ISavedProgress
{
    private State _state = new();

    public EventList HealthChanged { get; } = new();

    public float Current
    {
        get => _state.CurrentHP;
        set
        {
            if (_state.CurrentHP == value)
                return;
            _state.CurrentHP = value;
            HealthChanged.Raise();
        }
    }

    public float Max
    {
        get => _state.MaxHP;
        set => _state.MaxHP = value;
    }

    public void TakeDamage(float damage)
    {
        if (Current <= 0)
            return;
        // Nothing stops at 0: 10 less 40 leaves -30, so listeners must test for 0 or less.
        Current -= damage;
        Owner.GetComponent<HeroAnimator>()?.PlayHit();
    }

    public void LoadProgress(PlayerProgress progress)
    {
        // The State is shared with the record, not copied, so later damage shows there at once.
        // Swapping it goes round the setter, which is why the event is raised by hand.
        _state = progress.HeroState ??= new State();
        HealthChanged.Raise();
    }

    public void UpdateProgress(PlayerProgress progress)
    {
        progress.HeroState ??= new State();
        (progress.HeroState.CurrentHP, progress.HeroState.MaxHP) = (Current, Max);
    }
}
