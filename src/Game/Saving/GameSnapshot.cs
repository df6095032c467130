using Kestrava.Game.Ai;
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Diplomacy;
using Kestrava.Game.Map;

namespace Kestrava.Game.Saving;

/// <summary>The running game at one moment. Nothing in it is shared with the game, which goes on while the file is written.</summary>
public sealed class GameSnapshot
{
    private readonly StoredMap _map;
    private readonly long _number;
    private readonly long _spentGold;

    private GameSnapshot(StoredMap map, PlayerProgress progress, long number, long spentGold) =>
        (_map, Progress, _number, _spentGold) = (map, progress, number, spentGold);

    public PlayerProgress Progress { get; }

    /// <summary>
    /// Takes the game down in one step, so that all of it is of the same moment. A battle on the board cannot be gone on with:
    /// while one is led there, this is the game before it.
    /// </summary>
    public static GameSnapshot Take(MapGameController player)
    {
        if (player.BeforeBattle is { } before)
            return before;
        var services = player.Services;
        var others = services.Countries.CountryAIList;
        return new GameSnapshot(player.map.Export(), new PlayerProgress
        {
            isNewSave = true,
            period = services.GameData.selectedPeriodType,
            playerCountry = Take((ICountry)player),
            countriesWithAI = [.. others.Select(Take)],
            timeData = services.Time.GetCurrentTimeData(),
            complicationData = services.GameData.GameComplicationData.gameComplication,
            performanceMultiplier = services.GameData.performanceMultiplier,
            taskMissionSaveData = services.Tasks.GetSaveData(),
            occupationData = new OccupationData { occupationAllProvincesData = [.. others.Prepend<ICountry>(player).SelectMany(FindOccupied)] },
            organizationData = services.Diplomacy.Organizations.GetSaveData(),
            diplomacyUltimatumSaveData = services.Diplomacy.GetUltimatumSaveData(),
            fastPlayMonths = services.Time.FastPlayMonths,
            spies = [.. player.map.MovingObjects.OfType<Spy>().Select(spy => spy.ToSaveData())],
            messeges = services.Messeges.GetSaveData(),
            initiatives = services.Diplomacy.GetInitiatives(),
            hasDeclinedOffer = player.HasDeclinedOffer,
        }, player.GameNumber, services.GameData.SpentGoldUnits);
    }

    /// <summary>The record of a file. It takes its time, on any thread.</summary>
    public MapData ToMapData() => new()
    {
        game = _number,
        spentGold = _spentGold,
        CountryData = _map.Countries,
        ProvinceData = _map.Provinces,
        CountryAttributeData = _map.CountryAttributes,
        playerProgress = Progress,
    };

    private static CountryData Take(ICountry country)
    {
        var config = country.countryConfig.Clone();
        if (country.IsPlayer)
            (config.WarList, config.Provinces) = ([.. country.diplomaticReletions.GetWarList()], country.provinces.Count);
        var government = new GovernmentSaveData();
        government.CollectData(country.government);
        var economy = country.countryEconomy.ToSaveData();
        economy.provincesData = [.. country.provinces.Select(province => province.ToSaveData())];
        return new CountryData
        {
            countryIndex = country.CountryIndex,
            armyData = country.army.ToSaveData(),
            countryConfig = config,
            diplomaticData = country.diplomaticReletions.ToSaveData(),
            techTreeData = country.techTree.ToSaveData(),
            countryEconomyData = economy,
            governmentSaveData = government,
            independentDays = (country as CountryAI)?.IndependentDayCalculator ?? 0,
            monthsOfWar = country.IsWar ? country.WarMonthCounter : 0,
            monthsOfStalemate = (country as CountryAI)?.MonthsOfStalemate ?? 0,
            plans = (country as CountryAI)?.StorePlans() ?? new PlansData(),
        };
    }

    private static IEnumerable<OccupationProvinceData> FindOccupied(ICountry country) =>
        from province in country.provinces
        where province.ProvinceOccupation.isOccupied
        select new OccupationProvinceData { provinceIndex = province.Index, occupatedCountryIndex = province.ProvinceOccupation.occupaitedByCountryIndex };
}
