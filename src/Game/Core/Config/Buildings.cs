namespace Kestrava.Game.Core;

public enum BuildingType
{
    NonBuilding,
    Court,
    ArmyBase,
    Airport,
    MilitaryFactory,
    Shipyard,
    RecruitCenter,
    Cityhall,
    Argo,
    Cultural,
    Trade,
    Industrial,
    FamelyCenter,
    Bunker,
    NuclearEffect,
    Road,
    Education,
    UraniumPlant,
    NuclearWeaponFactory,
    MissileSilo,
}

public enum BuildingFocus
{
    Economy,
    Military,
    Politic,
    Effect,
}

/// <summary>One building at one level.</summary>
public sealed class BuildingConfig
{
    public BuildingType buildingType;
    public BuildingFocus buildingFocus;

    /// <summary>0 for the building as it is first built.</summary>
    public int upgradeLevel;
    public LocalizedText buildingNameArray;
    public LocalizedText buildingInfoArray;
    public Sprite? buildingImg;

    /// <summary>Shown in place of the first picture where there is room for a larger one.</summary>
    [Optional] public Sprite? buildingImg2;

    /// <summary>The sign on the map; only military buildings and effects have one.</summary>
    [Optional] public string markerTemplate = "";
    public float buildingPrice;
    public int dayBuild;

    /// <summary>0 for a building that needs no technology.</summary>
    [Optional] public int needUnlockTechId;
    public List<ModificatorElement> modificatorElements = [];

    /// <summary>The next level, or nothing. Loading fills this list and the following from the levels of the same type.</summary>
    [NotInData] public List<BuildingConfig> upgrades = [];

    /// <summary>Every level of the building; entry n is level n.</summary>
    [NotInData] public List<BuildingConfig> upgradesAllLevels = [];
    [Optional] public List<RequireBuilding> requireBuildings = [];

    /// <summary>The value of the first modifier of the kind, or 0.</summary>
    public float GetFirst(ModificatorType modificatorType)
    {
        foreach (var element in modificatorElements)
        {
            if (element.modificatorType == modificatorType)
                return element.value;
        }
        return 0;
    }

    /// <summary>The values of all modifiers of the kind together.</summary>
    public float GetSum(ModificatorType modificatorType)
    {
        var sum = 0f;
        foreach (var element in modificatorElements)
        {
            if (element.modificatorType == modificatorType)
                sum += element.value;
        }
        return sum;
    }
}

public sealed class RequireBuilding
{
    public BuildingType buildingType;
    public int upgradeLevel;
}
