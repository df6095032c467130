/*
 * Sets up a new sandbox or tutorial game as a routine spread over several frames. StartGameLoop
 * keeps the curtain and passes the chosen country on; SetUpNewGame then creates the shared
 * GameWorld, hands it to the services and the country's parts, arms the countries, paints the map
 * and lets time run. The yields between the steps give the curtain frames in which to be drawn.
 * Satellite bonds are signed by a second routine, after the curtain has been hidden.
 */
using Kestrava.Engine;
using Kestrava.Game.Ai;
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Diplomacy;
using Kestrava.Game.Startup;
using Kestrava.Game.Ui.Framework;

namespace Kestrava.Game.Map;

/// <summary>Sets a new game up, in steps between which the curtain can move.</summary>
public sealed partial class MapGameController
{
    /// <summary>
    /// Compared strictly: on Easy, 400 points do not yet count as experienced, 401 do.
    /// </summary>
    private const float ExperiencedPlayer = 400;
    private const int SatelliteTrust = 20;

    public void StartGameLoop(LoadingCurtain curtain, GameRegime gameRegime)
    {
        _loadingCurtain = curtain;
        // Any other regime only stores the curtain and starts no routine. PlayerCountryConfig must
        // be set by now, as its name is read at once.
        if (gameRegime is GameRegime.Sandbox or GameRegime.Tutorial)
            InitDefaultDataSelectedCountry(_gameData.PlayerCountryConfig!);
    }

    public void InitDefaultDataSelectedCountry(CountryConfig countryConfig)
    {
        Log.Info($"New game with {countryConfig.CountryName}");
        Preferences.SetString("LastPlayCountry", countryConfig.CountryName);
        StartRoutine(SetUpNewGame(countryConfig));
    }

    /// <summary>The order of the steps is also the order in which the services hear of each day, month and year.</summary>
    private IEnumerator<Wait> SetUpNewGame(CountryConfig chosen)
    {
        // A copy, so that changes made to it while playing do not reach the config that was
        // chosen.
        countryConfig = chosen.Clone();
        CountryIndex = chosen.CountryIndex;
        var world = EnterWorld();
        gameRegime = GameRegime.Sandbox;
        // Has to come before the painting below: the colour of a country depends on whether its
        // index is the player's.
        _gameSettingService.Init(CountryIndex);
        LoadPeriodMapAndAttribute();
        OpenTimeWindowSetDefaultTime();
        yield return Wait.EndOfFrame;

        _loadingCurtain!.UpdateLoadingDuration(1);
        _resourceCalculator.InitData(map, timeService, this);
        _resourceCalculator.SetProvinceAttributeResDataToProvince();
        yield return Wait.EndOfFrame;

        _gameData.InitGame(countryConfig, this);
        diplomacyService.Init(world);
        messegesService.Init(world);
        government.Init(this, world, countryConfig.GovernmentType);
        techTree.Init(this, world);
        OpenScreen();
        yield return Wait.EndOfFrame;

        army.Init(this, world);
        countryEconomy.InitEconomy(this, world, isSave: false);
        _buildingService.Init(world);
        yield return Wait.EndOfFrame;

        _loadingCurtain.UpdateLoadingDuration(2);
        _countryAIService.Init(world);
        InitProvinceLinks();
        yield return Wait.EndOfFrame;

        diplomaticReletions.Init(this, world);
        yield return Wait.EndOfFrame;

        _loadingCurtain.UpdateLoadingDuration(3);
        // Needs the Init above, which gives the relations their world.
        diplomaticReletions.InitStartDiplomaticRelationFroPlayer();
        _buildingService.AddStartGameBuildingFromAttribute();
        ArmCountries();
        yield return Wait.EndOfFrame;

        // Painted only now, when the services that the colours are looked up in have been set up.
        ColoredCountriesEveryProvince();
        ColoredPlayerCountryBorder();
        FlyHome(0.1f);
        yield return Wait.EndOfFrame;

        // The flags go up around the first calculation, before the clock starts, so the first day
        // finds a finished world.
        isSaveGameFinishedIniting = true;
        _resourceCalculator.FirstCalculateResourcesWithDeley();
        isGamePlaying = true;
        diplomacyService.UpdateCountryStatus();
        UpdateAlarms();
        TimeOn();
        ClientMusicPlayer.PlayThemeMusic(restart: false, IsWar);
        _loadingCurtain.Hide();
        // A routine of its own, so the set-up ends without waiting for the bonds.
        StartRoutine(SignSatellites());
    }

    /// <summary>Binds the countries that start as satellites to their patrons.</summary>
    private IEnumerator<Wait> SignSatellites()
    {
        yield return Wait.Seconds(1);
        foreach (var satellite in _staticDataService.CountriesConfigs)
        {
            if (!satellite.isSatellite)
                continue;
            // Each bond is signed twice, once from either side. A side without relations, such as
            // a country that has no AI, is skipped, and the other still signs.
            RelationsOf(satellite.CountryIndex)?.SignSattelization(satellite.patronCountryIndex, SatelliteTrust, isYourCountrySatellite: true);
            RelationsOf(satellite.patronCountryIndex)?.SignSattelization(satellite.CountryIndex, SatelliteTrust, isYourCountrySatellite: false);
        }
    }

    /// <summary>
    /// The player's relations are held here and not by the AI service, so his index has to be
    /// caught first.
    /// </summary>
    private DiplomaticReletions? RelationsOf(int country) =>
        country == CountryIndex ? diplomaticReletions : _countryAIService.GetCountryAI(country)?.diplomaticReletions;

    private void InitProvinceLinks()
    {
        foreach (var province in map.Provinces)
            province.InitProvinceCountryLinks();
    }

    /// <summary>Gives every country its first weapons, and the computer's the means to keep up with a player who knows the game.</summary>
    private void ArmCountries()
    {
        techTree.SetStartTechLevels();
        // Either condition is enough: on a harder level the points do not matter, and on Easy more
        // than 400 points bring the balancers in.
        var isHard = _gameData.GameComplicationData.gameComplication != GameComplication.Easy || _gameData.xP.Value > ExperiencedPlayer;
        foreach (var country in _countryAIService.CountryAIList)
        {
            country.techTree.SetStartTechLevels();
            if (isHard)
                country.army.CreateTechBalancer();
        }
    }

    /// <summary>
    /// Stores the world in the map and returns the same instance, so the map and the services share
    /// one.
    /// </summary>
    private GameWorld EnterWorld() => map.Game = new GameWorld(
        map,
        this,
        _countryAIService,
        _gameFactory,
        _resourceCalculator,
        diplomacyService,
        _staticDataService,
        timeService,
        _buildingService,
        _gameData,
        AllServices.Container.Get<IAISettingsService>(),
        tutorialService,
        messegesService);

    private void LoadPeriodMapAndAttribute()
    {
        // A period that is not found leaves the map as it is, and the set-up goes on.
        if (_staticDataService.GetPeriod(_gameData.selectedPeriodType) is { } period)
            map.StartPeriod(period);
    }
}
