using SkiaSharp;

namespace Kestrava.Desktop.Map;

/// <summary>The lines in view, sorted by what they part at this moment: land and sea, two countries, or two provinces of one.</summary>
internal sealed class BorderLines : IDisposable
{
    public BorderLines(MapShapes shapes, DetailedShapes detail, SKRect area, IReadOnlyList<int> owners, bool withInner)
    {
        for (var i = 0; i < detail.ArcCount; i++)
        {
            var arc = shapes.World.Arcs[i];
            if (arc.IsMapEdge || !shapes.ArcBoxes[i].IntersectsWithInclusive(area))
                continue;
            if (arc.IsCoast)
                Coast.AddPoly(detail.Arc(i), close: false);
            else if (owners[arc.ProvinceA] != owners[arc.ProvinceB])
                Frontier.AddPoly(detail.Arc(i), close: false);
            else if (withInner && arc.ProvinceA != arc.ProvinceB)
                Inner.AddPoly(detail.Arc(i), close: false);
        }
    }

    public SKPath Coast { get; } = new();

    public SKPath Frontier { get; } = new();

    public SKPath Inner { get; } = new();

    /// <summary>The present edge of one country: where it meets others, or where it meets the sea.</summary>
    public static SKPath Around(LandScene scene, int country, bool isCoast)
    {
        var (owners, border) = (scene.Content.Map.Owners, new SKPath());
        for (var i = 0; i < scene.Detail.ArcCount; i++)
        {
            var arc = scene.Shapes.World.Arcs[i];
            var isOnOneSide = owners[arc.ProvinceA] == country != (!arc.IsCoast && owners[arc.ProvinceB] == country);
            if (isOnOneSide && arc.IsCoast == isCoast && !arc.IsMapEdge && scene.Shapes.ArcBoxes[i].IntersectsWithInclusive(scene.Area))
                border.AddPoly(scene.Detail.Arc(i), close: false);
        }
        return border;
    }

    public void Dispose()
    {
        Coast.Dispose();
        Frontier.Dispose();
        Inner.Dispose();
    }
}
