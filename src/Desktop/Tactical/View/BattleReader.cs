/*
 * Turns the state and events of a CellGrid into a BoardSnapshot. The constructor subscribes to the
 * grid's events, whose handlers note shots, hits, deaths and moves in a UnitReader per unit and in
 * the lists of hits and craters. Read combines these notes with what the grid holds at that
 * moment. Dispose must be called to unsubscribe, since the grid's events otherwise keep calling
 * this reader.
 */
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Tactical;

namespace Kestrava.Desktop.Tactical;

/// <summary>Reads a running battle for the painter: who stands where, and what has just happened to whom.</summary>
internal sealed class BattleReader : IDisposable
{
    // Hits are seen in real time, however fast the battle goes.
    private const double SecondsOfHit = 0.9;
    /// <summary>
    /// The list runs from the oldest crater to the newest, so dropping index 0 drops the oldest.
    /// </summary>
    private const int MostCraters = 60;

    private readonly CellGrid _grid;
    private readonly Dictionary<Unit, UnitReader> _units = [];
    private readonly List<(HitSight Sight, double Time)> _hits = [];
    private readonly List<Crater> _craters = [];
    /// <summary>
    /// The set from which _reach was last built, kept only to notice when another takes its place.
    /// </summary>
    private HashSet<Cell> _destinations = [];
    private IReadOnlyList<Hex> _reach = [];
    private int _hitCount;

    public BattleReader(CellGrid grid)
    {
        _grid = grid;
        _grid.ShotFired.Add(OnShotFired);
        _grid.ShotLanded.Add(OnShotLanded);
        _grid.UnitAttacked.Add(OnUnitAttacked);
        _grid.UnitDestroyed.Add(OnUnitDestroyed);
        _grid.UnitMoved.Add(OnUnitMoved);
    }

    /// <param name="pointed">The cell under the pointer.</param>
    public BoardSnapshot Read(Hex? pointed)
    {
        // Hits that are over leave before ages are worked out. Age is a share of the 0.9 seconds:
        // a hit 0.45 seconds old gets 0.5.
        _hits.RemoveAll(hit => Clock.RealTime - hit.Time > SecondsOfHit);
        // Hits and craters are copied into new collections, so later events do not change a
        // snapshot already handed out. Without a selected unit, Reach, Range and Way are empty.
        return new BoardSnapshot
        {
            Units = [.. ReadUnits()],
            Shots = [.. _grid.Projectiles.Select(Read)],
            Hits = [.. _hits.Select(hit => hit.Sight with { Age = (float)((Clock.RealTime - hit.Time) / SecondsOfHit) })],
            Craters = [.. _craters],
            Reach = ReadReach(),
            Range = _grid.SelectedUnit is { armyUnitType: ArmyUnitType.AA, ActionPoints: >= 1 } gun ? [.. _grid.Cells.Where(cell => cell.GetDistance(gun.Cell) <= gun.AttackRange).Select(HexOf)] : [],
            Way = [.. (_grid.SelectedUnit?.MoveAbility.currentPath ?? []).Select(HexOf)],
            Pointed = pointed,
            Time = Clock.RealTime,
        };
    }

    public void Dispose()
    {
        _grid.ShotFired.Remove(OnShotFired);
        _grid.ShotLanded.Remove(OnShotLanded);
        _grid.UnitAttacked.Remove(OnUnitAttacked);
        _grid.UnitDestroyed.Remove(OnUnitDestroyed);
        _grid.UnitMoved.Remove(OnUnitMoved);
    }

    public static BoardPlan PlanOf(CellGrid grid) => new(grid.Cells.Select(cell => KeyValuePair.Create(HexOf(cell), cell.cellType)));

    public static Hex HexOf(Cell cell) => new(cell.Column, cell.Row);

    private static ShotSight Read(TurnBaseProjectile shot) =>
        new(shot.projectileType, shot.StartPosition, shot.Target.Position, shot.Progress, shot.Target.IsFlying);

    private IEnumerable<UnitSight> ReadUnits()
    {
        // ReaderOf may add to _units here. That has to be over before the loop below walks the
        // dictionary, because adding during a walk makes it throw, while Remove is allowed.
        foreach (var unit in _grid.Units)
            yield return ReaderOf(unit).Read();
        foreach (var (unit, reader) in _units)
        {
            if (!unit.IsDead)
                continue;
            if (unit.IsAlive)
                yield return reader.Read();
            else
                _units.Remove(unit);
        }
    }

    /// <summary>The same list as long as the same cells are in reach.</summary>
    private IReadOnlyList<Hex> ReadReach()
    {
        if (_grid.SelectedUnit is not { ActionPoints: > 0 } unit)
            return [];
        // This compares references, not contents: the list is rebuilt when MoveAbility holds
        // another set object, but not when cells are added to the same one.
        if (unit.MoveAbility.availableDestinations != _destinations)
        {
            _destinations = unit.MoveAbility.availableDestinations;
            // The unit's own cell is added to those it can go to.
            _reach = [.. _destinations.Append(unit.Cell).Select(HexOf)];
        }
        return _reach;
    }

    /// <summary>
    /// Makes a reader the first time a unit is read or named by an event, and keeps it, so that
    /// what events tell it lasts from frame to frame.
    /// </summary>
    private UnitReader ReaderOf(Unit unit) => _units.TryGetValue(unit, out var reader) ? reader : _units[unit] = new UnitReader(unit);

    private void OnShotFired(TurnBaseProjectile shot) => ReaderOf(shot.Attacker).Fire(shot.projectileType);

    private void OnShotLanded(TurnBaseProjectile shot)
    {
        var place = shot.Target.Position;
        // The sight is stored with age 0 beside its landing time; Read fills in the age. The
        // running number tells apart hits of the same kind at the same place.
        _hits.Add((new HitSight(shot.projectileType, place, 0, _hitCount++, shot.Target.IsFlying), Clock.RealTime));
        if (!shot.Target.IsFlying)
            Scorch(shot.Target, HitPainter.CraterOf(shot.projectileType));
    }

    private void OnUnitAttacked(AttackEventArgs attack)
    {
        // A miss does not reach the reader, so it does not count as a hit there.
        if (!attack.IsMissed)
            ReaderOf(attack.Defender).Hit();
    }

    private void OnUnitDestroyed(AttackEventArgs attack)
    {
        ReaderOf(attack.Defender).Die();
        // Unlike a landed shot, a destroyed unit marks the ground even if it was flying.
        Scorch(attack.Defender, 1.3f);
    }

    private void OnUnitMoved(MovementEventArgs move) => ReaderOf(move.Unit).Move();

    /// <summary>Marks the ground under a unit; water closes again.</summary>
    private void Scorch(Unit unit, float size)
    {
        // A size of 0 stands for a shot that leaves no crater.
        if (size == 0 || unit.Cell.cellType == CellType.River)
            return;
        // Old craters are ploughed up by new ones.
        if (_craters.Count == MostCraters)
            _craters.RemoveAt(0);
        // A random shift of up to 0.3 across and 0.25 along Y keeps craters under one unit from
        // lying exactly on each other. The copy made by "with" leaves the unit's own position
        // alone.
        var place = unit.Position;
        _craters.Add(new Crater(place with { X = place.X + Dice.Looks.Range(-0.3f, 0.3f), Y = place.Y + Dice.Looks.Range(-0.25f, 0.25f) }, size));
    }
}
