using Kestrava.Desktop.Map;
using SkiaSharp;

namespace Kestrava.Desktop.Tactical;

/// <summary>Far away the land is only ranges of hills in the haze, under a low sky.</summary>
internal static class HorizonPainter
{
    /// <summary>Here ends what is painted as hills, and the ground itself begins.</summary>
    public const float GroundBegins = 78;

    private const int Ranges = 4;
    private const float PointWidth = 4;

    public static void Paint(SKCanvas canvas, Landscape landscape, SKRect area)
    {
        var sky = area with { Bottom = GroundBegins + 60 };
        using var paint = Paints.Fill(SKColors.White);
        paint.Shader = SKShader.CreateLinearGradient(new SKPoint(0, 0), new SKPoint(0, 90), [landscape.Sky, landscape.LowSky], SKShaderTileMode.Clamp);
        canvas.DrawRect(sky, paint);
        var sun = new SKPoint(area.Left + area.Width * 0.2f, 46);
        paint.Shader = SKShader.CreateRadialGradient(sun, 420, [landscape.Sun.WithAlpha(190), landscape.Sun.WithAlpha(0)], SKShaderTileMode.Clamp);
        canvas.DrawRect(sky, paint);
        for (var range = 0; range < Ranges; range++)
            PaintRange(canvas, landscape, sky, range);
    }

    private static void PaintRange(SKCanvas canvas, Landscape landscape, SKRect sky, int range)
    {
        using var hills = new SKPath();
        hills.MoveTo(sky.Left, sky.Bottom);
        for (var x = sky.Left; x <= sky.Right + PointWidth; x += PointWidth)
        {
            var height = NoiseTile.Soft.At(x * (0.3f + 0.12f * range) + range * 131, range * 77) * (20 - 4 * range)
                + NoiseTile.Rough.At(x * 0.9f + range * 50, range * 31) * (5 - range);
            hills.LineTo(x, 34 + range * 15 - height);
        }
        hills.LineTo(sky.Right + PointWidth, sky.Bottom);
        var nearness = range / (Ranges - 1f);
        var tone = landscape.Haze.Mix(landscape.LowGround.Mix(landscape.Shade, 0.35f), 0.16f + nearness * 0.34f);
        using var paint = Paints.Fill(tone);
        paint.Shader = SKShader.CreateLinearGradient(
            new SKPoint(0, 24 + range * 15), new SKPoint(0, 66 + range * 16), [tone, tone.Mix(landscape.Haze, 0.75f)], SKShaderTileMode.Clamp);
        canvas.DrawPath(hills, paint);
    }
}
