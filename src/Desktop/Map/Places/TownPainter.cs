using SkiaSharp;

namespace Kestrava.Desktop.Map;

/// <summary>Paints towns: a dot at first, and from near the blocks between their streets.</summary>
internal static class TownPainter
{
    /// <summary>From here on, a town is more than a dot.</summary>
    private const float StreetNearness = 2.6f;

    private static readonly SKColor _shade = new(0x0D, 0x16, 0x1E, 110);
    private static readonly SKColor _dot = new(0xF4, 0xF1, 0xE6, 230);
    private static readonly float[] _dotSizes = [2.2f, 2.8f, 3.4f];

    private static readonly SKColor _stone = new(0xE6, 0xE2, 0xD6);
    private static readonly SKColor _slate = new(0x9A, 0xA3, 0xAA);
    private static readonly SKColor _brick = new(0xC4, 0x8C, 0x72);

    public static void Paint(SKCanvas canvas, LandScene scene)
    {
        using var shade = Paints.Fill(_shade);
        using var roof = new SKPaint { IsAntialias = true };
        foreach (var province in scene.Provinces)
        {
            var place = scene.Shapes.Towns.Place(province);
            canvas.Save();
            canvas.Translate(place.X, place.Y);
            canvas.Scale(scene.View.Unit);
            if (scene.View.Nearness < StreetNearness)
                PaintDot(canvas, _dotSizes[scene.Shapes.Towns.Rank(province)], shade, roof);
            else
                PaintBlocks(canvas, scene, province, place, shade, roof);
            canvas.Restore();
        }
    }

    /// <summary>Towns grow more slowly than the land around them as the view comes nearer.</summary>
    private static float SizeAt(MapView view) => Math.Clamp(view.Nearness / 5, 0.6f, 1.6f);

    /// <summary>How far others keep from the middle of a town, in units of the interface.</summary>
    public static float ReachOf(int province, MapView view, MapShapes shapes) => view.Nearness < StreetNearness
        ? 5
        : TownPlan.Of(province, shapes.Towns.People(province)).Reach * SizeAt(view) * 0.75f;

    private static void PaintDot(SKCanvas canvas, float size, SKPaint shade, SKPaint dot)
    {
        dot.Color = _dot;
        canvas.DrawCircle(0, 0, size + 1.3f, shade);
        canvas.DrawCircle(0, 0, size, dot);
    }

    private static void PaintBlocks(SKCanvas canvas, LandScene scene, int province, SKPoint place, SKPaint shade, SKPaint roof)
    {
        var size = SizeAt(scene.View);
        var plan = TownPlan.Of(province, scene.Shapes.Towns.People(province));
        var turn = SKMatrix.CreateRotationDegrees(plan.Angle);
        var unit = size * scene.View.Unit;
        var isInland = plan.Reach * unit < scene.Shapes.Towns.InnerRadius(province) * 0.45f;

        canvas.Concat(turn.PostConcat(SKMatrix.CreateScale(size, size)));
        var blocks = isInland ? plan.Blocks : plan.Blocks.Where(block => IsDry(block.Box)).ToList();
        foreach (var block in blocks)
            canvas.DrawRect(SKRect.Create(block.Box.Left + 1, block.Box.Top + 1.3f, block.Box.Width, block.Box.Height), shade);
        foreach (var block in blocks)
        {
            roof.Color = block.IsOld ? _brick : _stone.Mix(_slate, block.Greyness);
            canvas.DrawRect(block.Box, roof);
        }

        bool IsDry(SKRect box)
        {
            var away = turn.MapPoint(box.MidX, box.MidY);
            return scene.Shapes.World.IsLand(MapPlane.ToMap(new SKPoint(place.X + away.X * unit, place.Y + away.Y * unit)));
        }
    }
}
