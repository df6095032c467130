using Kestrava.Game.Core;

namespace Kestrava.Game.Military;

/// <summary>The forces of a country and what it can raise.</summary>
public sealed partial class Army
{
    // What the country may build, by branch
    public List<ArmyStaticData> landArmyAvailableUnit { get; } = [];

    public List<ArmyStaticData> aviationAvailableUnit { get; } = [];

    public List<ArmyStaticData> fleetAvailableUnit { get; } = [];

    public float armyLimitGovTypeModificator;
    public float armyLimitGovModificator;
    public float armyPriceGovTypeModificator;
    public float armyPriceGovModificator;
    public float provinceDefenceGovTypeModificator;
    public float provinceDefenceGovModificator;

    /// <summary>The factor on all that the country can keep under arms.</summary>
    public float armyLimitKumulativeModificator => 1 + armyLimitGovTypeModificator + armyLimitGovModificator;

    public float armySpiritGovTypeModificator { get; set; }

    public float armySpiritGovModificator { get; set; }

    public bool isHasAtomic { get; set; }

    public void LandArmyAddUnlockedUnitTechConfig(ArmyStaticData unit)
    {
    }

    public void AviationAddUnlockedUnitTechConfig(ArmyStaticData unit)
    {
    }

    public void FleetAddUnlockedUnitTechConfig(ArmyStaticData unit)
    {
    }

    public void IncrementAttackArmyUnitValue(ArmyUnitType unitType, int increment)
    {
    }

    public void IncrementDefenceArmyUnitValue(ArmyUnitType unitType, int increment)
    {
    }
}
