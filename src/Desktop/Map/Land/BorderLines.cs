using Kestrava.Engine.Geography;
using Kestrava.Game.Map;
using SkiaSharp;

namespace Kestrava.Desktop.Map;

/// <summary>
/// The lines in view, sorted by what they part at this moment: land and sea, two armies at war, two countries, or two
/// provinces of one.
/// </summary>
internal sealed class BorderLines : IDisposable
{
    public BorderLines(MapShapes shapes, DetailedShapes detail, SKRect area, MapSnapshot map, bool withInner)
    {
        var owners = map.Owners;
        for (var i = 0; i < detail.ArcCount; i++)
        {
            var arc = shapes.World.Arcs[i];
            if (arc.IsMapEdge || !shapes.ArcBoxes[i].IntersectsWithInclusive(area))
                continue;
            if (arc.IsCoast)
                Coast.AddPoly(detail.Arc(i), close: false);
            else if (IsFront(map, arc))
                Front.AddPoly(detail.Arc(i), close: false);
            else if (owners[arc.ProvinceA] != owners[arc.ProvinceB])
                Frontier.AddPoly(detail.Arc(i), close: false);
            else if (withInner && arc.ProvinceA != arc.ProvinceB)
                Inner.AddPoly(detail.Arc(i), close: false);
        }
    }

    public SKPath Coast { get; } = new();

    /// <summary>It follows who holds the land, not who owns it.</summary>
    public SKPath Front { get; } = new();

    public SKPath Frontier { get; } = new();

    public SKPath Inner { get; } = new();

    /// <summary>The present edge of one country: where it meets others in peace, or where it meets the sea.</summary>
    public static SKPath Around(LandScene scene, int country, bool isCoast)
    {
        var (map, border) = (scene.Content.Map, new SKPath());
        for (var i = 0; i < scene.Detail.ArcCount; i++)
        {
            var arc = scene.Shapes.World.Arcs[i];
            if (arc.IsCoast != isCoast || arc.IsMapEdge || !scene.Shapes.ArcBoxes[i].IntersectsWithInclusive(scene.Area))
                continue;
            var isEdge = isCoast
                ? map.Owners[arc.ProvinceA] == country
                : map.Owners[arc.ProvinceA] == country != (map.Owners[arc.ProvinceB] == country)
                    && map.Holders[arc.ProvinceA] != map.Holders[arc.ProvinceB] && !IsFront(map, arc);
            if (isEdge)
                border.AddPoly(scene.Detail.Arc(i), close: false);
        }
        return border;
    }

    private static bool IsFront(MapSnapshot map, BorderArc arc) => map.Wars.AreAtWar(map.Holders[arc.ProvinceA], map.Holders[arc.ProvinceB]);

    public void Dispose()
    {
        Coast.Dispose();
        Front.Dispose();
        Frontier.Dispose();
        Inner.Dispose();
    }
}
