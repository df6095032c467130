using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Diplomacy;
using Kestrava.Game.Military;
using Kestrava.Game.Speech;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Map;

/// <summary>
/// The player's country and, at once, the driver of the map scene. There is one for each map scene: it sets the
/// game up, is the first to hear of each month and year, and takes the scene down again.
/// </summary>
public sealed partial class MapGameController : Component, ICountry
{
    private const int QuietMonths = 2;
    private const float ExperiencedPlayer = 400;

    // A tenth of a second is soon enough for the player, and each look goes through all of his land.
    private const int StepsBetweenLooks = 6;

    private static readonly LocalizedText _newStatusString = new("countrySize.new");

    private LoadingCurtain? _loadingCurtain;
    private bool _isWar;
    private CountrySizeStatus _countryStatus;

    public MapGameController() => occupiedProvinces = new OccupiedProvinces(this);

    public WorldMap map { get; private set; } = null!;

    public GameServices Services { get; private set; } = null!;

    public GameRegime gameRegime { get; private set; }

    public int CountryIndex { get; private set; }

    public bool IsPlayer => true;

    public bool isRebel => false;

    public bool isDie => false;

    public CountryConfig countryConfig { get; private set; } = new();

    public CountryEconomy countryEconomy { get; } = new();

    public DiplomaticReletions diplomaticReletions { get; } = new();

    public Army army { get; } = new();

    public Government government { get; } = new();

    public TechTree techTree { get; } = new();

    public CountrySizeStatus countryStatus
    {
        get => _countryStatus;
        set
        {
            // The first months only find out where the country stands.
            var isNews = value != _countryStatus && _monthCounter > QuietMonths;
            _countryStatus = value;
            if (isNews)
                StartRoutine(TellStatusAfterTalks(value));
        }
    }

    /// <summary>The game stands. Before that no month and no year passes.</summary>
    public bool isSaveGameFinishedIniting { get; internal set; }

    public bool isGamePlaying { get; private set; }

    public int WarMonthCounter { get; private set; } = 1;

    public bool IsWar
    {
        get => _isWar;
        set
        {
            if (value && !_isWar)
                WarMonthCounter = 1;
            _isWar = value;
            ClientMusicPlayer.PlayThemeMusic(restart: false, value);
        }
    }

    /// <summary>Countries begin with forces of their own. Missions and lessons name all that there are.</summary>
    internal bool HasStartForces => gameRegime is not (GameRegime.Scenario or GameRegime.Tutorial);

    /// <summary>The other countries keep in step with the player's technology.</summary>
    internal bool FacesKeenOpponents =>
        Services.GameData.GameComplicationData.gameComplication != GameComplication.Easy || Services.GameData.xP.Value > ExperiencedPlayer;

    public IReadOnlyList<Province> provinces => map.GetCountry(CountryIndex)?.provinces ?? NoProvinces();

    public IReadOnlyList<int> Neighbours => map.GetCountry(CountryIndex)?.neighbours ?? [];

    /// <summary>What another country does matters to the player: a neighbour, or one with whom he shares war, alliance or rule.</summary>
    public bool IsConcernedBy(int country) =>
        Neighbours.Contains(country)
        || diplomaticReletions.IsAllianceWith(country)
        || diplomaticReletions.IsSatelliteRelationWith(country)
        || diplomaticReletions.IsWarWith(country);

    public void Constructs(GameServices services)
    {
        Services = services;
        map = WorldMap.Current!;

        // Before any other part of the game is set up, so that the player's country comes first.
        Services.Time.NewMonthEvent.Add(NewMonthAction);
        Services.Time.NewYearEvent.Add(NewYearAction);
    }

    private IReadOnlyList<Province> NoProvinces()
    {
        Log.Error($"[GetProvinces] Invalid CountryIndex: {CountryIndex}, {countryConfig.CountryName} countries count: {map.Countries.Count}");
        return [];
    }

    /// <summary>
    /// Keeps the main screen true, also while time stands still. Nobody who changes something has to think of it.
    /// </summary>
    protected override void OnFrame()
    {
        if (!isGamePlaying || Clock.Frame % StepsBetweenLooks != 0)
            return;
        Services.ResourceCalculator.RenewOutlook();
        RenewAlarms();
    }

    protected override void OnDestroyed() => LeaveCalendar();

    private void LeaveCalendar()
    {
        Services.Time.NewMonthEvent.Remove(NewMonthAction);
        Services.Time.NewYearEvent.Remove(NewYearAction);
        CancelRevolt();
    }
}
