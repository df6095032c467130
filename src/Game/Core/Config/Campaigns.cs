namespace Kestrava.Game.Core;

public enum ContinentType
{
    Europe,
    Asia,
    World,
}

public enum MissionType
{
    Alliance,
    ConquireCountries,
    ExpansionProvinces,
    Sovrath,
    OccupationProvinces,
    HoldProvinces,
    BuildBuilding,
    ArmyCreation,
    CountryAlive,
    BeatRebel,
    EnemyArmyDestroy,
    Resource,
}

/// <summary>How far the player has come on the road of a campaign.</summary>
public enum MissionStep
{
    Won,
    Next,
    Later,
}

public sealed class ContinentCampaignData
{
    public ContinentType continentType;
    public List<CampaignData> campaignDatas = [];
}

public sealed class CampaignData
{
    public int campaignIndex;
    [Optional] public bool isOpen;
    [Optional] public bool isDone;
    [Optional] public bool isDeveloping;
    public LocalizedText campaignName;
    public LocalizedText campaignDescribtion;
    public Sprite? campaignImg;
    public List<CountryCompaignData> countryCompaignDatas = [];
}

public sealed class CountryCompaignData
{
    public int countryIndex;
    [Optional] public bool isOpen;
    [Optional] public bool isDone;

    /// <summary>In the order in which they are played.</summary>
    public List<MissionData> missionData = [];
}

public sealed class MissionData
{
    public int countryIndex;
    [Optional] public bool isOpen;
    [Optional] public bool isDone;
    public string missionId = "";
    public LocalizedText missionName;
    public LocalizedText missionDescribtion;
    [Optional] public LocalizedText campaignCloseDescribtion;

    /// <summary>The evening before, as the menu shows it.</summary>
    [Optional] public Sprite? evening;

    /// <summary>The morning after the victory.</summary>
    [Optional] public Sprite? morning;

    /// <summary>All of these must be met.</summary>
    public List<MissionTaskData> missionWinData = [];
    public float xP;
    public int startDay;
    public int startMonth;
    public int startYear;
    [Optional] public bool timeLimited;
    [Optional] public int timeLimitedMonthCount;
    public StartCountryData startPlayerData = new();
    [Optional] public bool isPlayerAlliance;
    [Optional] public List<StartCountryData> allianceCountriesStartData = [];
    [Optional] public bool isEnemy;
    [Optional] public List<StartCountryData> enemyCountriesStartData = [];
}

/// <summary>The state in which a country enters a mission. Each list counts only with the flag before it.</summary>
public sealed class StartCountryData
{
    public int countryIndex;
    public int money;
    public int stability;
    public int recruit;
    public int power;
    [Optional] public bool isStartTehnologies;
    [Optional] public List<int> startTechologies = [];
    [Optional] public bool isWar;
    [Optional] public List<int> warCountries = [];
    [Optional] public bool isAlliance;
    [Optional] public List<int> playerAllianceCountries = [];
    [Optional] public bool isStartArmy;
    [Optional] public bool randomProvincesArmyPosition;
    [Optional] public List<StartArmyUnitData> startArmyUnitDatas = [];
    [Optional] public bool isStartBuildings;
    [Optional] public bool randomProvincesBuildingPosition;
    [Optional] public List<StartBuildingData> startBuildingDatas = [];
    [Optional] public bool isStartRebel;
    [Optional] public bool randomProvincesRebelPosition;
    [Optional] public List<StartRebelData> startRebelDatas = [];
}

public sealed class StartArmyUnitData
{
    public ArmyUnitType unitType;
    public ArmyUnit armyUnit;
    [Optional] public int provincePositionIndex;
}

public sealed class StartBuildingData
{
    public BuildingType startBuildingType;
    [Optional] public int provincePositionIndex;
}

public sealed class StartRebelData
{
    public ArmyUnitType unitType;
    [Optional] public int provincePositionIndex;
}

/// <summary>One goal of a mission; its type says which of the lists count.</summary>
public sealed class MissionTaskData
{
    public string missionTaskid = "";
    public MissionType missionType;
    public LocalizedText missionWinDescribe;
    public LocalizedText missionLoseDescribtion;
    [Optional] public List<int> provincesNeedToExpand = [];
    [Optional] public bool randomProvinces;
    [Optional] public int enemyCountryIndex;
    [Optional] public List<int> provincesNeedToOccupied = [];
    [Optional] public List<int> allianceWithCountries = [];
    [Optional] public int needProvinceTotalCount;
    [Optional] public List<int> conquireCountries = [];
    [Optional] public List<int> needHoldProvinces = [];
    [Optional] public List<BuildNeed> buildNeedList = [];
    [Optional] public List<ArmyNeed> armyNeedList = [];
    [Optional] public List<int> needCountriesAlive = [];
    [Optional] public List<int> needPeaceInCountriesWhereRebel = [];
    [Optional] public int enemCountryIndex;
    [Optional] public ArmyUnitType needEnemyArmyUnitTypeDestroy;
    [Optional] public int needEnemyArmyDestroyCpunt;
    [Optional] public List<ResourceNeed> resourceNeedList = [];
}

/// <summary>Buildings that a task or mission asks for, and how many stood when the task was given.</summary>
public sealed class BuildNeed
{
    public BuildingType buildingType;
    public int needBuildingCount;
    [Optional] public int currentBuildinСount; // the С is Cyrillic, as in the files that hold this name
}

public sealed class ResourceNeed
{
    public ResourceType resourceType;
    public int needResourceCount;
}

public sealed class ArmyNeed
{
    public ArmyUnitType needArmyUnitType;
    [Optional] public ArmyUnit needArmyUnit;
    public int needArmyUnitCount;
    [Optional] public int currentArmyUnitCount;
}
