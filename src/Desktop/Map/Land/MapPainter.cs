using Kestrava.Engine.Geography;
using Kestrava.Game.Map;
using SkiaSharp;

namespace Kestrava.Desktop.Map;

/// <summary>
/// Paints land, borders and names from scratch. That takes 20 to 50 ms without a graphics card, as long as keeping
/// anything from the last picture would, so nothing has to be kept up to date. Works on any thread.
/// </summary>
internal sealed class MapPainter(MapShapes shapes)
{
    // From here on, in pixels per unit of the plane, lines between the provinces of a country help more than they clutter.
    private const float ProvinceLineScale = 0.13f;

    // The glow around the land is made of hair lines in small pictures that are then stretched: quick, and soft.
    private const int NarrowShrink = 5;
    private const int BroadShrink = 3 * NarrowShrink;

    // Skia draws lines of no width one pixel wide, several times as fast as real ones.
    private const float HairLine = 0;

    private const float PixelsPerOutline = 6;

    private static readonly SKColor _shallowColour = new(0x8C, 0xC4, 0xDC);
    private static readonly SKColor _shoreColour = new(0x0D, 0x16, 0x1E, 0xB0);

    private readonly NamePainter _names = new(shapes);

    public void Paint(SKCanvas canvas, MapView view, MapContent content)
    {
        var area = view.Area;
        var detail = shapes.For(view.Scale);
        using var lines = new BorderLines(shapes, detail, area, content.Map.Owners, withInner: view.Scale >= ProvinceLineScale);

        canvas.Clear(content.Water);
        canvas.Save();
        canvas.Concat(view.Matrix);
        PaintGrid(canvas, view.Area, _shallowColour.WithAlpha(14));
        PaintShallows(canvas, view, lines.Coast);
        PaintLand(canvas, area, detail, content);
        PaintSurfaces(canvas, view, detail, content);
        PaintProvinceLines(canvas, lines, content);
        PaintLakes(canvas, view, detail, content);
        PaintBorders(canvas, view, lines, content);
        PaintOutlines(canvas, view, detail, content.Map);
        _names.Paint(canvas, view, content);
        canvas.Restore();
    }

    /// <summary>Faint lines every 15 degrees give the empty oceans a measure.</summary>
    public static void PaintGrid(SKCanvas canvas, SKRect area, SKColor colour)
    {
        using var paint = Line(colour, HairLine);
        for (var longitude = -180; longitude <= 180; longitude += 15)
        {
            var x = MapPlane.From(MapPoint.FromDegrees(longitude, 0)).X;
            canvas.DrawLine(x, area.Top, x, area.Bottom, paint);
        }
        for (var latitude = -75; latitude <= 75; latitude += 15)
        {
            var y = MapPlane.From(MapPoint.FromDegrees(0, latitude)).Y;
            canvas.DrawLine(area.Left, y, area.Right, y, paint);
        }
    }

    private static void PaintShallows(SKCanvas canvas, MapView view, SKPath coast)
    {
        using var broad = PaintSmall(view, BroadShrink, coast, _shallowColour.WithAlpha(34), null);
        using var glow = PaintSmall(view, NarrowShrink, coast, _shallowColour.WithAlpha(44), broad);
        DrawStretched(canvas, glow, view, NarrowShrink);
    }

    private static SKImage PaintSmall(MapView view, int shrink, SKPath coast, SKColor colour, SKImage? below)
    {
        var small = view with { Scale = view.Scale / shrink, Width = view.Width / shrink, Height = view.Height / shrink };
        using var surface = SKSurface.Create(new SKImageInfo((int)MathF.Ceiling(small.Width), (int)MathF.Ceiling(small.Height)));
        using var paint = Line(colour, HairLine);
        surface.Canvas.Concat(small.Matrix);
        if (below is not null)
            DrawStretched(surface.Canvas, below, view, BroadShrink);
        surface.Canvas.DrawPath(coast, paint);
        return surface.Snapshot();
    }

    private static void DrawStretched(SKCanvas canvas, SKImage small, MapView view, int shrink)
    {
        var size = shrink / view.Scale;
        var covered = SKRect.Create(view.Area.Left, view.Area.Top, small.Width * size, small.Height * size);
        canvas.DrawImage(small, covered, new SKSamplingOptions(SKFilterMode.Linear));
    }

    private void PaintLand(SKCanvas canvas, SKRect area, DetailedShapes detail, MapContent content)
    {
        // One path for all land of a colour: edges inside it vanish instead of showing as hair lines.
        var byColour = new Dictionary<SKColor, SKPath>();
        for (var province = 1; province < detail.ProvinceCount; province++)
        {
            if (!shapes.ProvinceBoxes[province].IntersectsWithInclusive(area))
                continue;
            var colour = content.LandColour(province);
            if (!byColour.TryGetValue(colour, out var path))
                byColour[colour] = path = new SKPath { FillType = SKPathFillType.EvenOdd };
            path.AddPath(detail.Province(province));
        }

        using var paint = new SKPaint { IsAntialias = true };
        foreach (var (colour, path) in byColour)
        {
            paint.Color = colour;
            canvas.DrawPath(path, paint);
            path.Dispose();
        }
    }

    /// <summary>Paint that is more than another colour of the whole province: stripes, or the mainland alone.</summary>
    private void PaintSurfaces(SKCanvas canvas, MapView view, DetailedShapes detail, MapContent content)
    {
        foreach (var (province, surface) in content.Map.Surfaces)
        {
            if (surface is { Texture: null, OnlyMainRegion: false }
                || province >= detail.ProvinceCount
                || !shapes.ProvinceBoxes[province].IntersectsWithInclusive(view.Area))
                continue;
            using var mainland = surface.OnlyMainRegion ? detail.MainRegion(province) : null;
            using var stripes = surface.Texture is null ? null : Stripes(surface.Colour.ToSkia(), view);
            using var paint = new SKPaint { IsAntialias = true, Color = surface.Colour.ToSkia(), Shader = stripes };
            canvas.DrawPath(mainland ?? detail.Province(province), paint);
        }
    }

    private static SKShader Stripes(SKColor colour, MapView view)
    {
        const float Width = 5;
        var matrix = SKMatrix.CreateScale(1 / view.Scale, 1 / view.Scale);
        return SKShader.CreateLinearGradient(
            new SKPoint(0, 0), new SKPoint(Width, Width),
            [colour, colour, SKColors.Transparent, SKColors.Transparent], [0, 0.5f, 0.5f, 1],
            SKShaderTileMode.Repeat, matrix);
    }

    private static void PaintLakes(SKCanvas canvas, MapView view, DetailedShapes detail, MapContent content)
    {
        using var fill = new SKPaint { IsAntialias = true, Color = content.Water };
        canvas.DrawPath(detail.Lakes, fill);
        // From afar the two shores of a long lake would meet in a black crack.
        if (view.Scale < ProvinceLineScale)
            return;
        using var shore = Line(_shoreColour, HairLine);
        canvas.DrawPath(detail.Lakes, shore);
    }

    private static void PaintProvinceLines(SKCanvas canvas, BorderLines lines, MapContent content)
    {
        using var paint = Line(content.ProvinceBorder, HairLine);
        canvas.DrawPath(lines.Inner, paint);
    }

    private static void PaintBorders(SKCanvas canvas, MapView view, BorderLines lines, MapContent content)
    {
        using var shore = Line(_shoreColour, HairLine);
        canvas.DrawPath(lines.Coast, shore);

        // A broad soft line below the sharp one lifts countries off each other.
        var width = content.FrontierWidth * Math.Clamp(1 + view.Scale * 2, 1.2f, 2.2f);
        using var soft = Line(content.Frontier.WithAlpha(44), width * 4 / view.Scale);
        using var sharp = Line(content.Frontier, width / view.Scale);
        canvas.DrawPath(lines.Frontier, soft);
        canvas.DrawPath(lines.Frontier, sharp);
    }

    private void PaintOutlines(SKCanvas canvas, MapView view, DetailedShapes detail, MapSnapshot map)
    {
        foreach (var (country, outline) in map.Outlines)
        {
            var width = outline.Width * PixelsPerOutline / view.Scale;
            using var border = BorderLines.Around(shapes, detail, view.Area, map.Owners, country, isCoast: false);
            using var coast = BorderLines.Around(shapes, detail, view.Area, map.Owners, country, isCoast: true);
            using var broad = Line(outline.Colour.ToSkia(), width);
            // From afar a broad line would swallow islands and fjords.
            using var fine = Line(outline.Colour.ToSkia(), width * Math.Clamp(0.25f + view.Scale, 0.35f, 1));
            canvas.DrawPath(coast, fine);
            canvas.DrawPath(border, broad);
        }
    }

    private static SKPaint Line(SKColor colour, float width) => new()
    {
        IsAntialias = true,
        Style = SKPaintStyle.Stroke,
        Color = colour,
        StrokeWidth = width,
        StrokeJoin = SKStrokeJoin.Bevel,
    };
}
