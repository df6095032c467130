using Kestrava.Engine;
using Kestrava.Game.Core;

namespace Kestrava.Game.Tactical;

/// <summary>A shot on its way. It carries no damage: the one who fired deals it when the shot arrives.</summary>
public sealed class TurnBaseProjectile(ProjectileType type, Unit attacker, Unit target, float secondsOfFlight)
{
    private readonly double _start = Clock.Time;

    public ProjectileType projectileType { get; } = type;

    public Unit Attacker { get; } = attacker;

    public Unit Target { get; } = target;

    public BoardPoint StartPosition { get; } = attacker.Position;

    /// <summary>The share of the flight that is over.</summary>
    public float Progress => Math.Clamp((float)((Clock.Time - _start) / secondsOfFlight), 0, 1);

    public BoardPoint Position => StartPosition.Towards(Target.Position, Progress);
}
