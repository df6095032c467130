using Kestrava.Engine;
using Kestrava.Game.Core;

namespace Kestrava.Game.Military;

/// <summary>How the army bears hits and days of battle.</summary>
public abstract partial class ArmyBase
{
    /// <summary>A bomb, a shell or a missile: some units, drawn by chance, share the damage. The harder the hit, the more of them.</summary>
    public void AttackedDamageUnit(float damage)
    {
        if (damage <= 0 || armyBaseUnits.Count == 0)
            return;
        var before = this.GetArmyUnitNumber();
        var targets = armyBaseUnits.ToList();
        ShaffleService.Shuffle(targets);
        BattleLosses.Share(damage, targets.GetRange(0, GetUnitsToAttackCountByDamage(damage)), _ => Dice.Rules.Range(0.35f, 1), leastPenetration: 0);
        ShowLoss(before);
    }

    /// <summary>Half of the units for a quarter of the army's strength or less, all for three quarters or more.</summary>
    public int GetUnitsToAttackCountByDamage(float damage)
    {
        var count = armyBaseUnits.Count;
        if (count < 2)
            return count;
        var force = Math.Clamp((damage / MathF.Max(this.GetArmyUnitHp(), 1) - 0.25f) * 2, 0, 1);
        return Math.Clamp((int)MathF.Ceiling((0.5f + 0.5f * force) * count), 1, count);
    }

    public void AttackedDamageUnitAutoBattle(float damage)
    {
        var before = this.GetArmyUnitNumber();
        BattleLosses.Spread(damage, armyBaseUnits, Dice.Rules);
        ShowLoss(before);
    }

    /// <summary>A battle that the player led has hurt the units on its board: those without strength go.</summary>
    public void CountLossesOfBoard()
    {
        foreach (var unit in armyBaseUnits.ToList())
            unit.CheckIsNeedToDestroyUnit();
        OnChanged();
    }

    public void AttackedDamageSpirit(float damage)
    {
        BattleLosses.Dishearten(damage, armyBaseUnits);
        OnChanged();
    }
}
