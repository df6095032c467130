using Kestrava.Engine;
using Kestrava.Game.Core;

namespace Kestrava.Game.Military;

/// <summary>How the army bears hits and days of battle.</summary>
public abstract partial class ArmyBase
{
    private const float MinAutoBattlePenetrationCoef = 0.1f;

    /// <summary>A bomb, a shell or a missile: some units, drawn by chance, share the damage. The harder the hit, the more of them.</summary>
    public void AttackedDamageUnit(float damage)
    {
        if (damage <= 0 || armyBaseUnits.Count == 0)
            return;
        var before = GetArmyUnitNumber();
        var targets = armyBaseUnits.ToList();
        ShaffleService.Shuffle(targets);
        Share(damage, targets.GetRange(0, GetUnitsToAttackCountByDamage(damage)), _ => Dice.Rules.Range(0.35f, 1), leastPenetration: 0);
        ShowLoss(before);
    }

    /// <summary>Half of the units for a quarter of the army's strength or less, all for three quarters or more.</summary>
    public int GetUnitsToAttackCountByDamage(float damage)
    {
        var count = armyBaseUnits.Count;
        if (count < 2)
            return count;
        var force = Math.Clamp((damage / MathF.Max(GetArmyUnitHp(), 1) - 0.25f) * 2, 0, 1);
        return Math.Clamp((int)MathF.Ceiling((0.5f + 0.5f * force) * count), 1, count);
    }

    /// <summary>The loss of a day of battle: most of it hits the weakest, some the strongest, and the last blow those who hardly stand.</summary>
    public void AttackedDamageUnitAutoBattle(float damage)
    {
        var alive = armyBaseUnits.FindAll(unit => unit.unitNumber > 0);
        if (damage <= 0 || alive.Count == 0)
            return;
        var before = GetArmyUnitNumber();
        if (alive.Count == 1)
        {
            Share(damage, alive, _ => 1, MinAutoBattlePenetrationCoef);
            ShowLoss(before);
            return;
        }

        var primary = alive.OrderBy(unit => GetAutoBattleTargetPriority(unit) + Dice.Rules.Range(0, 0.2f))
            .Take(GetAutoBattlePrimaryTargetCount(alive.Count)).ToList();
        var (focused, splash, finisher) = alive.Count switch
        {
            <= 5 => (0.65f, 0.25f, 0.1f),
            <= 7 => (0.65f, 0.2f, 0.15f),
            _ => (0.7f, 0.15f, 0.15f),
        };
        Share(focused * damage, primary, unit => 1.25f + 2.5f * (1 - Ratio(unit)) + Dice.Rules.Range(0, 0.25f), MinAutoBattlePenetrationCoef);
        var others = alive.Where(unit => unit.unitNumber > 0 && !primary.Contains(unit)).OrderByDescending(unit => unit.unitNumber);
        Share(splash * damage, OrElse(others.Take(Math.Clamp(primary.Count, 1, 3)), primary), _ => Dice.Rules.Range(0.85f, 1.15f), MinAutoBattlePenetrationCoef);
        var weakest = alive.Where(unit => unit.unitNumber > 0).OrderBy(Ratio);
        Share(finisher * damage, OrElse(weakest.Take(primary.Count == 1 ? 1 : 2), primary), GetFinisherWeight, MinAutoBattlePenetrationCoef);
        ShowLoss(before);
    }

    /// <summary>A battle that the player led has hurt the units on its board: those without strength go.</summary>
    public void CountLossesOfBoard()
    {
        foreach (var unit in armyBaseUnits.ToList())
            unit.CheckIsNeedToDestroyUnit();
        OnChanged();
    }

    /// <summary>Shared by all units.</summary>
    public void AttackedDamageSpirit(float damage)
    {
        foreach (var unit in armyBaseUnits)
            unit.AttackedDamageSpirit(damage / armyBaseUnits.Count);
        OnChanged();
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
    private static void Share(float damage, List<ArmyBaseUnit> targets, Func<ArmyBaseUnit, float> weigh, float leastPenetration)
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
