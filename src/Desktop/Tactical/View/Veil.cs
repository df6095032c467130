using Kestrava.Desktop.Map;
using SkiaSharp;

namespace Kestrava.Desktop.Tactical;

/// <summary>The cells in reach lie in the sun. As a picture of its own, cut out of the land, that costs nothing while it stays.</summary>
internal sealed class Veil : IDisposable
{
    private IReadOnlyList<Hex> _cells = [];
    private Stage? _stage;
    private Stamp? _picture;

    public void Paint(Brush brush, Stage stage, IReadOnlyList<Hex> cells)
    {
        if (cells.Count == 0)
            return;
        if (stage != _stage || cells != _cells)
        {
            _picture?.Picture.Dispose();
            (_stage, _cells, _picture) = (stage, cells, Make(stage, cells));
        }
        _picture!.Put(brush.Canvas, brush.ToPixel(stage.Area.Location));
    }

    public void Dispose()
    {
        _picture?.Picture.Dispose();
        (_stage, _picture) = (null, null);
    }

    private static Stamp Make(Stage stage, IReadOnlyList<Hex> cells)
    {
        using var area = new SKPath();
        using var rim = stage.Terrain.Rim(cells);
        foreach (var hex in cells)
        {
            using var outline = stage.Terrain.Outline(hex);
            area.AddPath(outline);
        }
        var toPicture = SKMatrix.CreateScale(stage.Scale, stage.Scale).PreConcat(SKMatrix.CreateTranslation(-stage.Area.Left, -stage.Area.Top));
        area.Transform(toPicture);
        rim.Transform(toPicture);
        return Stamp.Paint(SKRect.Inflate(area.Bounds, 4, 4), canvas => Paint(canvas, stage, area, rim));
    }

    private static void Paint(SKCanvas canvas, Stage stage, SKPath area, SKPath rim)
    {
        var isFrozen = stage.Landscape.IsFrozen;
        canvas.Save();
        canvas.ClipPath(area, SKClipOperation.Intersect, antialias: true);
        canvas.DrawImage(stage.Land, 0, 0);
        using (var sun = Paints.Fill(isFrozen ? new SKColor(0xFF, 0xB0, 0x48, 120) : new SKColor(0xFF, 0xEE, 0xB4, 105)))
        {
            sun.BlendMode = SKBlendMode.Overlay;
            canvas.DrawPaint(sun);
        }
        // Sand is so bright already that more light would not show.
        if (stage.Landscape.HasDunes)
            canvas.DrawColor(SKColors.White.WithAlpha(26), SKBlendMode.SrcOver);
        canvas.Restore();
        using var edge = Paints.Line(new SKColor(0x20, 0x18, 0x08, 60), 3.4f * stage.Scale);
        using var line = Paints.Line(isFrozen ? new SKColor(0xFFF0A840) : new SKColor(0xFF, 0xE9, 0xB0, 230), 1.5f * stage.Scale);
        canvas.DrawPath(rim, edge);
        canvas.DrawPath(rim, line);
    }
}
