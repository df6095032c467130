namespace Kestrava.Game.Core;

/// <summary>What buildings, governments and persons change in a country. The numbers are stored in saves.</summary>
public enum ModificatorType
{
    UpPopulation = 0,
    DownPopulation = 1,
    UpStability = 2,
    DownStability = 3,
    UpKorruption = 4,
    DownKorruption = 5,
    UpArmySpirit = 6,
    DownArmySpirit = 7,
    UpArmyExperience = 8,
    DownArmyExperience = 9,
    UpTaxIncome = 10,
    DownTaxIncome = 11,
    UpGDP = 12,
    DownGDP = 13,
    InfantryCreation = 14,
    TankCreation = 15,
    AirplaneCreation = 16,
    ShipCreation = 17,
    UpRecruit = 18,
    UpTechCost = 19,
    UpPower = 20,
    UpIncomeBuilding = 21,
    DownIncomeBuilding = 22,
    UpTechSlot = 23,
    UpArmyLimit = 24,
    DownArmyLimit = 25,
    UpUnitCost = 26,
    DownUnitCost = 27,
    DownTechSlot = 28,
    MaintenanceSlot = 29,
    UpProvinceDefence = 30,
    DownProvinceDefence = 31,
    UpProvinceDevelopment = 32,
    DownProvinceDevelopment = 33,
    DownProvincEducation = 34,
    DownTechCost = 35,
    UpBuildingCost = 36,
    DownBuildingCost = 37,
    UpDiplomaticEffectiveness = 38,
    DownDiplomaticEffectiveness = 39,
    UpCounterintelligence = 40,
    DownCounterintelligence = 41,
    UpContrRevolt = 42,
    DownContrRevolt = 43,
    UpProvincEducation = 44,
    UpGoldIncome = 45,
    DownGoldIncome = 46,
    UpUranium = 47,
    BuildNuclearWeaponFactory = 48,
    BuildMissileSilo = 49,
}

/// <summary>A modifier with its strength: a share for the percent kinds, an amount for the others.</summary>
public sealed class ModificatorElement
{
    public ModificatorType modificatorType;
    public float value;
}

/// <summary>How the badge of a modifier looks.</summary>
public sealed class ModificatorSlotConfig
{
    public ModificatorType modificatorType;
    public Sprite? modificatorImage;

    /// <summary>The arrow that tells rise from fall.</summary>
    [Optional] public Sprite? riseDownImage;
}

/// <summary>What a task or mission pays.</summary>
public enum RewardType
{
    Money,
    GDP,
    Population,
    Stability,
    Recruit,
    Power,
}

/// <summary>How the badge of a reward looks.</summary>
public sealed class RewardedModificatorConfig
{
    public RewardType rewardType;
    public Sprite? image;
    public Sprite? plusSprite;
    public Sprite? minusSprite;
}
