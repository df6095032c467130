using Kestrava.Game.Core;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Tools;

/// <summary>The countries of each period know each other by valid numbers and can start a game.</summary>
internal static class CountryRules
{
    public static void Check(StaticDataService data, DataReport report)
    {
        var rebels = data.CountryRebelConfigs;
        report.Require(
            rebels.FlagRebelKeyList.Length > 0 && rebels.IndependendPeriod > 0,
            "rebels.json: there must be flags for new countries, and days until they are free.");
        foreach (var period in Enum.GetValues<PeriodType>())
        {
            var countries = data.GetPeriod(period)!.allCountriesConfigs;
            report.Count($"countries of {period}", countries.Count);
            report.RequireUnique($"{period}, country", countries.Select(country => country.CountryName));
            for (var index = 0; index < countries.Count; index++)
            {
                var country = countries[index];
                var place = $"{period}, {country.CountryName} ({index})";
                report.Require(country.CountryIndex == index, $"{place} stands at the wrong place of the list.");
                report.Require(index == 0 || CountryNaming.IsKnown(country.CountryName), $"{place}: there is no text countryName.{country.CountryName}.");
                CheckOthers(countries, country, place, report);
                CheckForces(data, country, place, report);
                report.Require(
                    !country.isNeedRank || data.RanksConfigs.Any(rank => rank.rankLevel == country.needRank),
                    $"{place} asks for the rank {country.needRank}.");
            }
        }
    }

    private static void CheckOthers(IReadOnlyList<CountryConfig> countries, CountryConfig country, string place, DataReport report)
    {
        foreach (var other in country.WarList.Concat(country.FriendList).Concat(country.EnemyList))
            report.Require(other > 0 && other < countries.Count && other != country.CountryIndex, $"{place} names the country {other}.");
        foreach (var enemy in country.WarList.Where(enemy => enemy > 0 && enemy < countries.Count))
            report.Require(
                countries[enemy].WarList.Contains(country.CountryIndex),
                $"{place} is at war with {countries[enemy].CountryName}, which does not know.");
        report.Require(
            !country.FriendList.Intersect(country.EnemyList.Concat(country.WarList)).Any(),
            $"{place} is friend and foe of the same country.");
        if (country.isSatellite)
        {
            var patron = country.patronCountryIndex;
            report.Require(
                patron > 0 && patron < countries.Count && patron != country.CountryIndex && !countries[patron].isSatellite,
                $"{place} is a satellite of {patron}, which cannot be a patron.");
        }
    }

    private static void CheckForces(StaticDataService data, CountryConfig country, string place, DataReport report)
    {
        CheckForce("land forces", country.landArmyCount, country.landArmyTech, data.LandArmyTechLevelConfigList);
        CheckForce("air forces", country.aviationCount, country.aviationTech, data.AviationTechLevelConfigList);
        CheckForce("fleet", country.fleetCount, country.fleetTech, data.FleetTechLevelConfigList);

        void CheckForce(string force, int count, int level, IReadOnlyList<StartArmyTechLevelConfig> levels)
        {
            report.Require(level >= -1 && level < levels.Count, $"{place}: there is no start level {level} for the {force}.");
            report.Require(count >= 0 && (count == 0 || level >= 0), $"{place}: its {force} have no technology.");
        }
    }
}
