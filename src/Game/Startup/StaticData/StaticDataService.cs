/*
 * Loads the game's data into memory once and checks what the rules rely on. LoadAll is the only
 * way to an instance: the initialisers of the fields and properties read the data, then the
 * constructor does what needs two of them at once. Wrong units or building levels stop the start
 * with a DataException, while trouble with the player's own flags does not. Afterwards the lists
 * are handed out as they are, without copying, so a change to a record reaches everyone who holds
 * it.
 */
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Map;
using Kestrava.Game.Military;

namespace Kestrava.Game.Startup;

public sealed partial class StaticDataService : IStaticDataService
{
    /// <summary>
    /// Periods are found by their type, so their order here does not matter, unlike that of
    /// TimeConfigs. A new PeriodType needs an entry in both.
    /// </summary>
    private readonly List<Period> _periods =
        [ReadPeriod(PeriodType.Period2025, 2025), ReadPeriod(PeriodType.Period1990, 1990), ReadPeriod(PeriodType.Period1960, 1960)];

    private readonly List<CountryInfluenceStatus> _influenceSteps = DataFiles.ReadList<CountryInfluenceStatus>("influence.json");
    private readonly List<DiplomacyActionConfig> _diplomacyActions = DataFiles.ReadList<DiplomacyActionConfig>("diplomacy.json");
    private readonly List<MessegeConfig> _messeges = DataFiles.ReadList<MessegeConfig>("messeges.json");
    private readonly List<RandomGameEventsConfig> _randomEvents = DataFiles.ReadList<RandomGameEventsConfig>("randomEvents.json");
    private readonly List<ResourceConfig> _resources = DataFiles.ReadList<ResourceConfig>("resources.json");
    private readonly List<ModificatorSlotConfig> _modificators = DataFiles.ReadList<ModificatorSlotConfig>("modificators.json");
    private readonly List<AlarmConfig> _alarms = DataFiles.ReadList<AlarmConfig>("alarms.json");
    private readonly List<ProjectileConfig> _projectiles = DataFiles.ReadList<ProjectileConfig>("projectiles.json");
    private readonly List<TerrainProvince> _terrains = DataFiles.ReadList<TerrainProvince>("terrains.json");
    private readonly List<Religion> _religions = DataFiles.ReadList<Religion>("religions.json");
    private readonly List<Culture> _cultures = DataFiles.ReadList<Culture>("cultures.json");
    private readonly List<LeaderTraitData> _leaderTraits = DataFiles.ReadList<LeaderTraitData>("traits.json");
    private readonly List<PathLineConfig> _pathLines = DataFiles.ReadList<PathLineConfig>("pathLines.json");
    /// <summary>
    /// This holds the five lists of start levels below. They are reached through the field at each
    /// call, because an initialiser may not use another member of the same object.
    /// </summary>
    private readonly StartArmyTechLevelsData _startTechnologies = DataFiles.Read<StartArmyTechLevelsData>("startTechnologies.json");

    private StaticDataService()
    {
        // This cannot be an initialiser for the same reason: it needs the tree, which is complete
        // only when the constructor's body begins.
        TechTypesList = GroupByBranch(TechTreeConfigList);
        // The start levels are given the tree before the object leaves the constructor, so no
        // caller sees them without it.
        _startTechnologies.FindTechnologies(TechTreeConfigList);
        // Without them the game can still be played.
        Guarded.Run(LoadCustomFlags);
    }

    public IReadOnlyDictionary<ArmyUnit, ArmyStaticData> AllStaticArmyDictionary { get; } = ReadUnits();
    /// <summary>
    /// Only first levels stay in this list; the higher ones hang on them.
    /// </summary>
    public IReadOnlyList<BuildingConfig> BuildinConfigs { get; } = ChainUpgrades(DataFiles.ReadList<BuildingConfig>("buildings.json"));
    public IReadOnlyList<TechConfig> TechTreeConfigList { get; } = DataFiles.ReadFolder<TechConfig>("technologies");
    public IReadOnlyList<IReadOnlyList<TechConfig>> TechTypesList { get; }
    public IReadOnlyList<StartArmyTechLevelConfig> LandArmyTechLevelConfigList => _startTechnologies.landArmyTechLevelConfigList;
    public IReadOnlyList<StartArmyTechLevelConfig> AviationTechLevelConfigList => _startTechnologies.aviationTechLevelConfigList;
    public IReadOnlyList<StartArmyTechLevelConfig> FleetTechLevelConfigList => _startTechnologies.fleetTechLevelConfigList;
    public IReadOnlyList<StartArmyTechLevelConfig> NuclearTacticList => _startTechnologies.nuclearTacticList;
    public IReadOnlyList<StartArmyTechLevelConfig> NuclearIntercontinentalList => _startTechnologies.nuclearIntercontinentalList;
    public IReadOnlyList<GovernmentConfig> GovernmentConfigs { get; } = DataFiles.ReadList<GovernmentConfig>("governments.json");
    public IReadOnlyList<PoliticPerson> PoliticPersonsList { get; } = DataFiles.ReadFolder<PoliticPerson>("politicians");
    public IReadOnlyList<GameComplicationData> GameComplicationDatas { get; } = DataFiles.ReadList<GameComplicationData>("difficulty.json");
    public IReadOnlyList<TimeConfig> TimeConfigs { get; } = DataFiles.ReadList<TimeConfig>("time.json");
    public IReadOnlyList<ContinentCampaignData> ContinentsCampaignData { get; } = DataFiles.ReadList<ContinentCampaignData>("campaigns.json");
    public RebelConfig CountryRebelConfigs { get; } = DataFiles.Read<RebelConfig>("rebels.json");
    public IReadOnlyList<RankConfig> RanksConfigs { get; } = DataFiles.ReadList<RankConfig>("ranks.json");
    public IReadOnlyList<CardConfig> CardConfigList { get; } = DataFiles.ReadList<CardConfig>("cards.json");
    public IReadOnlyList<DailyRewardConfig> DailyRewardConfigList { get; } = DataFiles.ReadList<DailyRewardConfig>("dailyRewards.json");
    public IReadOnlyList<DailyRewardConfig> WeeklyRewardConfigList { get; } = DataFiles.ReadList<DailyRewardConfig>("weeklyRewards.json");
    public IReadOnlyList<WikiInfoConfig> WikiInfoConfigs { get; } = DataFiles.ReadList<WikiInfoConfig>("wiki.json");
    public IReadOnlyList<HintLoadingStaticData> AllLoadingHintsList { get; } = DataFiles.ReadList<HintLoadingStaticData>("hints.json");
    public NotificationConfigData NotificationConfigData { get; } = DataFiles.Read<NotificationConfigData>("notifications.json");
    public TutorialConfigData TutorialConfigData { get; } = DataFiles.Read<TutorialConfigData>("tutorial.json");
    public MapSettings MapSettingDefault { get; } = DataFiles.Read<MapSettings>("mapSettings.json");
    public BattleConfig BattleConfig { get; } = DataFiles.Read<BattleConfig>("battles.json");
    public IReadOnlyList<RewardedModificatorConfig> RewardedModificators { get; } = DataFiles.ReadList<RewardedModificatorConfig>("rewards.json");

    /// <summary>The faces of generated persons.</summary>
    public PersonStaticData PersonStaticData { get; } = DataFiles.Read<PersonStaticData>("portraits.json");

    /// <summary>The names of generated persons.</summary>
    public IReadOnlyList<PersonCultureWideNamePool> Names { get; } = DataFiles.ReadList<PersonCultureWideNamePool>("names.json");

    /// <summary>Reads all data.</summary>
    /// <exception cref="DataException">A file is missing or wrong. The game cannot start without it.</exception>
    public static StaticDataService LoadAll()
    {
        // The texts must be asked for here. Inside the constructor the call would come after the
        // initialisers, which have read all the other data by then.
        Texts.Preload();
        return new StaticDataService();
    }

    /// <summary>
    /// The year serves as the file name too: 1990 reads countries/1990.json.
    /// </summary>
    private static Period ReadPeriod(PeriodType type, int year) => new(type, year, DataFiles.ReadList<CountryConfig>($"countries/{year}.json"));

    private static Dictionary<ArmyUnit, ArmyStaticData> ReadUnits()
    {
        var units = new Dictionary<ArmyUnit, ArmyStaticData>();
        foreach (var unit in DataFiles.ReadFolder<ArmyStaticData>("units"))
        {
            // A unit is completed before it enters the dictionary, so nobody can look up a
            // half-filled one.
            unit.CompleteBaseUnit();
            // A second record for the same unit stops the start; plain assignment would silently
            // drop the first.
            if (!units.TryAdd(unit.armyUnit, unit))
                throw new DataException($"data/units: {unit.armyUnit} is there twice.");
        }
        return units;
    }

    /// <summary>Hangs the levels of each building on each other and gives the first level of all.</summary>
    private static List<BuildingConfig> ChainUpgrades(List<BuildingConfig> all)
    {
        // Grouping keeps the order of the file within each building, so the levels of different
        // buildings may be mixed, but those of one must ascend.
        foreach (var levels in all.GroupBy(building => building.buildingType).Select(group => group.ToList()))
        {
            for (var level = 0; level < levels.Count; level++)
            {
                // The place in the group must equal the level, which catches gaps, repeats and
                // wrong order alike. Levels 0, 2 fail at place 1, and 0, 0 do too.
                if (levels[level].upgradeLevel != level)
                    throw new DataException($"data/buildings.json: the levels of {levels[level].buildingType} are not 0, 1, 2 ... in order.");
                // Each level is given the same list, with itself in it, so any level leads to all
                // the others.
                levels[level].upgradesAllLevels = levels;
                // This holds the next level alone, or nothing at the top: with levels 0, 1 and 2,
                // level 0 gets 1, level 1 gets 2, and level 2 an empty list.
                levels[level].upgrades = [.. levels.Skip(level + 1).Take(1)];
            }
        }
        // The check above leaves exactly one level 0 for each building, so every building appears
        // once.
        return all.FindAll(building => building.upgradeLevel == 0);
    }

    private static IReadOnlyList<TechConfig>[] GroupByBranch(IReadOnlyList<TechConfig> tree)
    {
        // A lookup gives an empty sequence for a branch without technologies, where a dictionary
        // would throw. Such a branch gets an empty list and the later ones keep their places.
        var branches = tree.ToLookup(technology => technology.techType);
        // The branches come in ascending order of their enum values, and those above Carrier are
        // left out. Moving a value of TechType therefore moves its list for everyone who goes by
        // the place.
        return [.. Enum.GetValues<TechType>().Where(branch => branch <= TechType.Carrier).Select(branch => branches[branch].ToList())];
    }
}
