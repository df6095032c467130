using Kestrava.Desktop.Map;
using Kestrava.Game.Core;
using SkiaSharp;

namespace Kestrava.Desktop.Tactical;

/// <summary>
/// What lies behind the units in the windows: fields, fields from high above, or the sea, all at dusk, so that the unit
/// is the brightest thing. There is one picture of each, of which every unit takes another piece.
/// </summary>
internal static class UnitGround
{
    private static readonly SKColor _dusk = new(0xFF172434);
    private static readonly SKColor _deepSea = new(0xFF1D4660);
    private static readonly SKColor _lightSea = new(0xFF5E96AE);

    private static readonly Lazy<SKImage> _fields = new(() => Darken(PaintLand(SKRect.Create(150, 150, 900, 380), 1.5f), 0.38f));
    private static readonly Lazy<SKImage> _fieldsFromAbove = new(() => Darken(PaintLand(SKRect.Create(150, 150, 900, 400), 1), 0.47f));
    private static readonly Lazy<SKImage> _sea = new(() => Darken(PaintSea(new SKSizeI(1000, 420)), 0.24f));

    /// <summary>Begins with the fields, so that they are there when the first window shows a unit.</summary>
    public static void Prepare() => Task.Run(() => _fields.Value);

    /// <summary>Paints it when it is first asked for, which takes up to a quarter of a second.</summary>
    public static SKImage Of(ArmyTypeId branch) => (branch switch
    {
        ArmyTypeId.Plane => _fieldsFromAbove,
        ArmyTypeId.Ship => _sea,
        _ => _fields,
    }).Value;

    private static SKImage PaintLand(SKRect area, float scale)
    {
        var plan = BoardPlan.Draw(
            "................", "...f......f.....", "................", ".........f......", "..f.............", "................", "......f.....f...", "................");
        var terrain = new Terrain(plan, hasDunes: false, SKRect.Inflate(area, 40, 40));
        return new LandPainter(terrain, Landscape.Green, area, scale) { ShowsCells = false }.Paint();
    }

    private static SKImage PaintSea(SKSizeI size)
    {
        using var sea = new SKBitmap(new SKImageInfo(size.Width, size.Height, SKColorType.Bgra8888, SKAlphaType.Opaque));
        sea.Pixels = [.. Enumerable.Range(0, size.Width * size.Height).Select(i => WaveAt(i % size.Width, i / size.Width))];
        return SKImage.FromBitmap(sea);
    }

    private static SKColor WaveAt(int x, int y)
    {
        var swell = NoiseTile.Soft.At(x * 0.8f, y * 2.6f) + 0.5f * NoiseTile.Rough.At(x * 0.9f, y * 4.2f);
        return _deepSea.Mix(_lightSea, Math.Clamp(0.22f + swell * 0.9f, 0, 0.8f));
    }

    private static SKImage Darken(SKImage ground, float strength)
    {
        using (ground)
        {
            using var surface = SKSurface.Create(new SKImageInfo(ground.Width, ground.Height));
            surface.Canvas.DrawImage(ground, 0, 0);
            surface.Canvas.DrawColor(_dusk.Fade(strength), SKBlendMode.SrcOver);
            return surface.Snapshot();
        }
    }
}
