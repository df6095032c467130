namespace Kestrava.Game.Military;

/// <summary>What decides a battle about an army: the one on the map, or a copy with which the battle is played out beforehand.</summary>
public interface IBattleArmy
{
    List<ArmyBaseUnit> armyBaseUnits { get; }

    /// <summary>A computer country leads it.</summary>
    bool isBot { get; }

    float armyExperience { get; }

    /// <summary>Of whoever leads the army, or of the nameless one who stands in for him.</summary>
    float ExperienceOfGeneral { get; }

    /// <summary>None where nobody leads the army.</summary>
    int StarsOfGeneral { get; }

    /// <summary>A day of battle costs the army strength.</summary>
    void AttackedDamageUnitAutoBattle(float damage);

    /// <summary>A day of battle costs the army heart.</summary>
    void AttackedDamageSpirit(float damage);
}

/// <summary>What the units of an army are worth together.</summary>
public static class BattleArmySums
{
    /// <summary>The units' shares of their full strength, added up.</summary>
    public static float GetArmyUnitHp(this IBattleArmy army)
    {
        var sum = 0f;
        foreach (var unit in army.armyBaseUnits)
            sum += unit.ArmyUnitStrengthCoef;
        return sum;
    }

    /// <summary>The strength of all units added up.</summary>
    public static float GetArmyUnitNumber(this IBattleArmy army)
    {
        var sum = 0f;
        foreach (var unit in army.armyBaseUnits)
            sum += unit.unitNumber;
        return sum;
    }

    /// <summary>What its units that can still fight bring against an enemy.</summary>
    public static float GetArmyAttackStrange(this IBattleArmy army)
    {
        var strength = 0f;
        foreach (var unit in army.armyBaseUnits)
        {
            if (unit.IsAbleToFight())
                strength += unit.AttackPower;
        }
        return strength;
    }

    public static float GetArmyDefence(this IBattleArmy army)
    {
        var defence = 0f;
        foreach (var unit in army.armyBaseUnits)
        {
            if (unit.IsAbleToFight())
                defence += unit.Defence;
        }
        return defence;
    }

    public static float GetArmyFightSpirit(this IBattleArmy army)
    {
        var spirit = 0f;
        foreach (var unit in army.armyBaseUnits)
            spirit += unit.ArmyUnitFightSpiritCoef;
        return army.armyBaseUnits.Count == 0 ? 0 : spirit / army.armyBaseUnits.Count;
    }
}
