using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Map;

namespace Kestrava.Game.Diplomacy;

/// <summary>Finds a colour for a country that the data does not know.</summary>
internal static class CountryColours
{
    private const int Hues = 24;

    /// <summary>The one least like those of the countries around the land.</summary>
    public static Rgba32 FindFree(GameWorld world, IReadOnlyList<Province> land)
    {
        var around = land.SelectMany(province => province.neighbours).Concat(land.Select(province => province.Index))
            .Select(index => world.Map.Provinces[index].countryIndex)
            .Where(country => country > 0)
            .Distinct()
            .Select(world.GameSettings.GetCountryColorByIndex)
            .ToList();
        return Enumerable.Range(0, Hues).Select(step => FromHue(step / (float)Hues))
            .MaxBy(colour => around.Count == 0 ? 0 : around.Min(other => Difference(colour, other)));
    }

    /// <summary>As muted as the colours of all other countries.</summary>
    private static Rgba32 FromHue(float hue)
    {
        return new Rgba32(Channel(0), Channel(1 / 3f), Channel(2 / 3f));

        byte Channel(float shift) => (byte)(128 + 52 * MathF.Cos(MathF.Tau * (hue - shift)));
    }

    private static int Difference(Rgba32 one, Rgba32 other) =>
        Square(one.r - other.r) + Square(one.g - other.g) + Square(one.b - other.b);

    private static int Square(int value) => value * value;
}
