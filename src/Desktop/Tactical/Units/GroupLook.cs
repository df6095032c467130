using Kestrava.Desktop.Map;
using Kestrava.Game.Core;
using SkiaSharp;

namespace Kestrava.Desktop.Tactical;

/// <summary>A group of vehicles or soldiers, lit from the left, with their shadows on the ground. The middle of their cell is the point at which they are put.</summary>
/// <param name="Unit">The picture of one of them.</param>
/// <param name="Coat">The tones of their side.</param>
/// <param name="Landscape">Where they are.</param>
/// <param name="Count">How many are seen: one to three.</param>
/// <param name="FacesLeft">Towards the player's side.</param>
/// <param name="IsOnFoot">Soldiers, whose picture shows several of them.</param>
/// <param name="Scale">Pixels per unit of the board.</param>
internal sealed record GroupLook(Sprite Unit, Coat Coat, Landscape Landscape, int Count, bool FacesLeft, bool IsOnFoot, float Scale) : ILook
{
    private const int LowBody = 75;

    private static readonly SKRect _bounds = new(-58, -56, 58, 34);
    private static readonly SKColor _rim = new(0x10, 0x16, 0x1C, 235);

    /// <summary>Where each of them stands, the farthest first.</summary>
    private SKPoint[] Places => (IsOnFoot, Count) switch
    {
        (true, 3) => [new(-14, -1), new(11, 12)],
        (true, _) => [new(0, 9)],
        (_, 1) => [new(0, 7)],
        (_, 2) => [new(-13, -7), new(10, 10)],
        _ => [new(17, -14), new(-17, -4), new(10, 11)],
    };

    public Stamp Paint() => ScaledStamp.Paint(_bounds, Scale, canvas =>
    {
        if (CoatPainter.Paint(Unit, Coat, Landscape) is not { } one)
            return;
        var size = IsOnFoot ? 0.232f : one.Body.Height < LowBody ? 0.285f : 0.252f;
        if (Count == 1 && !IsOnFoot)
            size *= 1.22f;
        using (one.Picture)
        {
            foreach (var place in Places)
                PaintOne(canvas, one, place, size * (1 + (place.Y - 14) * 0.005f));
        }
    });

    private void PaintOne(SKCanvas canvas, CoatPainter.Painted one, SKPoint place, float size)
    {
        var direction = FacesLeft ? -1 : 1;
        var foot = new SKPoint(-(one.Body.Left + one.Body.Right) / 2f, -one.Body.Bottom);
        canvas.Save();
        canvas.Translate(place.X * direction, place.Y);
        PaintShadow(canvas, one, foot, size, direction);
        canvas.Scale(direction * size, size);
        using (var edge = SKImageFilter.CreateDropShadow(0, 0.2f, 0.55f, 0.55f, _rim))
        using (var rim = new SKPaint { ImageFilter = edge })
            canvas.DrawImage(one.Picture, foot.X, foot.Y, Paints.Shrunk, rim);
        // Those behind stand a little in the shade.
        var shade = Math.Clamp((14 - place.Y) / 25, 0, 1) * 0.2f;
        using var tint = SKColorFilter.CreateBlendMode(Coat.Dark.Fade(shade), SKBlendMode.SrcATop);
        using var paint = new SKPaint { ColorFilter = tint };
        canvas.DrawImage(one.Picture, foot.X, foot.Y, Paints.Shrunk, paint);
        canvas.Restore();
    }

    /// <summary>The sun stands left behind: the shadow lies flat on the ground to the right, towards the viewer.</summary>
    private void PaintShadow(SKCanvas canvas, CoatPainter.Painted one, SKPoint foot, float size, int direction)
    {
        using (var under = Paints.Fill(Landscape.Shade.Mix(SKColors.Black, 0.65f).WithAlpha(120)))
        {
            under.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 1.3f);
            canvas.DrawOval(1.5f, -0.6f, one.Body.Width * size * 0.5f, 2.9f, under);
        }
        canvas.Save();
        canvas.Concat(new SKMatrix(size, -0.62f * size, 0, 0, -0.34f * size, 0, 0, 0, 1));
        canvas.Scale(direction, 1);
        using var flat = SKColorFilter.CreateBlendMode(Landscape.Shade.Mix(SKColors.Black, 0.62f).WithAlpha(135), SKBlendMode.SrcIn);
        using var soft = SKImageFilter.CreateBlur(0.5f, 0.4f);
        using var shadow = new SKPaint { ColorFilter = flat, ImageFilter = soft };
        canvas.DrawImage(one.Picture, foot.X, foot.Y, Paints.Shrunk, shadow);
        canvas.Restore();
    }
}
