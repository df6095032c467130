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
    private Routine? _news;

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

    public void OnAttacked(AttackEventArgs attack)
    {
        unitCount = CountAfterHit();
        HealthBar = Math.Clamp((float)_unit.HitPoints / _unit.TotalHitPoints, 0, 1);
        _news?.Stop();
        _news = StartRoutine(Tell(attack));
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

    /// <summary>In real time, since the player must be able to read it however fast the battle goes.</summary>
    private IEnumerator<Wait> Tell(AttackEventArgs attack)
    {
        (loseUnitCount, isMissedAttack) = (attack.Loss, attack.IsMissed);
        yield return Wait.RealSeconds(attack.IsMissed ? SecondsOfMiss : SecondsOfLoss);
        (loseUnitCount, isMissedAttack) = (0, false);
    }
}
