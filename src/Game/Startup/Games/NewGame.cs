using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Diplomacy;
using Kestrava.Game.Map;
using Kestrava.Game.Military;

namespace Kestrava.Game.Startup;

/// <summary>Sets a new game up, in steps between which the curtain can move.</summary>
internal sealed class NewGame(MapGameController player, LoadingCurtain curtain)
{
    private const int SatelliteTrust = 20;

    private readonly GameServices _services = player.Services;
    private readonly StartedServices _started = player.StartedServices;
    private readonly WorldMap _map = player.map;

    /// <summary>The order of the steps is also the order in which the services hear of each day, month and year.</summary>
    public IEnumerator<Wait> SetUp(CountryConfig chosen, MissionData? mission = null)
    {
        player.Lead(chosen.Clone(), mission is not null ? GameRegime.Scenario : _services.Tutorial.IsTutorial ? GameRegime.Tutorial : GameRegime.Sandbox);
        var world = _map.Game = new GameWorld(_services, _map, player);
        _services.GameSettings.Init(player.CountryIndex);
        LoadPeriodMapAndAttribute();
        _started.Start(_services.Time);
        if (mission is null)
            player.OpenTimeWindowSetDefaultTime();
        else
            player.OpenTimeWindowSetCampaignTime(mission);
        yield return Wait.EndOfFrame;

        curtain.UpdateLoadingDuration(1);
        _started.Start(_services.ResourceCalculator).InitData(_map, _services.Time, player);
        _services.ResourceCalculator.SetProvinceAttributeResDataToProvince();
        yield return Wait.EndOfFrame;

        _started.Start(_services.GameData).InitGame(player.countryConfig, player);
        _started.Start(_services.Diplomacy).Init(world);
        _started.Start(_services.Messeges).Init(world);
        _started.Start(_services.RandomEvents).Init(world);
        _started.Start(_services.AutoBattles).Init(world);
        _started.Start(_services.TurnBase);
        _started.Start(_services.Progress);
        player.government.Init(player, world, player.countryConfig.GovernmentType);
        player.techTree.Init(player, world);
        _services.Screen.Begin(player);
        yield return Wait.EndOfFrame;

        player.army.Init(player, world);
        player.countryEconomy.InitEconomy(player, world, isSave: false);
        _started.Start(_services.Buildings).Init(world);
        yield return Wait.EndOfFrame;

        curtain.UpdateLoadingDuration(2);
        _started.Start(_services.Countries).Init(world);
        foreach (var province in _map.Provinces)
            province.InitProvinceCountryLinks();
        yield return Wait.EndOfFrame;

        player.diplomaticReletions.Init(player, world);
        yield return Wait.EndOfFrame;

        curtain.UpdateLoadingDuration(3);
        player.diplomaticReletions.InitStartDiplomaticRelationFroPlayer();
        _services.Buildings.AddStartGameBuildingFromAttribute(_map.Provinces);
        ArmCountries(world);
        yield return Wait.EndOfFrame;

        player.ColoredCountriesEveryProvince();
        player.ColoredPlayerCountryBorder();
        // The wars of the time begin a moment later.
        player.FlyHome(0.1f, player.countryConfig.WarList);
        yield return Wait.EndOfFrame;

        player.BeginPlaying();
        if (mission is null)
            curtain.Hide();
        player.StartRoutine(BindCountries(mission));
    }

    /// <summary>Binds satellites to their patrons, and goes on with the wars of the time.</summary>
    private IEnumerator<Wait> BindCountries(MissionData? mission)
    {
        yield return Wait.Seconds(1);
        foreach (var country in _services.StaticData.CountriesConfigs)
        {
            if (country.isSatellite)
            {
                RelationsOf(country.CountryIndex)?.SignSattelization(country.patronCountryIndex, SatelliteTrust, isYourCountrySatellite: true);
                RelationsOf(country.patronCountryIndex)?.SignSattelization(country.CountryIndex, SatelliteTrust, isYourCountrySatellite: false);
            }
            foreach (var enemy in country.WarList)
                _services.Diplomacy.ContinueWar(country.CountryIndex, enemy);
        }
        var start = mission is null ? null : new MissionStart(player, mission);
        start?.Arrange();
        // Tasks ask for what the country does not have yet.
        _started.Start(_services.Tasks).Init(_map.Game!);
        for (var story = start?.Begin(); story?.MoveNext() == true;)
            yield return story.Current;
        player.IsWorldComplete = true;
        curtain.Hide();
        if (mission is null)
            player.TellOfWarAtStart();
    }

    private DiplomaticReletions? RelationsOf(int country) => _services.Countries.GetCountry(country)?.diplomaticReletions;

    /// <summary>Gives every country its first weapons.</summary>
    private void ArmCountries(GameWorld world)
    {
        player.techTree.SetStartTechLevels();
        if (player.HasStartForces)
            new StartForces(player, world).Raise();
        foreach (var country in _services.Countries.CountryAIList)
            country.Arm();
    }

    private void LoadPeriodMapAndAttribute()
    {
        if (_services.StaticData.GetPeriod(_services.GameData.selectedPeriodType) is { } period)
            _map.StartPeriod(period);
    }
}
