using SkiaSharp;

namespace Kestrava.Desktop.Map;

/// <summary>Paints the names of countries: from afar the brightest there is on the land, from near a part of the ground.</summary>
internal static class CountryNamePainter
{
    // Beyond this height of its capitals, a name is larger than what one looks at; smaller ones take its place.
    private const float TooLarge = 55;

    // Fainter names may lie under others.
    private const float ReadableOpacity = 0.3f;

    private static readonly SKColor _edge = new(0x0E, 0x15, 0x1C);

    public static void Paint(SKCanvas canvas, LandScene scene)
    {
        var (view, content) = (scene.View, scene.Content);
        foreach (var standing in Visible(view, content))
            Paint(canvas, view, content, standing);
        using var edge = scene.Pen(_edge, 1.5f);
        using var fill = new SKPaint { IsAntialias = true };
        foreach (var name in VisibleLocal(view, content))
        {
            var opacity = OpacityOfLocal(view) * content.PresenceOf(name.Country);
            (edge.Color, fill.Color) = (_edge.Fade(0.4f * opacity), content.CountryName.Fade(opacity));
            canvas.DrawPath(name.Letters, edge);
            canvas.DrawPath(name.Letters, fill);
        }
    }

    /// <summary>What readable letters cover in a picture, for those who write around them.</summary>
    public static IEnumerable<SKRect> LettersIn(MapView view, MapContent content) =>
        Visible(view, content).Where(name => OpacityOf(name.Name, view, content) > ReadableOpacity).SelectMany(name => name.Letters)
            .Concat(VisibleLocal(view, content).SelectMany(name => name.Boxes))
            .Where(view.Area.IntersectsWith)
            .Select(view.Matrix.MapRect);

    private static IEnumerable<StandingName> Visible(MapView view, MapContent content) => content.Map.Look.countryNameEnable
        ? content.Names.At(view.Nearness, content.OwnCountry).Where(name => name.Box.IntersectsWith(view.Area))
        : [];

    private static IEnumerable<NamePlace> VisibleLocal(MapView view, MapContent content)
    {
        if (OpacityOfLocal(view) == 0)
            return [];
        var tooLarge = Visible(view, content).Select(standing => standing.Name).Where(name => name.Size * view.Nearness > TooLarge).Select(name => name.Country).ToHashSet();
        return content.Names.Near(view.Area, view.Nearness).Where(name => tooLarge.Contains(name.Country));
    }

    private static void Paint(SKCanvas canvas, MapView view, MapContent content, StandingName standing)
    {
        var name = standing.Name;
        var growth = GrowthOf(name, view, content);
        var opacity = OpacityOf(name, view, content);
        if (opacity < 0.01f)
            return;
        canvas.Save();
        canvas.Translate(standing.Shift.X, standing.Shift.Y);
        canvas.Scale(growth, growth, name.Box.MidX, name.Box.MidY);
        using var edge = new SKPaint
        {
            IsAntialias = true,
            Style = SKPaintStyle.Stroke,
            StrokeJoin = SKStrokeJoin.Round,
            StrokeWidth = Math.Clamp(name.Size * view.Nearness * growth * 0.24f, 2, 5) * view.Unit / growth,
            Color = _edge.Fade(opacity * float.Lerp(0.8f, 0.5f, view.Closeness)),
        };
        using var fill = Paints.Fill(content.CountryName.Fade(opacity));
        canvas.DrawPath(name.Letters, edge);
        canvas.DrawPath(name.Letters, fill);
        canvas.Restore();
    }

    private static float GrowthOf(NamePlace name, MapView view, MapContent content) =>
        NameLayout.GrowthOf(name, view.Nearness, name.Country == content.OwnCountry) * content.CountryNameScale;

    private static float OpacityOf(NamePlace name, MapView view, MapContent content)
    {
        var size = name.Size * view.Nearness * GrowthOf(name, view, content);
        // Names that fill the window step back a little.
        var afar = 0.98f - 0.5f * Math.Clamp((size - 64) / 90, 0, 1);
        // From near, small names are ink, larger ones a tint of the land, and the largest nothing.
        var ink = 1 - Math.Clamp((size - 16) / 22, 0, 1);
        var tint = 1 - Math.Clamp((size - 40) / (TooLarge - 40), 0, 1);
        var near = 0.18f * tint + 0.47f * ink;
        return float.Lerp(afar, near, MathF.Min(1, view.Closeness * 5)) * content.PresenceOf(name.Country);
    }

    private static float OpacityOfLocal(MapView view) =>
        0.4f * Math.Clamp(view.Closeness * 5, 0, 1) * Math.Clamp((1 - view.Closeness) * 5, 0, 1);
}
