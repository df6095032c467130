using Kestrava.Engine;
using Kestrava.Game.Core;

namespace Kestrava.Game.Tactical;

/// <summary>What the panel over a unit tells.</summary>
public sealed class TBUnitUI : Component
{
    private const int PlanesInGroup = 12;
    private const float SecondsOfLoss = 1;
    private const float SecondsOfMiss = 0.5f;

    private Unit _unit = null!;
    private Routine? _loss;
    private Routine? _miss;

    /// <summary>The owner's flag; without one the side has only its colour.</summary>
    public Sprite? flagImg { get; set; }

    /// <summary>How many the unit is.</summary>
    public int unitCount { get; private set; }

    /// <summary>What is left of the strength at the start, from 0 to 1.</summary>
    public float HealthBar { get; private set; } = 1;

    /// <summary>The bombs left; nothing for land units.</summary>
    public int? bombingCount => _unit.armyType == ArmyTypeId.Plane ? _unit.airplaneBombingCurrent : null;

    /// <summary>The latest loss, for as long as it is to be read; else 0.</summary>
    public int loseUnitCount { get; private set; }

    /// <summary>An attack has just missed.</summary>
    public bool isMissedAttack { get; private set; }

    public void Init(Unit unit)
    {
        _unit = unit;
        unitCount = unit.armyType == ArmyTypeId.Plane ? PlanesInGroup * unit.armyBaseUnits.Count : unit.HitPoints;
    }

    /// <summary>The unit's strength has changed since the start of the battle.</summary>
    public void CountStrength()
    {
        unitCount = CountAfterHit();
        HealthBar = Math.Clamp((float)_unit.HitPoints / _unit.TotalHitPoints, 0, 1);
    }

    public void OnAttacked(AttackEventArgs attack)
    {
        CountStrength();
        if (attack.IsMissed)
        {
            _miss?.Stop();
            _miss = StartRoutine(TellMiss());
        }
        else
        {
            _loss?.Stop();
            _loss = StartRoutine(TellLoss(attack.Loss));
        }
    }

    /// <summary>Of light vehicles every group is counted from now on.</summary>
    private int CountAfterHit()
    {
        var groups = _unit.armyBaseUnits.Count;
        if (_unit.HitPoints < 1)
            return 0;
        if (_unit.armyUnitType is ArmyUnitType.LAV or ArmyUnitType.Rebel)
            return _unit.HitPoints * groups;
        return _unit.armyType == ArmyTypeId.Plane ? PlanesInGroup * groups : _unit.HitPoints;
    }

    // In real time, since the player must be able to read them however fast the battle goes
    private IEnumerator<Wait> TellLoss(int loss)
    {
        loseUnitCount = loss;
        yield return Wait.RealSeconds(SecondsOfLoss);
        loseUnitCount = 0;
    }

    private IEnumerator<Wait> TellMiss()
    {
        isMissedAttack = true;
        yield return Wait.RealSeconds(SecondsOfMiss);
        isMissedAttack = false;
    }
}
