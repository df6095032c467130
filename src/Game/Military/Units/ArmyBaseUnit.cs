using Kestrava.Game.Core;

namespace Kestrava.Game.Military;

/// <summary>What a unit is worth in a fight, and how it suffers and recovers.</summary>
public sealed partial class ArmyBaseUnit
{
    private const float FightingSpiritStart = 0.6f;
    private const float WeakestStrength = 0.99f;
    private const int LargestArmyToHealFast = 10;

    /// <summary>Stands for "not at all" where the data give a range.</summary>
    private const float NoAttackRange = 20000;

    private ArmyBase? _armyBase;

    // What research gives a copy, which belongs to no army
    private (float Attack, float Defence) _techPointsOfCopy;

    /// <summary>The best spirit that the country gives its units.</summary>
    [NotInData] public float fightingSpiritMax = 1;

    [NotInData] public float FightingSpirit = 1;

    /// <summary>Present strength as a share of the full one.</summary>
    public float ArmyUnitStrengthCoef => unitNumber < unitNumberMax ? unitNumber / unitNumberMax : 1;

    public float ArmyUnitFightSpiritCoef =>
        FightingSpirit >= fightingSpiritMax && unitNumber >= unitNumberMax ? 1 : FightingSpirit * ArmyUnitStrengthCoef;

    public float AttackPower => attackMax * ArmyUnitStrengthCoef + AttackTechPoints;

    public float Defence => defenceMax * ArmyUnitStrengthCoef + DefenceTechPoints;

    /// <summary>What the country's research adds to the attack.</summary>
    public float AttackTechPoints => Forces?.GetAttackTechPoints(this) ?? _techPointsOfCopy.Attack;

    /// <summary>What the country's research adds to the defence.</summary>
    public float DefenceTechPoints => Forces?.GetDefenceTechPoints(this) ?? _techPointsOfCopy.Defence;

    /// <summary>Whether the unit takes part in battles on the board; ships and warheads do not.</summary>
    public bool FightsOnBoard => ArmyTypeId is ArmyTypeId.Land or ArmyTypeId.Plane && ArmyUnitType != ArmyUnitType.Missiles;

    /// <summary>Transport aircraft do not.</summary>
    public bool StrikesOnMap => AtackRadiusKm < NoAttackRange;

    private Army? Forces => _armyBase?.Country.army;

    /// <summary>A fresh unit joins an army.</summary>
    public void InitArmy(ArmyBase armyBase, float armyMaxSpirit)
    {
        SetData(armyBase);
        BeFresh(armyMaxSpirit);
    }

    /// <summary>Whole, but not yet of the best spirit.</summary>
    public void BeFresh(float armyMaxSpirit)
    {
        fightingSpiritMax = armyMaxSpirit;
        FightingSpirit = FightingSpiritStart;
        unitNumber = unitNumberMax;
    }

    /// <summary>A unit goes over to an army as it is.</summary>
    public void SetData(ArmyBase armyBase) => _armyBase = armyBase;

    /// <summary>Whether it fights from the air; transport planes only carry.</summary>
    public bool IsCombatAircraft => ArmyUnitType
        is ArmyUnitType.Fighter or ArmyUnitType.FighterBomber or ArmyUnitType.Bomber or ArmyUnitType.Helicopter or ArmyUnitType.Drone;

    public bool IsAbleToFight() => unitNumber >= 0 && FightingSpirit >= 0;

    public void AttackedDamageUnit(float damage)
    {
        TurnBaseDamageUnit(damage);
        CheckIsNeedToDestroyUnit();
    }

    /// <summary>A blow in a battle on the grid. Who is left is seen at its end.</summary>
    public void TurnBaseDamageUnit(float damage) => unitNumber -= damage;

    /// <summary>Too little of it is left to go on.</summary>
    public bool IsDestroyed => unitNumber <= WeakestStrength;

    public void CheckIsNeedToDestroyUnit()
    {
        if (IsDestroyed)
            DestroyUnit();
    }

    public void AttackedDamageSpirit(float damage) => FightingSpirit -= damage;

    public void DestroyUnit() => _armyBase?.RemoveUnitFromArmy(this);

    public void SendHome() => _armyBase?.RemoveUnitFromArmyDemobilizarion(this);

    public bool IsNeedToHealHp() => unitNumber < unitNumberMax;

    public bool IsNeedToHealSpirit() => FightingSpirit < fightingSpiritMax || IsNeedToHealHp();

    public void HealUnitSpirit()
    {
        if (FightingSpirit < fightingSpiritMax)
            FightingSpirit += _armyBase is { isInOwnCountry: true } ? defaultSpiritHealOwnCountry : defaultSpiritHealLongAbroad;
    }

    /// <summary>Replaces losses. Each step takes men from the country's reserve, also when there are too few of them.</summary>
    public void HealUnitHp()
    {
        if (_armyBase is not { } army || !IsNeedToHealHp())
            return;
        var economy = army.Country.countryEconomy;
        var isEnough = economy.Recruit.Value >= defaultUnitHealLongAbroad;
        economy.ChangeRecruit(defaultUnitHealLongAbroad, false);
        if (!isEnough)
            return;
        var isFast = army.isInOwnCountry && army.armyBaseUnits.Count <= LargestArmyToHealFast;
        var step = isFast ? defaultUnitHealOwnCountry : defaultUnitHealLongAbroad;
        unitNumber = Math.Clamp(unitNumber + step * unitNumberMax, 0, unitNumberMax);
    }

    /// <summary>The unit as it is now, for a battle that happens only on paper.</summary>
    internal ArmyBaseUnit CopyForRehearsal()
    {
        var copy = (ArmyBaseUnit)MemberwiseClone();
        copy._techPointsOfCopy = (AttackTechPoints, DefenceTechPoints);
        copy._armyBase = null;
        return copy;
    }

    /// <summary>A unit of its own for an army, with the values of this one.</summary>
    public ArmyBaseUnit Clone()
    {
        var clone = (ArmyBaseUnit)MemberwiseClone();
        clone._armyBase = null;
        clone.priceList = priceList?.Select(price => ResourceValueSimple.Of(price.resourceType, price.currentValue)).ToArray();
        return clone;
    }
}
