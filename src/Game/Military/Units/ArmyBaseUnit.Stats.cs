using Kestrava.Game.Core;

namespace Kestrava.Game.Military;

/// <summary>One unit of an army. The configuration holds one for each model, of which all others are clones.</summary>
public sealed partial class ArmyBaseUnit
{
    // These four and the description stand once in the data, with the model; loading copies them here.
    [NotInData] public Doctrine doctrine;
    [NotInData] public UnitPeriod unitPeriod;
    [NotInData] public ArmyUnitType ArmyUnitType;
    [NotInData] public ArmyUnit armyUnit;
    [NotInData] public LocalizedText unitInfoArray;

    public LocalizedText unitNameArray;

    /// <summary>The year in which the model entered service.</summary>
    public int unitPeriodYear;
    public ArmyTypeId ArmyTypeId;
    [Optional] public LandArmyUnitType landArmyUnitType = LandArmyUnitType.None;

    /// <summary>Which warhead a finished missile adds to the arsenal.</summary>
    [Optional] public NuclearMissileType nuclearMissileType;

    /// <summary>What a province must have to build the model.</summary>
    public BuildingType needTypeBuilding;
    [Optional] public bool isRebel;

    // What a step of rest restores: shares of full spirit and full strength
    [Optional] public float defaultSpiritHealLongAbroad = 0.05f;
    [Optional] public float defaultSpiritHealOwnCountry = 0.2f;
    [Optional] public float defaultUnitHealLongAbroad = 0.05f;
    [Optional] public float defaultUnitHealOwnCountry = 0.2f;

    [Optional] public int unitClass;

    /// <summary>Present strength; a model's own is always full.</summary>
    [NotInData] public float unitNumber;
    public float unitNumberMax;
    [Optional] public float unitRecruitCost = 100;
    public int attackMax;

    /// <summary>The share of damage that is kept off, from 0 to 0.9; 1 makes immune.</summary>
    public float defenceMax;
    [Optional] public float flySpeedKmHour;

    /// <summary>How far it strikes on the map; 20000 stands for "not at all".</summary>
    public float AtackRadiusKm;
    public float moveMaxRadiusKm;

    // In cells of the battle grid
    public int attackRange;
    public int actionPoints;
    public int movementPoints;

    public float moveSpeed;
    public float priceMoney;
    [Optional] public float priceGold;
    [Optional] public CurrencyType currencyType = CurrencyType.Money;

    /// <summary>The price in several resources; where present, it replaces the single price.</summary>
    [Optional] public ResourceValueSimple[]? priceList;
    public float starPrice;
    public float badgePrice;
    public float monthMaintenance;
    public int dayBuild;
    [Optional] public bool needToUnlockTech;
}
