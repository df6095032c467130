/*
 * Paints a plane's coat picture as a stamp around the origin, or its flat shadow. UnitPainter
 * later shifts, flattens and turns that stamp.
 */
using Kestrava.Desktop.Map;
using Kestrava.Game.Core;
using SkiaSharp;

namespace Kestrava.Desktop.Tactical;

/// <summary>An aeroplane seen from straight above, heading to the right; or only its shadow. It is turned and laid down when it is put.</summary>
internal sealed record PlaneLook(Sprite Unit, Coat Coat, Landscape Landscape, bool IsShadow, float Scale) : ILook
{
    private const float Size = 0.42f;
    private const float Reach = 56;

    private static readonly SKColor _rim = new(0x10, 0x18, 0x20, 200);

    public Stamp Paint() => ScaledStamp.Paint(new SKRect(-Reach, -Reach, Reach, Reach), Scale, canvas =>
    {
        if (CoatPainter.Paint(Unit, Coat, Landscape) is not { } plane)
            return;
        // Brings the middle of Body to the origin, the point the stamp is turned about: a Body
        // from 20 to 100 is shifted by -60.
        var corner = new SKPoint(-(plane.Body.Left + plane.Body.Right) / 2f, -(plane.Body.Top + plane.Body.Bottom) / 2f);
        using (plane.Picture)
        {
            canvas.Scale(Size);
            // SrcIn keeps the picture's alpha but replaces its colours, which leaves a silhouette:
            // the shadow, or a rim peeping out below the plane.
            using var flat = SKColorFilter.CreateBlendMode(IsShadow ? Landscape.Shade.Mix(SKColors.Black, 0.6f).WithAlpha(95) : _rim, SKBlendMode.SrcIn);
            using var paint = new SKPaint { ColorFilter = flat };
            canvas.DrawImage(plane.Picture, corner.X + (IsShadow ? 0 : 1), corner.Y + (IsShadow ? 0 : 3), Paints.Shrunk, paint);
            if (!IsShadow)
                canvas.DrawImage(plane.Picture, corner.X, corner.Y, Paints.Shrunk);
        }
    });
}
