using Kestrava.Desktop.Map;
using SkiaSharp;

namespace Kestrava.Desktop.Tactical;

/// <summary>The landscape as it was painted for one size of the board, with the small pictures that belong to that size.</summary>
/// <param name="Terrain">Where things stand.</param>
/// <param name="Landscape">What the country looks like.</param>
/// <param name="Area">The part of the land that is painted.</param>
/// <param name="Scale">Pixels per unit of the board.</param>
internal sealed record Stage(Terrain Terrain, Landscape Landscape, SKRect Area, float Scale) : IDisposable
{
    public StampStore Stamps { get; } = new();

    public required SKImage Land { get; init; }

    /// <summary>Paints all of it, which takes a moment.</summary>
    /// <param name="terrain">Where things stand.</param>
    /// <param name="landscape">What the country looks like.</param>
    /// <param name="area">The part of the land that is wanted.</param>
    /// <param name="scale">Pixels per unit of the board.</param>
    /// <param name="units">Those whose pictures will be needed soon, in all their states.</param>
    public static Stage Build(Terrain terrain, Landscape landscape, SKRect area, float scale, IEnumerable<UnitSight> units)
    {
        var stage = new Stage(terrain, landscape, area, scale) { Land = new LandPainter(terrain, landscape, area, scale).Paint() };
        foreach (var look in units.SelectMany(unit => UnitPainter.LooksOf(unit, stage)).Distinct())
            stage.Stamps.Get(look);
        for (var moment = 0; moment < BlastLook.Moments * BlastLook.Kinds; moment++)
            stage.Stamps.Get(new BlastLook(moment % BlastLook.Kinds, moment / BlastLook.Kinds, landscape, scale));
        return stage;
    }

    // Frames that still show it hold its pixels themselves.
    public void Dispose()
    {
        Land.Dispose();
        Stamps.Clear();
    }
}
