using System.Numerics;

namespace Kestrava.Workshop.Playground;

/// <summary>Lets the hero die once, when his last hit point is gone.</summary>
public sealed class HeroDeath : Behaviour
{
    private bool _isDead;

    /// <summary>Puts what is seen of his death on the field.</summary>
    public Action<Vector3> DeathFx { get; set; } = _ => { };

    private HeroHealth Health => field ??= Owner.GetComponent<HeroHealth>()!;

    protected override void OnStarted() => Health.HealthChanged.Add(OnHealthChanged);

    protected override void OnDestroyed() => Health.HealthChanged.Remove(OnHealthChanged);

    private void OnHealthChanged()
    {
        if (_isDead || Health.Current > 0)
            return;
        _isDead = true;
        Owner.GetComponent<HeroMove>()?.IsOn = false;
        Owner.GetComponent<HeroAttack>()?.IsOn = false;
        Owner.GetComponent<HeroAnimator>()?.PlayDeath();
        DeathFx(Body.Position);
    }
}
