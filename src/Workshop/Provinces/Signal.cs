using Kestrava.Game.Core;
using Kestrava.Game.Map;

namespace Kestrava.Workshop.Provinces;

/// <summary>The colours in which the tools let land flash.</summary>
public static class Signal
{
    // The map stays to be seen below.
    private const byte Alpha = 160;

    public static readonly Rgba32 Black = new(0, 0, 0, Alpha);
    public static readonly Rgba32 Green = new(0, 255, 0, Alpha);
    public static readonly Rgba32 Grey = new(128, 128, 128, Alpha);
    public static readonly Rgba32 Red = new(255, 0, 0, Alpha);
    public static readonly Rgba32 White = new(255, 255, 255, Alpha);
    public static readonly Rgba32 Yellow = new(255, 235, 4, Alpha);

    public static void BlinkCountry(this WorldMap map, MapCountry country, Rgba32 start, Rgba32 end, float seconds, float speed)
    {
        foreach (var province in country.provinces)
            map.BlinkProvince(province.Index, start, end, seconds, speed);
    }
}
