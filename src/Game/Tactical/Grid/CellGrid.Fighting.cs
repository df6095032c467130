using Kestrava.Engine;

namespace Kestrava.Game.Tactical;

/// <summary>What happens on the board, for those who show it.</summary>
public sealed partial class CellGrid
{
    private readonly List<TurnBaseProjectile> _projectiles = [];

    /// <summary>The shots in the air.</summary>
    public IReadOnlyList<TurnBaseProjectile> Projectiles => _projectiles;

    /// <summary>How many units aim, or wait for their shot to arrive.</summary>
    public int AttacksUnderWay { get; internal set; }

    public EventList<MovementEventArgs> UnitMoved { get; } = new();

    /// <summary>Raised for every attack that arrives, also for one that misses.</summary>
    public EventList<AttackEventArgs> UnitAttacked { get; } = new();

    public EventList<AttackEventArgs> UnitDestroyed { get; } = new();

    public EventList<TurnBaseProjectile> ShotFired { get; } = new();

    /// <summary>Raised where a shot hits the ground, whether it does harm or not.</summary>
    public EventList<TurnBaseProjectile> ShotLanded { get; } = new();

    internal TurnBaseProjectile Launch(TurnBaseProjectile shot)
    {
        _projectiles.Add(shot);
        ShotFired.Raise(shot);
        return shot;
    }

    internal void Land(TurnBaseProjectile shot)
    {
        _projectiles.Remove(shot);
        ShotLanded.Raise(shot);
    }

    internal void OnUnitMoved(MovementEventArgs move)
    {
        UnitMoved.Raise(move);
        CheckGameFinished();
    }

    internal void OnUnitDestroyed(AttackEventArgs attack)
    {
        _units.Remove(attack.Defender);
        if (SelectedUnit == attack.Defender)
            DropSelection();
        UnitDestroyed.Raise(attack);
        CheckGameFinished();
    }
}
