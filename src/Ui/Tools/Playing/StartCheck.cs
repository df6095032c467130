/*
 * Tests the unit data by starting a playthrough for each period and comparing, for every country,
 * the researched technologies with the units its army offers. Run gathers the countries and counts
 * them, and Check adds a requirement to the shared report for each researched technology that
 * unlocks a known unit.
 */
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Startup;
using Kestrava.Game.Tools;

namespace Kestrava.Ui.Tools;

/// <summary>
/// Begins a game of each period without armies, and asks whether every country can build what it has researched: each
/// unit or a newer one of its type.
/// </summary>
public static class ArsenalCheck
{
    private const int Norway = 152;

    public static DataReport Run()
    {
        var report = new DataReport();
        foreach (var period in Enum.GetValues<PeriodType>())
        {
            // The seed is fixed, so each run asks the same question of the same start.
            var player = Playthrough.Start(period, Norway, seed: 1, hasStartArmies: false).Player;
            // The player is put in front of the computer's countries so that his own is checked as
            // well.
            var countries = player.Services.Countries.CountryAIList.Prepend<ICountry>(player).ToList();
            foreach (var country in countries)
                Check(country, player.Services.StaticData, $"{period}, {country.countryConfig.CountryName}", report);
            report.Count($"countries of {period} that were asked what they can build", countries.Count);
        }
        return report;
    }

    private static void Check(ICountry country, IStaticDataService data, string place, DataReport report)
    {
        foreach (var technology in data.TechTreeConfigList)
        {
            if (!technology.UnlocksUnit || !country.techTree.IsTechResearched(technology.techId) || data.GetUnitConfigByType(technology.unlockArmyUnit) is not { } unit)
                continue;
            var available = country.army.GetAvailable(unit.armyBaseUnit.ArmyTypeId);
            // A later unit of the same type stands in for the unlocked one, but an earlier one
            // does not.
            report.Require(
                available.Any(other => other.armyUnitType == unit.armyUnitType && other.unitPeriod >= unit.unitPeriod),
                $"{place} has researched {unit.armyUnit}, but can build neither it nor a newer {unit.armyUnitType}.");
        }
    }
}
