using Kestrava.Engine;
using Kestrava.Game.Core;

namespace Kestrava.Game.Military;

/// <summary>How damage falls on the units of an army.</summary>
internal static class BattleLosses
{
    private const float MinAutoBattlePenetrationCoef = 0.1f;

    /// <summary>The loss of a day of battle: most of it hits the weakest, some the strongest, and the last blow those who hardly stand.</summary>
    public static void Spread(float damage, List<ArmyBaseUnit> units, RandomSource dice)
    {
        var alive = units.FindAll(unit => unit.unitNumber > 0);
        if (damage <= 0 || alive.Count == 0)
            return;
        if (alive.Count == 1)
        {
            Share(damage, alive, _ => 1, MinAutoBattlePenetrationCoef);
            return;
        }

        var primary = alive.OrderBy(unit => GetAutoBattleTargetPriority(unit) + dice.Range(0, 0.2f))
            .Take(GetAutoBattlePrimaryTargetCount(alive.Count)).ToList();
        var (focused, splash, finisher) = alive.Count switch
        {
            <= 5 => (0.65f, 0.25f, 0.1f),
            <= 7 => (0.65f, 0.2f, 0.15f),
            _ => (0.7f, 0.15f, 0.15f),
        };
        Share(focused * damage, primary, unit => 1.25f + 2.5f * (1 - Ratio(unit)) + dice.Range(0, 0.25f), MinAutoBattlePenetrationCoef);
        var others = alive.Where(unit => unit.unitNumber > 0 && !primary.Contains(unit)).OrderByDescending(unit => unit.unitNumber);
        Share(splash * damage, OrElse(others.Take(Math.Clamp(primary.Count, 1, 3)), primary), _ => dice.Range(0.85f, 1.15f), MinAutoBattlePenetrationCoef);
        var weakest = alive.Where(unit => unit.unitNumber > 0).OrderBy(Ratio);
        Share(finisher * damage, OrElse(weakest.Take(primary.Count == 1 ? 1 : 2), primary), GetFinisherWeight, MinAutoBattlePenetrationCoef);
    }

    /// <summary>Shared by all units.</summary>
    public static void Dishearten(float damage, List<ArmyBaseUnit> units)
    {
        foreach (var unit in units)
            unit.AttackedDamageSpirit(damage / units.Count);
    }

    public static int GetAutoBattlePrimaryTargetCount(int aliveCount) => aliveCount switch
    {
        < 3 => 1,
        <= 4 => 2,
        <= 7 => 3,
        <= 10 => 4,
        _ => 5,
    };

    private static float Ratio(ArmyBaseUnit unit) => Math.Clamp(unit.unitNumber / MathF.Max(unit.unitNumberMax, 1), 0, 1);

    /// <summary>The lower, the sooner a unit is aimed at: the weak first, and guns before others.</summary>
    private static float GetAutoBattleTargetPriority(ArmyBaseUnit unit) => Ratio(unit) - unit.ArmyUnitType switch
    {
        ArmyUnitType.Artillery or ArmyUnitType.MLRS => 0.1f,
        ArmyUnitType.SRBM => 0.08f,
        ArmyUnitType.AA => 0.06f,
        ArmyUnitType.Tank => 0.04f,
        _ => 0,
    };

    private static float GetFinisherWeight(ArmyBaseUnit unit) => 1.5f + 3 * (1 - Ratio(unit)) + (Ratio(unit) <= 0.35f ? 1.5f : 0);

    private static List<ArmyBaseUnit> OrElse(IEnumerable<ArmyBaseUnit> units, List<ArmyBaseUnit> others) =>
        units.ToList() is { Count: > 0 } found ? found : others.FindAll(unit => unit.unitNumber > 0);

    /// <summary>Divides damage by weight; what a unit's armour keeps off is lost.</summary>
    public static void Share(float damage, List<ArmyBaseUnit> targets, Func<ArmyBaseUnit, float> weigh, float leastPenetration)
    {
        var weights = targets.ConvertAll(unit => weigh(unit));
        var sum = weights.Sum();
        for (var i = 0; i < targets.Count; i++)
        {
            var penetration = MathF.Max(1 - Math.Clamp(targets[i].defenceMax + targets[i].DefenceTechPoints, 0, 1), leastPenetration);
            if (targets[i].unitNumber > 0 && penetration > 0)
                targets[i].AttackedDamageUnit(weights[i] / sum * damage * penetration);
        }
    }
}
