using System.Globalization;
using Kestrava.Game.Tools.Playing;

namespace Kestrava.Simulate;

/// <summary>One line for each year, with the sum over all countries and the country in the middle.</summary>
internal static class YearTable
{
    public const string Head =
        "date       countries provinces          money   product in bn    people in m    stability      buildings  technologies  governments";

    public static string Line(YearReport year) => string.Create(
        CultureInfo.InvariantCulture,
        $"{year.Date} {year.Countries,9} {year.Provinces,9} {Text(year.Money),14}  {Text(year.Product),14} {Text(year.Population),14} {year.Stability.Median,12} {Text(year.Buildings),14} {Text(year.Technologies),13} {year.ChangesOfGovernment,12}");

    private static string Text(Spread spread) => string.Create(CultureInfo.InvariantCulture, $"{spread.Sum} / {spread.Median}");
}
