using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Diplomacy;
using Kestrava.Game.Map;
using Kestrava.Game.Military;

namespace Kestrava.Game.Ai;

/// <summary>A country, or a rebel movement, that the computer leads.</summary>
public sealed partial class CountryAI : ICountry
{
    private GameWorld _world = null!;
    private MapCountry? _country;

    public CountryAI() => occupiedProvinces = new OccupiedProvinces(this);

    /// <summary>Raised when the country is destroyed.</summary>
    public EventList OnCountryDie { get; } = new();

    public int CountryIndex { get; private set; }

    public bool IsPlayer => false;

    public bool isRebel { get; private set; }

    public bool isDie { get; private set; }

    public CountryConfig countryConfig { get; private set; } = new();

    public CountryEconomy countryEconomy { get; } = new();

    public DiplomaticReletions diplomaticReletions { get; } = new();

    public Army army { get; } = new();

    public Government government { get; } = new();

    public TechTree techTree { get; } = new();

    public CountrySizeStatus countryStatus { get; set; }

    /// <summary>Some of its land lies near the player's; such countries act more often.</summary>
    public bool isCloseToPlayer { get; private set; }

    /// <summary>The guided tutorial is under way, so that the country must not surprise the player.</summary>
    public bool tutorialBehaviour { get; private set; }

    /// <summary>The state that the movement has won on its land, and in which it goes on.</summary>
    public CountryAI? Founded { get; set; }

    /// <summary>The land that it owns on the map; a rebel movement has none.</summary>
    public IReadOnlyList<Province> provinces => _country?.provinces ?? [];

    /// <summary>Taken once: a change of difficulty does not reach a country that is already in play.</summary>
    internal GameComplicationData Difficulty { get; private set; } = new();

    /// <summary>Sets the country up and lets it listen to the calendar. False, and without a trace, if that is impossible.</summary>
    public bool Init(GameWorld world, int countryIndex, bool isRebel, bool afterSave, CountryConfig? savedConfig)
    {
        _world = world;
        CountryIndex = countryIndex;
        this.isRebel = isRebel;
        if (!isRebel && world.Map.GetCountry(countryIndex) is null)
        {
            Log.Error($"There is no country {countryIndex} among the {world.Map.Countries.Count} of the map.");
            return false;
        }
        _country = world.Map.GetCountry(countryIndex);
        countryConfig = ResolveCountryConfigForInit(savedConfig);
        Difficulty = world.GameData.GameComplicationData;
        InitModels(afterSave);
        JoinCalendar();
        world.Player.StartRoutine(InitStartSetWithDeley(afterSave));
        tutorialBehaviour = world.Tutorial.IsTutorial;
        if (!afterSave)
            lastPlayerForeignPolicyStatus = PlayerForeignPolicyStatus.None;
        return true;
    }

    public void FinishTutorial() => tutorialBehaviour = false;

    /// <summary>The end of a destroyed country.</summary>
    public void DestroyCountryAI()
    {
        isDie = true;
        OnCountryDie.Raise();
        Leave();
    }

    /// <summary>Stops acting: the country is dead, or its game has ended.</summary>
    public void Leave()
    {
        LeaveCalendar();
        techTree.Clear();
        _currentBehaviour?.Exit();
        _currentBehaviour = null;
    }

    /// <summary>A saved game restores the government by itself.</summary>
    private void InitModels(bool afterSave)
    {
        army.Init(this, _world);
        countryEconomy.InitEconomy(this, _world, afterSave);
        diplomaticReletions.Init(this, _world);
        techTree.Init(this, _world);
        if (!afterSave)
            government.Init(this, _world, countryConfig.GovernmentType);
    }

    /// <summary>Relations need every country to be there, so they come a little later.</summary>
    private IEnumerator<Wait> InitStartSetWithDeley(bool afterSave)
    {
        yield return Wait.Frame;
        isCloseToPlayer = _world.Countries.IsCountryCloseToPlayer(CountryIndex);
        yield return Wait.RealSeconds(0.5f);
        // A country that is founded later knows only its founder.
        if (!afterSave && _isActing && !countryConfig.isCreatedCountry)
            diplomaticReletions.InitStartDiplomaticRelationForAI();
    }
}
