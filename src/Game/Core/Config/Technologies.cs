namespace Kestrava.Game.Core;

public enum TechType
{
    Admin,
    Science,
    LAV,
    APC,
    IFV,
    Tank,
    Artillery,
    MLRS,
    SRBM,
    AA,
    Fighter,
    FighterBomber,
    Bomber,
    Helicopter,
    TransportPlane,
    Drone,
    Kater,
    Frigate,
    Cruiser,
    Submarine,
    Carrier,
    None,
    Missiles,
}

/// <summary>What researching a technology does.</summary>
public enum ModificatorTechType
{
    UnlockNewTech,
    MoneyIncomeUp,
    DiplomaticPointsIncomeUp,
    AdminSpendingLow,
    SienceTimeDecrese,
    ConstructionBuildTimeUp,
    ConstructionPriceLow,
    AddTechSlot,
    ArmyAttackUp,
    ArmyDefenceUp,
    ArmyUnlockNewUnit,
    AviaUnlockNewUnit,
    FleetUnlockNewUnit,
    AtomicBomb,
    UraniumEnrichment,
    NuclearWarheadDesign,
    NuclearLaunchInfrastructure,
}

public sealed class TechConfig
{
    public Sprite? icon;
    public TechType techType;
    public ModificatorTechType modificatorTechType;
    public Doctrine doctrine;

    // Which unit it concerns or unlocks; of no meaning for technologies of the state
    [Optional] public UnitPeriod unitPeriod;
    [Optional] public ArmyUnitType unlockUnitType;
    [Optional] public ArmyUnit unlockArmyUnit;

    /// <summary>Unique. Technologies of one branch and doctrine are numbered without gaps.</summary>
    public int techId;
    public LocalizedText techNameArray;
    public LocalizedText techDescriptionArray;

    /// <summary>The technologies that must all be researched first.</summary>
    [Optional] public List<int> connectedTechSkills = [];
    [Optional] public bool isDiplomaticInfluenceStatus;
    [Optional] public DiplomaticInfluenceStatus diplomaticInfluenceStatus;

    /// <summary>Whether days and cost below count; otherwise the difficulty says them.</summary>
    [Optional] public bool useSetResearchConditions;
    [Optional] public int researchPeriodDays;
    [Optional] public float moneyCost = 100;
    [Optional] public int goldCost;
    [Optional] public int goldBoosterCost;
    [Optional] public CurrencyType currencyType = CurrencyType.Money;

    public bool UnlocksUnit => modificatorTechType
        is ModificatorTechType.ArmyUnlockNewUnit or ModificatorTechType.AviaUnlockNewUnit or ModificatorTechType.FleetUnlockNewUnit;

    /// <summary>Each doctrine has its own weapons; administration and science are the same for all.</summary>
    public bool IsFor(Doctrine country) => doctrine == country || techType is TechType.Admin or TechType.Science;
}

/// <summary>The technologies that a country of a given start level already has.</summary>
public sealed class StartArmyTechLevelConfig
{
    public List<int> technologyIds = [];

    /// <summary>The technologies of these ids; loading looks them up in the tree.</summary>
    [NotInData] public List<TechConfig> armyTechnologies = [];
}

/// <summary>
/// Entry i of the first three lists is start level i of that branch; a country has all entries up to its own level.
/// The nuclear lists are used by their first entry only.
/// </summary>
public sealed class StartArmyTechLevelsData
{
    public List<StartArmyTechLevelConfig> landArmyTechLevelConfigList = [];
    public List<StartArmyTechLevelConfig> aviationTechLevelConfigList = [];
    public List<StartArmyTechLevelConfig> fleetTechLevelConfigList = [];
    public List<StartArmyTechLevelConfig> nuclearTacticList = [];
    public List<StartArmyTechLevelConfig> nuclearIntercontinentalList = [];

    /// <summary>Puts the technologies themselves beside their ids.</summary>
    /// <exception cref="DataException">The tree has no such technology.</exception>
    public void FindTechnologies(IReadOnlyList<TechConfig> tree)
    {
        var byId = tree.ToLookup(technology => technology.techId);
        var lists = new[] { landArmyTechLevelConfigList, aviationTechLevelConfigList, fleetTechLevelConfigList, nuclearTacticList, nuclearIntercontinentalList };
        foreach (var level in lists.SelectMany(list => list))
        {
            level.armyTechnologies = [.. level.technologyIds.Select(id => byId[id].FirstOrDefault()
                ?? throw new DataException($"data/startTechnologies.json: there is no technology {id}."))];
        }
    }
}
