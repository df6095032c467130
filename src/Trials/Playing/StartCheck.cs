using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Map;
using Kestrava.Game.Startup;
using Kestrava.Game.Tools;

namespace Kestrava.Trials;

/// <summary>
/// Begins a game of each period without armies, and asks whether every country can arm and grow: it can build each unit
/// that it has researched, or a newer one of its type, and a player would find a place for a building.
/// </summary>
public static class StartCheck
{
    private const int Norway = 152;

    public static DataReport Run()
    {
        var report = new DataReport();
        foreach (var period in Enum.GetValues<PeriodType>())
        {
            var player = Playthrough.Start(period, Norway, seed: 1, hasStartArmies: false).Player;
            var countries = player.Services.Countries.CountryAIList.Prepend<ICountry>(player).ToList();
            foreach (var country in countries)
            {
                var place = $"{period}, {country.countryConfig.CountryName}";
                CheckArsenal(country, player.Services.StaticData, place, report);
                report.Require(country.provinces.Any(province => HasRoom(province, player.Services.ResourceCalculator)), $"{place} has no place to build on.");
            }
            report.Count($"countries of {period} that were asked what they can build", countries.Count);
        }
        return report;
    }

    /// <summary>The computer uses all places; the player only those that the development of the province opens.</summary>
    private static bool HasRoom(Province province, IResourceCalculator calculator) =>
        province.provinceBuildingSlots.Count(slot => slot.CurrentBuiltConfig is not null)
            < Math.Max(Province.MINBUILDABLELOTCOUNT, Province.GetMaxBuildableSlots(calculator.GetProvincePDL(province)));

    private static void CheckArsenal(ICountry country, IStaticDataService data, string place, DataReport report)
    {
        foreach (var technology in data.TechTreeConfigList)
        {
            if (!technology.UnlocksUnit || !country.techTree.IsTechResearched(technology.techId) || data.GetUnitConfigByType(technology.unlockArmyUnit) is not { } unit)
                continue;
            var available = country.army.GetAvailable(unit.armyBaseUnit.ArmyTypeId);
            report.Require(
                available.Any(other => other.armyUnitType == unit.armyUnitType && other.unitPeriod >= unit.unitPeriod),
                $"{place} has researched {unit.armyUnit}, but can build neither it nor a newer {unit.armyUnitType}.");
        }
    }
}
