using Kestrava.Engine;

namespace Kestrava.Workshop.Playground;

/// <summary>An enemy's hit points. They have no floor, and every blow is told.</summary>
public sealed class EnemyHealth : Behaviour, IHealth
{
    private static readonly int _hitTrigger = Animator.Hash("Hit");

    public EventList HealthChanged { get; } = new();

    public float Current { get; set; }

    public float Max { get; set; }

    public void TakeDamage(float damage)
    {
        Current -= damage;
        Owner.GetComponent<Animator>()?.SetTrigger(_hitTrigger);
        HealthChanged.Raise();
    }
}
