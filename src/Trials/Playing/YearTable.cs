using System.Globalization;
using Kestrava.Game.Core;

namespace Kestrava.Trials;

/// <summary>One line for each year, with the sum over all countries and the country in the middle.</summary>
public static class YearTable
{
    public static readonly string Head = string.Create(
        CultureInfo.InvariantCulture,
        $"{"date",-10} {"countries",9} {"provinces",9} {"money",15} {"product in bn",15} {"people in m",14} {"stability",9} {"buildings",12} {"technologies",12} {"governments",11} {"units",6} {"satellites",10} {"own",4} {"wars",9} {"months",7} {"taken",5} {"born/dead",9}");

    public static string Line(YearReport year) => string.Create(
        CultureInfo.InvariantCulture,
        $"{year.Date,-10} {year.Countries,9} {year.Provinces,9} {Text(year.Money),15} {Text(year.Product),15} {Text(year.Population),14} {year.Stability.Median,9} {Text(year.Buildings),12} {Text(year.Technologies),12} {year.ChangesOfGovernment,11} {year.Units,6} {year.Satellites,10} {year.Own,4} {Text(year.Wars)}");

    // Begun and joined, how long the middling one of those that ended has lasted, and what they changed
    private static string Text(WarYear wars)
    {
        var months = wars.Months.Count == 0 ? "-" : $"{wars.Months[wars.Months.Count / 2]}";
        return $"{$"{wars.Begun}+{wars.Joined}",9} {months,7} {wars.ProvincesTaken,5} {$"{wars.Born}/{wars.Dead}",9}";
    }

    private static string Text(Spread spread) => string.Create(CultureInfo.InvariantCulture, $"{spread.Sum} / {spread.Median}");
}
