/*
 * Checks the data behind the characters: portraits and names for each culture, traits, politicians
 * and the modifiers of governments. Check first tests that the pools and traits are complete, then
 * compares each politician with the countries and the start year of their own period, and ends
 * with CheckGovernments. All findings go into the one report.
 */
using Kestrava.Game.Core;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Tools;

/// <summary>Every culture has names and faces; every politician belongs to a country of their period.</summary>
internal static class PersonRules
{
    private const int YoungestPolitician = 21;
    private const int MostVisibleTraits = 3;

    // No rule of a country listens to these when its government type brings them.
    private static readonly ModificatorType[] _notForGovernments =
    [
        ModificatorType.UpDiplomaticEffectiveness, ModificatorType.DownDiplomaticEffectiveness,
        ModificatorType.UpCounterintelligence, ModificatorType.DownCounterintelligence,
        ModificatorType.UpContrRevolt, ModificatorType.DownContrRevolt,
    ];

    public static void Check(StaticDataService data, DataReport report)
    {
        report.Count("politicians", data.PoliticPersonsList.Count);
        report.RequireAll<CultureWideListType>("portraits", culture => data.PersonStaticData.TryGetPool(culture, out _));
        // One pool must hold both figures by itself: two pools of four first names for the same
        // culture do not add up to eight.
        report.RequireAll<CultureWideListType>(
            "names",
            culture => data.Names.Any(pool => pool.cultureType == culture && pool.FirstNames.Length >= 8 && pool.LastNames.Length >= 8));
        // The names of all periods go into one set, so a name pool may list a country that exists
        // in a single period.
        var peoples = Enum.GetValues<PeriodType>().SelectMany(type => data.GetPeriod(type)!.allCountriesConfigs).Select(country => country.CountryName).ToHashSet();
        foreach (var name in data.Names.SelectMany(pool => pool.Countries))
            report.Require(peoples.Contains(name), $"names: there is no country {name}.");
        report.RequireAll<LeaderTraitType>("traits", trait => data.GetLeaderTrait(trait) is not null);
        report.RequireUnique("politicians", data.PoliticPersonsList.Select(person => person.id));
        foreach (var person in data.PoliticPersonsList)
        {
            var countries = data.GetPeriod(person.period)!.allCountriesConfigs;
            // TimeConfigs is read by the numeric value of the period, so its order must follow
            // PeriodType.
            var year = data.TimeConfigs[(int)person.period].startYear;
            // Premium politicians may name a country that their period lacks; the tests of age,
            // traits and pay still hold for them.
            report.Require(
                person.isShopPremium || countries.Any(country => country.CountryName == person.countryName),
                $"{person.id}: {person.period} has no country {person.countryName}.");
            // Only years are compared: for a start in 2025, a birth year of 2004 gives 21 and
            // passes, 2005 is reported. The first test keeps a birth year of 0 from passing as a
            // very old person.
            report.Require(person.bio.birthYear > 0 && year - person.bio.birthYear >= YoungestPolitician, $"{person.id} is too young for {year}.");
            report.Require(person.visibleTraits.Length <= MostVisibleTraits, $"{person.id} has more traits than can be shown.");
            report.Require(
                person.currenceMaintancePerMonth is CurrencyType.Gold or CurrencyType.Money,
                $"{person.id} must be paid in gold or money.");
        }
        CheckGovernments(data, report);
    }

    private static void CheckGovernments(StaticDataService data, DataReport report)
    {
        report.Count("governments", data.GovernmentConfigs.Count);
        report.RequireAll<GovernmentType>("governments", type => data.GetGovernmentConfig(type) is not null);
        foreach (var government in data.GovernmentConfigs)
        {
            // Each modifier is judged by itself, so one government can give several findings.
            foreach (var element in government.modificatorElements)
            {
                report.Require(
                    !_notForGovernments.Contains(element.modificatorType),
                    $"Government {government.governmentType}: {element.modificatorType} has no effect here.");
                // Less the whole of a change, nothing moves the country any more, not even a war.
                report.Require(
                    element.modificatorType != ModificatorType.DownStability || element.value < 1,
                    $"Government {government.governmentType}: DownStability must be below 1.");
            }
        }
    }
}
