using SkiaSharp;

namespace Kestrava.Desktop.Map;

/// <summary>Paints the land in the colours of its owners, and what lies over those.</summary>
internal static class CountryPainter
{
    private const float StripeWidth = 9;
    private const float StripeWidthFromAfar = 4;
    private const float FarNearness = 0.6f;

    public static void Paint(SKCanvas canvas, LandScene scene)
    {
        // One path for all land of a colour: edges inside it vanish instead of showing as hair lines.
        var byColour = new Dictionary<SKColor, SKPath>();
        foreach (var province in scene.Provinces)
        {
            var colour = scene.Content.LandColour(province);
            if (!byColour.TryGetValue(colour, out var path))
                byColour[colour] = path = new SKPath { FillType = SKPathFillType.EvenOdd };
            path.AddPath(scene.Detail.Province(province));
        }

        using var paint = new SKPaint { IsAntialias = true };
        foreach (var (colour, path) in byColour)
        {
            paint.Color = Vivid(colour, scene.View.Closeness);
            canvas.DrawPath(path, paint);
            path.Dispose();
        }
    }

    /// <summary>Paint that is more than another colour of the whole province: stripes, or the mainland alone.</summary>
    public static void PaintSurfaces(SKCanvas canvas, LandScene scene)
    {
        foreach (var (province, surface) in scene.Content.Map.Surfaces)
        {
            if (surface is { Texture: null, OnlyMainRegion: false }
                || province >= scene.Detail.ProvinceCount
                || !scene.Shapes.ProvinceBoxes[province].IntersectsWithInclusive(scene.Area))
                continue;
            using var mainland = surface.OnlyMainRegion ? scene.Detail.MainRegion(province) : null;
            using var stripes = surface.Texture is null ? null : Stripes(Vivid(scene.Content.StripeColour(surface), scene.View.Closeness), scene.View);
            using var paint = new SKPaint { IsAntialias = true, Color = stripes is null ? surface.Colour.ToSkia() : SKColors.Black, Shader = stripes };
            canvas.DrawPath(mainland ?? scene.Detail.Province(province), paint);
        }
    }

    /// <summary>From afar, colours are all that tells countries apart; from near, the ground speaks.</summary>
    private static SKColor Vivid(SKColor colour, float closeness)
    {
        var (saturation, brightness) = (float.Lerp(1.28f, 1.18f, closeness), float.Lerp(1.04f, 1.06f, closeness));
        var grey = 0.3f * colour.Red + 0.59f * colour.Green + 0.11f * colour.Blue;
        return new SKColor(Raise(colour.Red), Raise(colour.Green), Raise(colour.Blue));

        byte Raise(byte channel) => (byte)Math.Clamp((grey + (channel - grey) * saturation) * brightness, 0, 255);
    }

    private static SKShader Stripes(SKColor colour, MapView view)
    {
        var width = (view.Nearness < FarNearness ? StripeWidthFromAfar : StripeWidth) * view.Unit;
        var (full, faint) = (colour.WithAlpha(215), colour.WithAlpha(95));
        return SKShader.CreateLinearGradient(
            SKPoint.Empty, new SKPoint(width, width), [full, full, faint, faint], [0, 0.5f, 0.58f, 0.92f], SKShaderTileMode.Repeat);
    }
}
