/*
 * Runs the economy from the start of a game and then on each new month, through the handler that
 * InitData registers with the time service. A month settles the player first, then the computer
 * countries, and ends by renewing the player's outlook. A new game settles a month at once, while
 * a loaded one only restores derived figures. Clear ends the subscription and forgets the game's
 * state.
 */
using Kestrava.Game.Ai;
using Kestrava.Game.Diplomacy;
using Kestrava.Game.Map;
using Kestrava.Game.Menu;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Country;

/// <summary>Settles the month of every country. What the steps compute is told in the other files.</summary>
public sealed partial class ResourceCalculator(
    IGameData gameData,
    ICountryAIService countryAIService,
    IBuildingsService buildingsService,
    IDiplomacyService diplomacyService) : IResourceCalculator
{
    private const float Billion = 1e9f;

    private WorldMap? _map;
    private ITimeService? _timeService;
    private MapGameController? _player;
    /// <summary>
    /// In billions; null until a month has been settled or NoteGdp has been called.
    /// </summary>
    private float? _gdpOfLastMonth;

    public void InitData(WorldMap map, ITimeService timeService, MapGameController playerCountry)
    {
        // Removes the handler from the former time service, else a second game would settle each
        // month twice.
        Clear();
        _map = map;
        _timeService = timeService;
        _player = playerCountry;
        timeService.NewMonthEvent.Add(MonthUpdatePlayerResource);
    }

    public void Clear()
    {
        // Has to come before the field is emptied, since the handler can only be removed through
        // it.
        _timeService?.NewMonthEvent.Remove(MonthUpdatePlayerResource);
        _timeService = null;
        _player = null;
        _gdpOfLastMonth = null;
        _map = null;
        playerMonthFinanceBalance = 0;
        isNeedStabilityWorning1 = true;
        isNeedStabilityWorning2 = true;
    }

    public void FirstCalculateResourcesWithDeley()
    {
        if (_player is not { } player)
            return;
        if (player.gameRegime == GameRegime.Save)
        {
            // Its month has been settled before it was saved.
            foreach (var country in countryAIService.CountryAIList.Where(country => !country.isRebel).Prepend<ICountry>(player))
                LookAt(country);
            RenewOutlook();
            // Gives the next month something to compare with, so that its change counts from the
            // loaded state.
            NoteGdp();
            // A loaded stability of 25 marks the first warning as given and leaves the second,
            // below 10, still to come.
            NoteWarnings(GetCountryStability(player.CountryIndex));
            return;
        }
        // All countries get their start money before the first settlement, which then books on top
        // of it.
        player.countryEconomy.SetStartMoney();
        foreach (var country in countryAIService.CountryAIList)
            country.countryEconomy.SetStartMoney();
        MonthUpdatePlayerResource();
    }

    public void NoteGdp() => _gdpOfLastMonth = _player is { } player ? GetCountryGDP(player) / Billion : null;

    public void SetCountryAttributeData(int countryIndex, string attribute, string value)
    {
        if (_map?.GetCountry(countryIndex) is { } country)
            country.Attributes[attribute] = value;
    }

    private void MonthUpdatePlayerResource()
    {
        if (_player is not { } player)
            return;
        Settle(player);
        SettleGold(player);
        SettleGdp(player);
        UpdateOtherCountriesResources();
        // Comes last, because it replaces the planned values of the month just settled with those
        // expected for the next.
        RenewOutlook();
    }

    private void SettleGdp(MapGameController player)
    {
        var economy = player.countryEconomy;
        var gdp = GetCountryGDP(player) / Billion;
        // Without an earlier figure the change is 0. A rise from 120 to 123 gives 3.
        economy.PlaneGdp.Value = gdp - (_gdpOfLastMonth ?? gdp);
        economy.Gdp.Value = gdp;
        _gdpOfLastMonth = gdp;
    }

    /// <summary>Rebel movements have no land to live on, and keep what they have.</summary>
    private void UpdateOtherCountriesResources()
    {
        // By index: a country that falls apart may found another meanwhile.
        for (var index = 0; index < _map!.Countries.Count; index++)
        {
            // An index that yields no computer country is passed over.
            if (countryAIService.GetCountryAI(index) is { isRebel: false } country)
                Settle(country);
        }
    }

    /// <summary>The order counts: each step reads what those before it have changed.</summary>
    private void Settle(ICountry country)
    {
        // Stability goes first because population growth depends on it, and recruits in turn
        // depend on the new population.
        SettleStability(country);
        SettlePopulation(country);
        SettlePower(country);
        ApplyDiplomaticInfluenceMonthlyDecay(country.countryEconomy);
        SettleRecruits(country);
        SettleUranium(country);
        SettleMoney(country);
        // The shares are percentages of the population total, which must be this month's by now.
        UpdateCountryReligionState(country);
        UpdateCountryCultureState(country);
    }

    /// <summary>Finds out what saved games do not tell of a country.</summary>
    private void LookAt(ICountry country)
    {
        // Called for what it sets on the way; the balance it returns is not needed here.
        GetCountryIncomeBalance(country);
        UpdateCountryReligionState(country);
        UpdateCountryCultureState(country);
    }
}
