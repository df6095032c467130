/*
 * Paints two marks centred on their point, crossed swords over a glow and a ring of four arcs,
 * with all measures following from the radius except the ring's fixed border.
 */
using SkiaSharp;

namespace Kestrava.Desktop.Map;

/// <summary>The sign of a battle, for where plates are too small to join.</summary>
internal readonly record struct SwordsLook(float Radius) : ILook
{
    public Stamp Paint()
    {
        var radius = Radius;
        return Stamp.Paint(SKRect.Inflate(SKRect.Empty, radius * 3, radius * 3), canvas =>
        {
            Puff.Glow.Put(canvas, SKPoint.Empty, radius * 3);
            PlatePainter.PaintSwords(canvas, SKPoint.Empty, radius);
        });
    }
}

/// <summary>A broken red ring around what somebody aims at.</summary>
internal readonly record struct AimLook(float Radius) : ILook
{
    private static readonly SKColor _casing = new(0x20, 0x08, 0x08, 160);
    private static readonly SKColor _red = new(0xFF, 0x7A, 0x66);

    public Stamp Paint()
    {
        var radius = Radius;
        var circle = SKRect.Inflate(SKRect.Empty, radius, radius);
        return Stamp.Paint(SKRect.Inflate(circle, 3, 3), canvas =>
        {
            // The dark casing goes first and is about twice as wide, so it remains visible on both
            // sides of the red.
            PaintArcs(canvas, _casing, radius * 0.135f);
            PaintArcs(canvas, _red, radius * 0.065f);
        });

        void PaintArcs(SKCanvas canvas, SKColor colour, float width)
        {
            using var line = Paints.Line(colour, width);
            line.StrokeCap = SKStrokeCap.Round;
            // Each arc spans 46 degrees around a diagonal, the first from 22 to 68, which leaves
            // gaps at the top, bottom and sides.
            for (var corner = 0; corner < 4; corner++)
                canvas.DrawArc(circle, corner * 90 + 22, 46, useCenter: false, line);
        }
    }
}
