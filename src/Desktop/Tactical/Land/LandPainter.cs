using Kestrava.Desktop.Map;
using SkiaSharp;

namespace Kestrava.Desktop.Tactical;

/// <summary>Paints the landscape under a battle: the horizon, the ground, what stands on it, the faint cells, and the light over all.</summary>
internal sealed class LandPainter(Terrain terrain, Landscape landscape, SKRect area, float scale)
{
    // Up to here from the top, things fade into the haze.
    private const float HazeEnds = 176;
    private const float HazeDepth = 96;

    /// <summary>The cells belong to the board; a picture of the land does without them.</summary>
    public bool ShowsCells { get; init; } = true;

    public SKImage Paint()
    {
        var size = new SKImageInfo((int)MathF.Round(area.Width * scale), (int)MathF.Round(area.Height * scale), SKColorType.Bgra8888, SKAlphaType.Opaque);
        using var surface = SKSurface.Create(size);
        var canvas = surface.Canvas;
        canvas.Save();
        canvas.Scale(scale);
        canvas.Translate(-area.Left, -area.Top);
        HorizonPainter.Paint(canvas, landscape, area);
        canvas.Restore();
        using (var ground = GroundPainter.Paint(terrain, landscape, area, scale))
            canvas.DrawBitmap(ground, 0, 0);
        PaintThings(canvas);
        canvas.Scale(scale);
        canvas.Translate(-area.Left, -area.Top);
        if (ShowsCells)
            PaintCells(canvas);
        PaintLight(canvas);
        return surface.Snapshot();
    }

    private void PaintThings(SKCanvas canvas)
    {
        var things = Scenery.SetUp(terrain, landscape, area, scale).ToList();
        var masonry = new Masonry(landscape, scale);
        things.AddRange(terrain.Water.Bridges.Select(hex => new Scenery.Thing(BoardPlan.Centre(hex) + new SKPoint(5, -3), masonry.Bridge())));
        PaintShadows(canvas, things);
        foreach (var (place, picture) in things)
        {
            var haze = Math.Clamp((HazeEnds - place.Y) / HazeDepth, 0, 1);
            using var fog = haze > 0.05f ? SKColorFilter.CreateBlendMode(landscape.Haze.WithAlpha((byte)(haze * 200)), SKBlendMode.SrcATop) : null;
            using var paint = new SKPaint { ColorFilter = fog };
            picture.Put(canvas, ToPixel(terrain.IsOnBridge(place) ? place : terrain.Lift(place)), paint);
        }
    }

    /// <summary>The sun stands left behind: shadows lie to the right, towards the viewer.</summary>
    private void PaintShadows(SKCanvas canvas, List<Scenery.Thing> things)
    {
        var dark = landscape.Shade.Mix(SKColors.Black, 0.5f);
        using var soft = SKShader.CreateRadialGradient(SKPoint.Empty, 1, [dark.WithAlpha(210), dark.WithAlpha(0)], [0.25f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = soft };
        foreach (var (place, picture) in things)
        {
            if (terrain.IsOnBridge(place))
                continue;
            var foot = ToPixel(terrain.Lift(place));
            var width = picture.Picture.Width;
            paint.Color = SKColors.White.Fade(0.63f * Math.Clamp((place.Y - 70) / 90, 0.15f, 1));
            canvas.Save();
            canvas.Translate(foot.X + width * 0.345f, foot.Y - width * 0.01f);
            canvas.Scale(width * 0.625f, width * 0.21f);
            canvas.DrawCircle(0, 0, 1, paint);
            canvas.Restore();
        }
    }

    /// <summary>Each side once: a light line with a dark one below, so that it shows on any ground.</summary>
    private void PaintCells(SKCanvas canvas)
    {
        using var sides = new SKPath();
        foreach (var hex in terrain.Plan.Hexes)
        {
            for (var side = 0; side < Hex.Sides; side++)
            {
                if (side is 1 or 2 or 3 || !terrain.Plan.Has(hex.Across(side)))
                    terrain.AddSide(sides, hex, side);
            }
        }
        using var dark = Paints.Line(landscape.Shade.Mix(SKColors.Black, 0.5f).WithAlpha(70), 1);
        using var light = Paints.Line(landscape.Sun.WithAlpha(84), 1);
        canvas.Translate(0, 0.9f);
        canvas.DrawPath(sides, dark);
        canvas.Translate(0, -0.9f);
        canvas.DrawPath(sides, light);
    }

    /// <summary>Warm from the upper left, cool to the lower right, and dark towards the corners.</summary>
    private void PaintLight(SKCanvas canvas)
    {
        using var paint = new SKPaint { BlendMode = SKBlendMode.SoftLight };
        paint.Shader = SKShader.CreateLinearGradient(new SKPoint(area.Left, area.Top + 60), new SKPoint(area.Right, area.Bottom - 80),
            [landscape.Sun.WithAlpha(120), landscape.Sun.WithAlpha(0), landscape.Shade.WithAlpha(110)], [0, 0.5f, 1], SKShaderTileMode.Clamp);
        canvas.DrawRect(area, paint);
        paint.BlendMode = SKBlendMode.SrcOver;
        var dark = landscape.Shade.Mix(SKColors.Black, 0.6f);
        paint.Shader = SKShader.CreateRadialGradient(new SKPoint(area.MidX, area.MidY - 10), area.Width * 0.67f,
            [dark.WithAlpha(0), dark.WithAlpha(150)], [0.6f, 1], SKShaderTileMode.Clamp);
        canvas.DrawRect(area, paint);
    }

    private SKPoint ToPixel(SKPoint point) => new((point.X - area.Left) * scale, (point.Y - area.Top) * scale);
}
