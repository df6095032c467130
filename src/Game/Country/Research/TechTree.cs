using Kestrava.Engine;
using Kestrava.Game.Core;

namespace Kestrava.Game.Country;

/// <summary>What a country has researched and is researching.</summary>
public sealed partial class TechTree
{
    private const int DefaultBoosterCost = 5;
    private const float FastestResearch = 0.1f;

    private static readonly LocalizedText _techFinishedMessegeTxt = new("research.completed");

    private GameWorld _world = null!;
    private ICountry _country = null!;
    private int _researchSlotBase = 2;

    public List<ResearchingTech> researchingTeches { get; } = [];

    /// <summary>In the order of research.</summary>
    public List<int> researchedTechsId { get; } = [];

    /// <summary>Raised with the number of free slots when a research has started or ended, or the government grants other slots.</summary>
    public EventList<int> OnChangedFreeResearchSlots { get; } = new();

    /// <summary>By this the days of every research are multiplied; from 0.1 to 1.</summary>
    public ResourceValue ResearchTechTimeCoef { get; } = new(0, "ResearchTechTimeCoef");

    /// <summary>Slots that technologies, the form of government and the ministers add or take.</summary>
    public int researchSlotTechModificartor { get; private set; }

    public int researchSlotGovTypehModificartor
    {
        get;
        set
        {
            field = value;
            OnChangedFreeResearchSlots.Raise(freeResearchSlots);
        }
    }

    public int researchSlotGovModificartor
    {
        get;
        set
        {
            field = value;
            OnChangedFreeResearchSlots.Raise(freeResearchSlots);
        }
    }

    /// <summary>Below 0 while more is researched than the government has left slots for: what has begun goes on.</summary>
    public int freeResearchSlots =>
        _researchSlotBase + researchSlotTechModificartor + researchSlotGovTypehModificartor + researchSlotGovModificartor - researchingTeches.Count;

    private Doctrine Doctrine => _country.countryConfig.doctrine;

    public void Init(ICountry country, GameWorld world)
    {
        (_country, _world) = (country, world);
        var difficulty = world.GameData.GameComplicationData;
        ResearchTechTimeCoef.Value = difficulty.startResearchTechTimeCoef;
        _researchSlotBase = difficulty.startAvailableResearchSlots;

        // Start armies bring the technologies of their level with them.
        if (!world.GameData.isStartArmy || !world.Player.HasStartForces || country.isRebel)
            AddStartTechs();
    }

    /// <summary>Ends all research under way, so that the calendar of the next game does not go on with it.</summary>
    public void Clear()
    {
        foreach (var research in researchingTeches)
            research.Stop();
        researchingTeches.Clear();
    }

    public void ChangeResearchTechTimeCoef(float count, bool addOrMinus) =>
        ResearchTechTimeCoef.Value = Math.Clamp(ResearchTechTimeCoef.Value + (addOrMinus ? count : -count), FastestResearch, 1);

    public int ResearchedCount => researchedTechsId.Count;

    public bool IsTechResearched(int techId) => researchedTechsId.Contains(techId);

    public bool IsTechResearched(TechType techType) => FindFirstTech(techType) is { } tech && IsTechResearched(tech.techId);

    public bool IsTechResearching(int techId) => researchingTeches.Exists(research => research.techConfig.techId == techId);

    public bool IsTechResearching(TechType techType) => researchingTeches.Exists(research => research.techConfig.techType == techType);

    /// <summary>Everything that the technology builds on is known.</summary>
    public bool ArePrerequisitesResearched(TechConfig techConfig) => techConfig.connectedTechSkills.TrueForAll(IsTechResearched);

    /// <summary>The country knows what the building takes.</summary>
    public bool IsUnlocked(BuildingConfig building) => building.needUnlockTechId == 0 || IsTechResearched(building.needUnlockTechId);

    public ResearchingTech? GetResearchingTech(TechConfig techConfig) =>
        researchingTeches.Find(research => research.techConfig.techId == techConfig.techId);

    public bool IsAbleBuildUraniumEnrichment() => IsTechResearched(Doctrine == Doctrine.West ? 12101 : 22101);

    public bool IsAbleBuildNuclearWarheadDesign() => IsTechResearched(Doctrine == Doctrine.West ? 12102 : 22102);

    public bool IsAbleBuildNuclearLaunchInfrastructure() => IsTechResearched(Doctrine == Doctrine.West ? 12103 : 22103);

    /// <summary>The first vehicle, fighter and boat, so that every country can arm, and for the computer's a second vehicle in its time.</summary>
    private void AddStartTechs()
    {
        // Boats are the same for both.
        List<int> ids = Doctrine == Doctrine.West ? [10000, 10800, 11400] : [20000, 20800, 11400];
        var second = Doctrine == Doctrine.West ? 10200 : 20200;
        foreach (var technology in _world.StaticData.TechTreeConfigList)
        {
            var isKnown = ids.Contains(technology.techId)
                || (technology.techId == second && !_country.IsPlayer && !IsAheadOfItsTime(technology));
            if (!isKnown)
                continue;
            // Rebels keep to the one vehicle that they have.
            if (_country.isRebel)
                Record(technology.techId);
            else
                DoTechAbility(technology);
        }
    }

    private void Record(int techId)
    {
        if (!IsTechResearched(techId))
            researchedTechsId.Add(techId);
    }

    /// <summary>The technology that opens a branch to this country.</summary>
    private TechConfig? FindFirstTech(TechType techType)
    {
        var branches = _world.StaticData.TechTypesList;
        if ((int)techType >= branches.Count)
            return null;
        foreach (var tech in branches[(int)techType])
        {
            if (tech.IsFor(Doctrine))
                return tech;
        }
        return null;
    }
}
