/*
 * Paints the ring for a unit's state as a flattened oval around the origin, so that it seems to
 * lie on the ground. Paint picks the form by Kind: Ready and Selected share PaintRing, and the
 * remaining kind gets the broken ring of PaintArcs.
 */
using Kestrava.Desktop.Map;
using SkiaSharp;

namespace Kestrava.Desktop.Tactical;

internal enum RingKind
{
    Ready,
    Selected,

    /// <summary>Four arcs around somebody who can be attacked.</summary>
    Target,
}

/// <summary>A ring on the ground around a unit.</summary>
internal sealed record RingLook(RingKind Kind, float Scale) : ILook
{
    /// <summary>
    /// Height of an oval as a share of its width: radius 40 is only 22.4 high.
    /// </summary>
    private const float Flatness = 0.56f;

    private static readonly SKColor _edge = new(0x14, 0x10, 0x08, 90);
    private static readonly SKColor _target = new(0xFFFF6A52);

    public Stamp Paint() => ScaledStamp.Paint(new SKRect(-66, -40, 66, 40), Scale, canvas =>
    {
        switch (Kind)
        {
            case RingKind.Ready:
                PaintRing(canvas, 37, new SKColor(0xFF, 0xE2, 0xA8, 170), 1.3f, 0.1f);
                break;
            case RingKind.Selected:
                // The glow goes first, so that the ring lies on top of it.
                using (var light = new SKPaint { Color = SKColors.White.WithAlpha(200) })
                    canvas.DrawImage(EffectPictures.Glow, new SKRect(-62, -37, 62, 37), Paints.Smooth, light);
                PaintRing(canvas, 40, Colours.Bright, 3.2f, 0.34f);
                break;
            default:
                PaintArcs(canvas);
                break;
        }
    });

    private static void PaintRing(SKCanvas canvas, float radius, SKColor colour, float width, float filling)
    {
        // Filling is the opacity of the ground inside, from 0 to 1: 0.34 becomes alpha 86. It
        // replaces the alpha that the colour brings along.
        using var ground = Paints.Fill(colour.WithAlpha((byte)(255 * filling)));
        using var edge = Paints.Line(_edge, width + 1.6f);
        using var line = Paints.Line(colour, width);
        canvas.DrawOval(0, 0, radius, radius * Flatness, ground);
        canvas.DrawOval(0, 0.6f, radius, radius * Flatness, edge);
        canvas.DrawOval(0, 0, radius, radius * Flatness, line);
    }

    private static void PaintArcs(SKCanvas canvas)
    {
        var oval = new SKRect(-40, -40 * Flatness, 40, 40 * Flatness);
        using var ground = Paints.Fill(new SKColor(0xE8, 0x3C, 0x28, 58));
        canvas.DrawOval(oval, ground);
        // The broad dark arcs come first and show as a rim 1.1 wide on both sides of the bright
        // ones.
        foreach (var (colour, width) in new[] { (new SKColor(0x28, 0x08, 0x08, 150), 5f), (_target, 2.8f) })
        {
            using var line = Paints.Line(colour, width);
            line.StrokeCap = SKStrokeCap.Round;
            // Arcs start at 20, 110, 200 and 290 degrees and span 50, so the gaps of 40 lie right,
            // below, left and above. Round caps narrow them a little.
            for (var quarter = 0; quarter < 4; quarter++)
                canvas.DrawArc(oval, quarter * 90 + 20, 50, false, line);
        }
    }
}
