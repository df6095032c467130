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

    /// <summary>How many the unit is. In the air that is the aircraft that are left.</summary>
    public int unitCount => CountOf(_unit.HitPoints);

    public int totalCount => CountOf(_unit.TotalHitPoints);

    /// <summary>What is left of the strength at the start, from 0 to 1.</summary>
    public float HealthBar => Math.Clamp((float)_unit.HitPoints / _unit.TotalHitPoints, 0, 1);

    /// <summary>The bombs left; nothing for land units.</summary>
    public int? bombingCount => _unit.armyType == ArmyTypeId.Plane ? _unit.airplaneBombingCurrent : null;

    /// <summary>The latest loss, for as long as it is to be read; else 0.</summary>
    public int loseUnitCount { get; private set; }

    /// <summary>An attack has just missed.</summary>
    public bool isMissedAttack { get; private set; }

    public void Init(Unit unit) => _unit = unit;

    /// <summary>How many fewer the unit would be after such a loss of strength. The last hit may be harder than needed.</summary>
    public int CountLoss(int loss) => _unit.armyType == ArmyTypeId.Plane ? unitCount - CountOf(_unit.HitPoints - loss) : loss;

    public void OnAttacked(AttackEventArgs attack)
    {
        if (attack.IsMissed)
        {
            _miss?.Stop();
            _miss = StartRoutine(TellMiss());
        }
        else
        {
            _loss?.Stop();
            _loss = StartRoutine(TellLoss(_unit.armyType == ArmyTypeId.Plane ? CountOf(_unit.HitPoints + attack.Loss) - unitCount : attack.Loss));
        }
    }

    private int CountOf(int strength) => _unit.armyType == ArmyTypeId.Plane
        ? (int)MathF.Ceiling(PlanesInGroup * _unit.armyBaseUnits.Count * Math.Clamp((float)strength / _unit.TotalHitPoints, 0, 1))
        : Math.Max(strength, 0);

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
