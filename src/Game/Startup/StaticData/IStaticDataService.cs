using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Map;
using Kestrava.Game.Military;

namespace Kestrava.Game.Startup;

/// <summary>
/// Everything a designer decides, read once at the start. The records are shared: whoever changes one works on a clone.
/// A lookup without a match gives nothing, unless it says otherwise.
/// </summary>
public interface IStaticDataService : IService
{
    SpriteAssetService spriteServive { get; }

    /// <summary>The buildings as they are first built; their upgrades hang on them.</summary>
    IReadOnlyList<BuildingConfig> BuildinConfigs { get; }

    /// <summary>The calendars; the place in the list is the number of the period.</summary>
    IReadOnlyList<TimeConfig> TimeConfigs { get; }

    /// <summary>The countries of the period that the player has chosen: always the same list, refilled when the period changes.</summary>
    IReadOnlyList<CountryConfig> CountriesConfigs { get; }

    /// <summary>The difficulties; the place in the list is the number that saves hold.</summary>
    IReadOnlyList<GameComplicationData> GameComplicationDatas { get; }
    IReadOnlyList<TechConfig> TechTreeConfigList { get; }

    /// <summary>The technologies of each branch from <see cref="TechType.Admin"/> to <see cref="TechType.Carrier"/>.</summary>
    IReadOnlyList<IReadOnlyList<TechConfig>> TechTypesList { get; }
    IReadOnlyDictionary<ArmyUnit, ArmyStaticData> AllStaticArmyDictionary { get; }
    TutorialConfigData TutorialConfigData { get; }
    RebelConfig CountryRebelConfigs { get; }
    IReadOnlyList<ContinentCampaignData> ContinentsCampaignData { get; }
    IReadOnlyList<GovernmentConfig> GovernmentConfigs { get; }
    IReadOnlyList<RankConfig> RanksConfigs { get; }
    IReadOnlyList<CardConfig> CardConfigList { get; }
    IReadOnlyList<WikiInfoConfig> WikiInfoConfigs { get; }
    IReadOnlyList<HintLoadingStaticData> AllLoadingHintsList { get; }
    NotificationConfigData NotificationConfigData { get; }
    IReadOnlyList<DailyRewardConfig> DailyRewardConfigList { get; }

    /// <summary>What follows the daily rewards, again and again: gold on each day.</summary>
    IReadOnlyList<DailyRewardConfig> WeeklyRewardConfigList { get; }
    IReadOnlyList<StartArmyTechLevelConfig> LandArmyTechLevelConfigList { get; }
    IReadOnlyList<StartArmyTechLevelConfig> AviationTechLevelConfigList { get; }
    IReadOnlyList<StartArmyTechLevelConfig> FleetTechLevelConfigList { get; }
    IReadOnlyList<StartArmyTechLevelConfig> NuclearTacticList { get; }
    IReadOnlyList<StartArmyTechLevelConfig> NuclearIntercontinentalList { get; }
    MapSettings MapSettingDefault { get; }

    /// <summary>The battles on the board.</summary>
    BattleConfig BattleConfig { get; }

    /// <summary>The flags that the player has brought in.</summary>
    IReadOnlyList<Sprite> CustomFlags { get; }
    IReadOnlyList<PoliticPerson> PoliticPersonsList { get; }
    IReadOnlyList<RewardedModificatorConfig> RewardedModificators { get; }

    ArmyStaticData? GetUnitConfigByType(ArmyUnit unit);

    PathLineConfig? ForPathLine(PathLineId pathLineId);

    /// <summary>The country of the chosen period; an empty record, kept nowhere, when there is none with that index.</summary>
    CountryConfig GetCountryConfigStatic(int countryIndex);

    /// <summary>What the country was called before the player gave it a name of his own.</summary>
    string GetOriginalName(CountryConfig country);

    BuildingConfig? GetBuildingConfig(BuildingType buildingType);

    ModificatorSlotConfig? GetBuildingModificatorConfig(ModificatorType modificatorType);

    GovernmentConfig? GetGovernmentConfig(GovernmentType governmentType);

    AlarmConfig? GetAlarmSlotUI(AlarmType alarmType);

    /// <summary>The picture, or the one that stands in for missing pictures.</summary>
    Sprite? GetImage(SpriteCategory category, string key);

    MessegeConfig? GetMessegeConfig(MessegeType messegeType);

    /// <summary>The picture of an event; of the three subtypes only the one of the given kind counts.</summary>
    Sprite? GetRandomEventImage(
        RandomGameEventType kind,
        GoodRandomGameEventType good = default,
        BadRandomGameEventType bad = default,
        NeutralRandomGameEventType neutral = default);

    ProjectileConfig? GetProjectileConfigByType(ProjectileType projectileType);

    Period? GetPeriod(PeriodType periodType);

    /// <summary>The last period that had begun by that year.</summary>
    PeriodType GetPeriodOf(int year);

    /// <summary>The mission of that id, or nothing.</summary>
    MissionData? FindMission(string missionId);

    /// <summary>The first technology of a branch.</summary>
    TechConfig? GetTechConfig(TechType techType);

    ResourceConfig? GetResourceConfig(ResourceType resourceType);

    DiplomacyActionConfig? GetDiplomacyActionConfig(DiplomacyActionType actionType);

    /// <summary>The name of a resource in the player's language; empty for those that are never named alone.</summary>
    string GetResourceName(ResourceType resourceType);

    TerrainProvince? GetTerrain(TerrainType terrainType);

    Religion? GetReligion(ReligionType religionType);

    Culture? GetCulture(CultureType cultureType);

    LeaderTraitData? GetLeaderTrait(LeaderTraitType leaderTraitType);

    /// <summary>A name and a face for a new person of the country. The face follows the name, and the age if that is known.</summary>
    GeneratedPersonVisualIdentity GeneratePersonIdentity(CountryConfig country, MinistryType specialization, int? age = null);

    Sprite[] GetAllSpritesFromCategory(SpriteCategory category);

    /// <summary>Offers a flag that the player has just brought in; one of the same key gives way to it.</summary>
    void AddCustomFlag(Sprite flag);

    CountryInfluenceStatus? GetCountryInfluenceStatus(DiplomaticInfluenceStatus status);

    /// <summary>The step of the ladder on which a country of this influence stands.</summary>
    CountryInfluenceStatus? GetCountryInfluenceStatusByInfluence(float influence);
}
