/*
 * Reads the game's fixed data from its files and holds it in memory. LoadAll is the way in: it
 * preloads the English texts, runs the private constructor, whose Load methods each fill one group
 * of fields and properties, and then registers the AI settings. ChainUpgrades, WithTechnologies
 * and ByKey link the records and check them while they are read. They throw DataException on bad
 * data, and as that happens inside the constructor, no half-filled object reaches a caller.
 */
using Kestrava.Game.Ai;
using Kestrava.Game.Country;
using Kestrava.Game.Map;

namespace Kestrava.Game.Core;

public sealed partial class StaticDataService : IStaticDataService
{
    /// <summary>
    /// The order here becomes the order of _periods. A year also names its file, so 1990 is read
    /// from countries/1990.json; a new start needs both an entry here and that file.
    /// </summary>
    private static readonly (PeriodType Type, int Year)[] _startYears =
        [(PeriodType.Period2025, 2025), (PeriodType.Period1990, 1990), (PeriodType.Period1960, 1960)];

    /// <summary>
    /// The empty values here and below only stand until the constructor's Load methods replace
    /// them.
    /// </summary>
    private Dictionary<PathLineId, PathLineConfig> _pathLines = [];
    private Dictionary<LeaderTraitType, LeaderTraitData> _leaderTraits = [];
    private List<Period> _periods = [];
    private List<AlarmConfig> _alarms = [];
    private List<MessegeConfig> _messeges = [];
    private List<RandomGameEventsConfig> _randomEvents = [];
    private List<ResourceConfig> _resources = [];
    private List<DiplomacyActionConfig> _diplomacyActions = [];
    private List<ModificatorSlotConfig> _modificators = [];
    private List<ProjectileConfig> _projectiles = [];
    private List<TerrainProvince> _terrains = [];
    private List<Religion> _religions = [];
    private List<Culture> _cultures = [];
    private List<CountryInfluenceStatus> _influenceSteps = [];

    /// <summary>
    /// Private, so that an instance comes only from LoadAll, which also registers the AI settings
    /// that belong to it.
    /// </summary>
    private StaticDataService()
    {
        LoadCountries();
        LoadUnits();
        LoadTechnologies();
        LoadPersons();
        LoadRules();
        LoadInterface();
        LoadGuidance();
    }

    public IReadOnlyList<BuildingConfig> BuildinConfigs { get; private set; } = [];
    public IReadOnlyList<TimeConfig> TimeConfigs { get; private set; } = [];
    public IReadOnlyList<GameComplicationData> GameComplicationDatas { get; private set; } = [];
    public IReadOnlyList<TechConfig> TechTreeConfigList { get; private set; } = [];
    public IReadOnlyList<IReadOnlyList<TechConfig>> TechTypesList { get; private set; } = [];
    public IReadOnlyDictionary<ArmyUnit, ArmyStaticData> AllStaticArmyDictionary { get; private set; } = new Dictionary<ArmyUnit, ArmyStaticData>();
    public TutorialConfigData TutorialConfigData { get; private set; } = new();
    public RebelConfig CountryRebelConfigs { get; private set; } = new();
    public IReadOnlyList<ContinentCampaignData> ContinentsCampaignData { get; private set; } = [];
    public IReadOnlyList<GovernmentConfig> GovernmentConfigs { get; private set; } = [];
    public IReadOnlyList<RankConfig> RanksConfigs { get; private set; } = [];
    public IReadOnlyList<CardConfig> CardConfigList { get; private set; } = [];
    public IReadOnlyList<WikiInfoConfig> WikiInfoConfigs { get; private set; } = [];
    public IReadOnlyList<LocalizedText> AllLoadingHintsList { get; private set; } = [];
    public NotificationConfigData NotificationConfigData { get; private set; } = new();
    public IReadOnlyList<DailyRewardConfig> DailyRewardConfigList { get; private set; } = [];
    public IReadOnlyList<StartArmyTechLevelConfig> LandArmyTechLevelConfigList { get; private set; } = [];
    public IReadOnlyList<StartArmyTechLevelConfig> AviationTechLevelConfigList { get; private set; } = [];
    public IReadOnlyList<StartArmyTechLevelConfig> FleetTechLevelConfigList { get; private set; } = [];
    public IReadOnlyList<StartArmyTechLevelConfig> NuclearTacticList { get; private set; } = [];
    public IReadOnlyList<StartArmyTechLevelConfig> NuclearIntercontinentalList { get; private set; } = [];
    public MapSettings MapSettingDefault { get; private set; } = new();
    public IReadOnlyList<PoliticPerson> PoliticPersonsList { get; private set; } = [];
    public IReadOnlyList<RewardedModificatorConfig> RewardedModificators { get; private set; } = [];

    /// <summary>The faces of generated persons.</summary>
    public PersonStaticData PersonStaticData { get; private set; } = new();

    /// <summary>The names of generated persons.</summary>
    public IReadOnlyDictionary<CultureWideListType, PersonCultureWideNamePool> Names { get; private set; } =
        new Dictionary<CultureWideListType, PersonCultureWideNamePool>();

    /// <summary>
    /// Reads all data and registers the settings of the computer players, whose first values stand in it.
    /// </summary>
    /// <exception cref="DataException">A file is missing or wrong. The game cannot start without it.</exception>
    public static StaticDataService LoadAll()
    {
        // Unlike the data files, a broken text file does not stop the start: Texts logs the error
        // and uses an empty table, and Find then gives back the keys.
        Texts.Preload();
        var staticData = new StaticDataService();
        // Has to follow the constructor, where LoadRules fills the difficulties. The first entry
        // of difficulty.json supplies the starting settings, so that file needs at least one entry
        // and its order matters.
        AllServices.Container.RegisterSingle<IAISettingsService>(new AISettingsService(staticData.GameComplicationDatas[0].ai));
        return staticData;
    }

    private void LoadCountries()
    {
        // The spread runs the query at once, so the country files of all start years are read
        // here, while each Period puts off its province data until it is first used.
        _periods = [.. _startYears.Select(start =>
            new Period(start.Type, start.Year, DataFiles.Read<List<CountryConfig>>($"countries/{start.Year}.json")))];
        _influenceSteps = DataFiles.Read<List<CountryInfluenceStatus>>("influence.json");
        CountryRebelConfigs = DataFiles.Read<RebelConfig>("rebels.json");
    }

    private void LoadUnits()
    {
        var units = DataFiles.ReadFolder<ArmyStaticData>("units");
        units.ForEach(unit => unit.CompleteBaseUnit());
        // The name passed in serves only the error message; two files for the same armyUnit stop
        // the load.
        AllStaticArmyDictionary = ByKey("units", units, unit => unit.armyUnit);
        _projectiles = DataFiles.Read<List<ProjectileConfig>>("projectiles.json");
    }

    private void LoadTechnologies()
    {
        TechTreeConfigList = DataFiles.ReadFolder<TechConfig>("technologies");
        // One list for each branch number, counted from Admin. The second argument of Range is a
        // count, so Carrier + 1 ends at Carrier when Admin is 0, and the index in TechTypesList is
        // then the branch number. A branch without technologies still gets an empty list, which
        // keeps the later ones in place.
        TechTypesList = [.. Enumerable.Range((int)TechType.Admin, (int)TechType.Carrier + 1)
            .Select(branch => TechTreeConfigList.Where(technology => technology.techType == (TechType)branch).ToList())];

        // Start levels name their technologies by id, so the tree has to be read and indexed
        // before they can be resolved; a repeated id would make such a reference ambiguous and
        // throws.
        var byId = ByKey("technologies", TechTreeConfigList, technology => technology.techId);
        var start = DataFiles.Read<StartArmyTechLevelsData>("startTechnologies.json");
        // The levels receive the same TechConfig objects that TechTreeConfigList holds, not
        // copies, so a change made through one shows in the other.
        LandArmyTechLevelConfigList = WithTechnologies(start.landArmyTechLevelConfigList, byId);
        AviationTechLevelConfigList = WithTechnologies(start.aviationTechLevelConfigList, byId);
        FleetTechLevelConfigList = WithTechnologies(start.fleetTechLevelConfigList, byId);
        NuclearTacticList = WithTechnologies(start.nuclearTacticList, byId);
        NuclearIntercontinentalList = WithTechnologies(start.nuclearIntercontinentalList, byId);
    }

    private void LoadPersons()
    {
        PersonStaticData = DataFiles.Read<PersonStaticData>("portraits.json");
        // Names and traits are looked up by one key each, so a second pool for a culture type or a
        // second entry for a trait is refused.
        Names = ByKey("names.json", DataFiles.Read<List<PersonCultureWideNamePool>>("names.json"), pool => pool.cultureType);
        _leaderTraits = ByKey("traits.json", DataFiles.Read<List<LeaderTraitData>>("traits.json"), trait => trait.leaderTraitType);
        PoliticPersonsList = DataFiles.ReadFolder<PoliticPerson>("politicians");
        GovernmentConfigs = DataFiles.Read<List<GovernmentConfig>>("governments.json");
    }

    private void LoadRules()
    {
        // Only the first level of each building ends up in this list; higher levels are reached
        // through upgrades and upgradesAllLevels.
        BuildinConfigs = ChainUpgrades(DataFiles.Read<List<BuildingConfig>>("buildings.json"));
        GameComplicationDatas = DataFiles.Read<List<GameComplicationData>>("difficulty.json");
        TimeConfigs = DataFiles.Read<List<TimeConfig>>("time.json");
        ContinentsCampaignData = DataFiles.Read<List<ContinentCampaignData>>("campaigns.json");
        RanksConfigs = DataFiles.Read<List<RankConfig>>("ranks.json");
        CardConfigList = DataFiles.Read<List<CardConfig>>("cards.json");
        DailyRewardConfigList = DataFiles.Read<List<DailyRewardConfig>>("dailyRewards.json");
        _diplomacyActions = DataFiles.Read<List<DiplomacyActionConfig>>("diplomacy.json");
    }

    private void LoadInterface()
    {
        _pathLines = ByKey("pathLines.json", DataFiles.Read<List<PathLineConfig>>("pathLines.json"), line => line.PathLineId);
        MapSettingDefault = DataFiles.Read<MapSettings>("mapSettings.json");
        _alarms = DataFiles.Read<List<AlarmConfig>>("alarms.json");
        _modificators = DataFiles.Read<List<ModificatorSlotConfig>>("modificators.json");
        RewardedModificators = DataFiles.Read<List<RewardedModificatorConfig>>("rewards.json");
        _resources = DataFiles.Read<List<ResourceConfig>>("resources.json");
        _randomEvents = DataFiles.Read<List<RandomGameEventsConfig>>("randomEvents.json");
        _terrains = DataFiles.Read<List<TerrainProvince>>("terrains.json");
        _religions = DataFiles.Read<List<Religion>>("religions.json");
        _cultures = DataFiles.Read<List<Culture>>("cultures.json");
    }

    private void LoadGuidance()
    {
        TutorialConfigData = DataFiles.Read<TutorialConfigData>("tutorial.json");
        WikiInfoConfigs = DataFiles.Read<List<WikiInfoConfig>>("wiki.json");
        AllLoadingHintsList = DataFiles.Read<List<LocalizedText>>("hints.json");
        NotificationConfigData = DataFiles.Read<NotificationConfigData>("notifications.json");
        _messeges = DataFiles.Read<List<MessegeConfig>>("messeges.json");
    }

    /// <summary>Hangs the levels of each building on each other and gives the first level of all.</summary>
    private static List<BuildingConfig> ChainUpgrades(List<BuildingConfig> all)
    {
        // GroupBy keeps the file's order within a group, so different buildings may be mixed in
        // the file as long as the levels of each one come in rising order.
        foreach (var levels in all.GroupBy(building => building.buildingType).Select(group => group.ToList()))
        {
            for (var level = 0; level < levels.Count; level++)
            {
                // Position and level must agree. Levels 0, 2 fail at position 1, and 0, 1, 1 fail
                // at position 2. A building that passes has exactly one level 0, on which the
                // final filter relies.
                if (levels[level].upgradeLevel != level)
                    throw new DataException($"data/buildings.json: the levels of {levels[level].buildingType} are not 0, 1, 2 ... in order.");
                // Each level gets the whole chain, itself included, so any level can lead to all
                // the others.
                levels[level].upgradesAllLevels = levels;
                // Holds the next level only, or nothing at the top. With three levels, level 0
                // takes Slice(1, 1), which is level 1, and level 2 takes Slice(3, 0), which is
                // empty; Math.Min keeps the slice within the list.
                levels[level].upgrades = levels.Slice(level + 1, Math.Min(1, levels.Count - level - 1));
            }
        }
        // Leaves one entry for each building type, in the order of the file.
        return all.FindAll(building => building.upgradeLevel == 0);
    }

    /// <summary>
    /// Fills the given levels in place and returns the same list, so that a caller can read and
    /// assign in one step.
    /// </summary>
    private static List<StartArmyTechLevelConfig> WithTechnologies(List<StartArmyTechLevelConfig> levels, Dictionary<int, TechConfig> byId)
    {
        foreach (var level in levels)
        {
            // Keeps the order of the ids, and no ids give an empty list. The spread resolves them
            // at once, so an unknown id stops the load here and is named in the error, rather than
            // showing up later in play.
            level.armyTechnologies = [.. level.technologyIds.Select(id => byId.GetValueOrDefault(id)
                ?? throw new DataException($"data/startTechnologies.json: there is no technology {id}."))];
        }
        return levels;
    }

    private static Dictionary<TKey, TRecord> ByKey<TKey, TRecord>(string name, IReadOnlyList<TRecord> records, Func<TRecord, TKey> key)
        where TKey : notnull
    {
        var found = new Dictionary<TKey, TRecord>(records.Count);
        foreach (var record in records)
        {
            // TryAdd returns false for a repeated key and keeps the first record, which lets the
            // error name both the file and the key.
            if (!found.TryAdd(key(record), record))
                throw new DataException($"data/{name}: {key(record)} is there twice.");
        }
        return found;
    }
}
