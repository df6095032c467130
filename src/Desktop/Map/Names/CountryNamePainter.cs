using SkiaSharp;

namespace Kestrava.Desktop.Map;

/// <summary>Paints the names of countries: from afar the brightest there is on the land, from near a part of the ground.</summary>
internal static class CountryNamePainter
{
    // Beyond this height of its capitals, a name is larger than what one looks at; smaller ones take its place.
    private const float TooLarge = 55;

    // Fainter names may lie under others.
    private const float ReadableOpacity = 0.3f;

    // Names fainter than that do not name their country any more.
    private const float FaintOpacity = 0.1f;

    private static readonly SKColor _edge = new(0x0E, 0x15, 0x1C);

    public static void Paint(SKCanvas canvas, LandScene scene)
    {
        foreach (var standing in NamesIn(scene.View, scene.Content))
            Paint(canvas, scene.View, scene.Content, standing);
    }

    /// <summary>At most one name for each country in view.</summary>
    public static IEnumerable<StandingName> NamesIn(MapView view, MapContent content)
    {
        if (!content.Map.Look.countryNameEnable)
            return [];
        var anew = content.NamesInView.Anew.Where(name => LocalNames.Fits(name, view.Nearness)).ToList();
        var done = anew.Select(name => name.Name.Country).Concat(content.NamesInView.Cut).ToHashSet();
        return Usual(view, content).Where(name => !done.Contains(name.Name.Country)).Concat(anew.Where(name => name.Box.IntersectsWith(view.Area)));
    }

    /// <summary>What readable letters cover in a picture, for those who write around them.</summary>
    public static IEnumerable<SKRect> LettersIn(MapView view, MapContent content) =>
        NamesIn(view, content).Where(name => OpacityOf(name.Name, view, content) > ReadableOpacity).SelectMany(name => name.Letters)
            .Where(view.Area.IntersectsWith)
            .Select(view.Matrix.MapRect);

    /// <summary>What the letters of one country's name cover in a picture.</summary>
    public static IEnumerable<SKRect> LettersOf(int country, MapView view, MapContent content) =>
        NamesIn(view, content).Where(name => name.Name.Country == country).SelectMany(name => name.Letters).Select(view.Matrix.MapRect);

    /// <summary>Sets names anew for a view that stands still, so that each country in it has one that can be read.</summary>
    public static NamesInView WriteAnew(MapView view, MapContent content)
    {
        if (!content.Map.Look.countryNameEnable)
            return NamesInView.None;
        var standing = Usual(view, content).Where(name => OpacityOf(name.Name, view, content) > FaintOpacity).ToList();
        return content.Names.WriteAnew(view, standing, content.Map.IsOnlyLand, content.NamesInView);
    }

    private static IEnumerable<StandingName> Usual(MapView view, MapContent content) =>
        content.Names.At(view.Nearness, content.OwnCountry).Where(name => name.Box.IntersectsWith(view.Area));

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
}
