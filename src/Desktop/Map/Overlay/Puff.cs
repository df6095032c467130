using SkiaSharp;

namespace Kestrava.Desktop.Map;

/// <summary>A soft round spot of fire or smoke. It is painted once and then put in any size.</summary>
internal sealed class Puff
{
    private const int Radius = 32;

    public static readonly Puff Ember = new(new SKColor(0xFF, 0xE2, 0xA0, 230), new SKColor(0xF0, 0x7A, 0x3A, 120));
    public static readonly Puff Glow = new(new SKColor(0xFF, 0xA0, 0x60, 120), new SKColor(0xE0, 0x50, 0x30, 50));
    public static readonly Puff Smoke = new(new SKColor(0x30, 0x36, 0x3C, 150), new SKColor(0x50, 0x58, 0x60, 70));
    public static readonly Puff Flash = new(new SKColor(0xFF, 0xFC, 0xF0), new SKColor(0xFF, 0xE8, 0xB8, 150));
    public static readonly Puff Ash = new(new SKColor(0xE6, 0xD8, 0xC6, 235), new SKColor(0x9A, 0x84, 0x74, 170));
    public static readonly Puff Vapour = new(new SKColor(0xF4, 0xF8, 0xFA, 150), new SKColor(0xD8, 0xE4, 0xEA, 70));

    private readonly SKImage _picture;

    private Puff(SKColor inner, SKColor outer)
    {
        using var surface = SKSurface.Create(new SKImageInfo(2 * Radius, 2 * Radius));
        using var shader = SKShader.CreateRadialGradient(new SKPoint(Radius, Radius), Radius, [inner, outer, outer.WithAlpha(0)], [0, 0.45f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader };
        surface.Canvas.DrawPaint(paint);
        _picture = surface.Snapshot();
    }

    /// <param name="canvas">Where to draw.</param>
    /// <param name="middle">The middle of the spot.</param>
    /// <param name="radius">How far it reaches.</param>
    /// <param name="opacity">From 0 to 1.</param>
    /// <param name="shines">Adds its light to what lies below instead of covering it.</param>
    public void Put(SKCanvas canvas, SKPoint middle, float radius, float opacity = 1, bool shines = false)
    {
        if (opacity <= 0)
            return;
        using var paint = new SKPaint { Color = SKColors.White.Fade(opacity), BlendMode = shines ? SKBlendMode.Plus : SKBlendMode.SrcOver };
        canvas.DrawImage(_picture, SKRect.Create(middle.X - radius, middle.Y - radius, 2 * radius, 2 * radius), Paints.Smooth, paint);
    }

    /// <summary>A column of smoke that the wind bends aside.</summary>
    public static void Rise(SKCanvas canvas, SKPoint foot, float size)
    {
        for (var i = 0; i < 7; i++)
            Smoke.Put(canvas, foot + new SKPoint(i * 3.4f * size + 2 * MathF.Sin(i * 2.1f), -i * 5 * size), (4 + i * 1.7f) * size);
    }
}
