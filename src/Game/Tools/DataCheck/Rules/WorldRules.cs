/*
 * Compares the map in World.Shared with the provinces and countries of each period. Check runs
 * CheckPeriod for all periods, which tests single provinces, sums them up by owner against the
 * figures of the countries, and compares the colours of neighbours. Two more passes look at
 * Period2025 alone: CheckPresent wants its descriptions complete, and CheckTutorial wants the
 * places of the lessons in the right hands. Provinces are matched by index throughout, so both
 * lists must keep the same order.
 */
using Kestrava.Engine.Geography;
using Kestrava.Game.Core;
using Kestrava.Game.Lessons;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Tools;

/// <summary>The map and the lists of countries describe the same world.</summary>
internal static class WorldRules
{
    // Figures of provinces are rounded.
    private const float MostDifference = 0.02f;

    // Below this distance two colours of neighbours look like one country.
    private const double SmallestColourDistance = 24;

    public static void Check(StaticDataService data, DataReport report)
    {
        var world = World.Shared;
        // Index 0 is not counted as a province, which is why loops below start at 1 or skip the
        // first entry.
        report.Count("provinces", world.Provinces.Count - 1);
        foreach (var type in Enum.GetValues<PeriodType>())
            CheckPeriod(data, data.GetPeriod(type)!, world, report);
        CheckPresent(data.GetPeriod(PeriodType.Period2025)!, report);
        CheckTutorial(data.GetPeriod(PeriodType.Period2025)!, world, report);
    }

    /// <summary>Only this period's games show what a province looks like and believes.</summary>
    private static void CheckPresent(Core.Period period, DataReport report)
    {
        // Counts the gaps and reports them in one finding. A null is caught here only, as
        // CheckProvince accepts it for other periods.
        var without = period.provincesAttributeDefault
            .Skip(1)
            .Count(province => province.Terrain is null || province.Religion is null || province.Culture is null);
        report.Require(without == 0, $"{period.periodType}: {without} provinces lack terrain, religion or culture.");
    }

    private static void CheckPeriod(StaticDataService data, Core.Period period, World world, DataReport report)
    {
        var name = period.periodType;
        var provinces = period.provincesAttributeDefault;
        var countries = period.allCountriesConfigs;
        report.Require(
            provinces.Count == world.Provinces.Count,
            $"{name} describes {provinces.Count} provinces, the world has {world.Provinces.Count}.");
        for (var index = 1; index < provinces.Count; index++)
            CheckProvince(data, provinces[index], countries.Count, $"{name}, {world.Provinces[index]}", report);

        // A lookup gives an empty sequence for an owner without land, so the sums below become 0
        // instead of failing on a missing key.
        var land = provinces.Skip(1).ToLookup(province => province.Owner);
        // Countries in minusCountriesList may be without land, and their figures are not compared.
        foreach (var country in countries.Where(country => !period.minusCountriesList.Contains(country.CountryIndex)))
        {
            var place = $"{name}, {country.CountryName}";
            report.Require(land.Contains(country.CountryIndex), $"{place} has no land, but would be played.");
            RequireAbout(country.CountryPopulation, land[country.CountryIndex].Sum(province => province.Population), $"{place}, people", report);
            RequireAbout(country.GDP, land[country.CountryIndex].Sum(province => province.GDP), $"{place}, product", report);
        }
        report.Require(provinces.Any(province => province.Buildings.Count > 0), $"{name} has no buildings at the start.");
        CheckColours(period, world, report);
    }

    private static void CheckProvince(StaticDataService data, PeriodProvince province, int countries, string name, DataReport report)
    {
        // An owner is a place in the list of countries, and place 0 is not allowed: with 50
        // countries, 1 to 49 pass.
        report.Require(province.Owner > 0 && province.Owner < countries, $"{name} belongs to the country {province.Owner}.");
        report.Require(province.Motherland > 0 && province.Motherland < countries, $"{name} has the motherland {province.Motherland}.");
        report.Require(province.Population > 0 && province.GDP > 0, $"{name} has no people or no product.");
        report.Require(
            IsNameOf<TerrainType>(province.Terrain) && IsNameOf<ReligionType>(province.Religion) && IsNameOf<CultureType>(province.Culture),
            $"{name} has an unknown terrain, religion or culture.");
        foreach (var building in province.Buildings)
        {
            // Levels count from 0, so a building with three entries may stand at level 0, 1 or 2.
            // An unknown type or a building without a config fails too, since null is not greater
            // than the level.
            report.Require(
                Enum.TryParse<BuildingType>(building.Type, out var type) && data.GetBuildingConfig(type)?.upgradesAllLevels.Count > building.Level,
                $"{name} has a building {building.Type} {building.Level}, which does not exist.");
        }
    }

    /// <summary>
    /// The margin is a share of the listed figure: 1,000 in the list allows about 980 to 1,020 in
    /// the provinces. A listed 0 allows only 0.
    /// </summary>
    private static void RequireAbout(float listed, float onMap, string what, DataReport report) =>
        report.Require(Math.Abs(onMap - listed) <= listed * MostDifference, $"{what}: {listed} in the list of countries, {onMap} in the provinces.");

    /// <summary>
    /// Null passes because only one period has to fill these fields; a text that is there must
    /// parse as a value of the enum.
    /// </summary>
    private static bool IsNameOf<T>(string? name) where T : struct, Enum => name is null || Enum.TryParse<T>(name, out _);

    private static void CheckColours(Core.Period period, World world, DataReport report)
    {
        var provinces = period.provincesAttributeDefault;
        // Turns borders of provinces into pairs of owners. A border seen from both sides gives (3,
        // 7) and (7, 3), of which One < Other keeps the first; it also drops (5, 5), a border
        // inside one country. Distinct then leaves one comparison for two countries, however long
        // their border is.
        var neighbours = world.Provinces
            .SelectMany(province => province.Neighbours.Select(other => (One: provinces[province.Index].Owner, Other: provinces[other].Owner)))
            .Where(pair => pair.One < pair.Other)
            .Distinct();
        foreach (var (one, other) in neighbours.Select(pair => (period.allCountriesConfigs[pair.One], period.allCountriesConfigs[pair.Other])))
            report.Require(
                Distance(one.Color, other.Color) >= SmallestColourDistance,
                $"{period.periodType}: {one.CountryName} and {other.CountryName} look alike on the map.");
    }

    /// <summary>
    /// Straight-line distance between the red, green and blue values; alpha plays no part. Colours
    /// that differ by 10 in each come to about 17.3 and are reported, those that differ by 14 come
    /// to about 24.2 and pass.
    /// </summary>
    private static double Distance(Rgba32 one, Rgba32 other) =>
        Math.Sqrt(Math.Pow(one.r - other.r, 2) + Math.Pow(one.g - other.g, 2) + Math.Pow(one.b - other.b, 2));

    private static void CheckTutorial(Core.Period period, World world, DataReport report)
    {
        var provinces = period.provincesAttributeDefault;
        report.Require(period.allCountriesConfigs[LessonPlaces.Player].doctrine == Doctrine.West, "The tutorial is written for western units.");
        // The count is tested before the index is used, so a list that is too short becomes a
        // finding instead of an exception.
        foreach (var index in new[] { LessonPlaces.Capital, LessonPlaces.AirBase, LessonPlaces.Rising, LessonPlaces.Border })
            report.Require(
                provinces.Count > index && provinces[index].Owner == LessonPlaces.Player,
                $"The tutorial needs the province {index} in the player's country.");
        report.Require(
            provinces.Count > LessonPlaces.Target && provinces[LessonPlaces.Target].Owner == LessonPlaces.Enemy,
            $"The tutorial needs the province {LessonPlaces.Target} in the enemy's country.");
        // One border between the two countries is enough, and it is looked for from the player's
        // side.
        report.Require(
            world.Provinces
                .Where(province => provinces[province.Index].Owner == LessonPlaces.Player)
                .SelectMany(province => province.Neighbours)
                .Any(other => provinces[other].Owner == LessonPlaces.Enemy),
            "The two countries of the tutorial must be neighbours.");
    }
}
