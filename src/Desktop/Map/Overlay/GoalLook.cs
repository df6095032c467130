/*
 * Paints a goal as a stamp centred on its origin: a dark casing, a translucent disc and a bright
 * edge, in that order, each scaled by the radius.
 */
using SkiaSharp;

namespace Kestrava.Desktop.Map;

/// <summary>A small mark where an army will arrive.</summary>
internal readonly record struct GoalLook(float Radius) : ILook
{
    private static readonly SKColor _casing = Colours.Edge.WithAlpha(150);

    public Stamp Paint()
    {
        // A lambda in a struct cannot capture its members, hence the local copy.
        var radius = Radius;
        // The casing reaches furthest, to 1.4 times the radius, so a box of twice the radius cuts
        // nothing off.
        return Stamp.Paint(SKRect.Inflate(SKRect.Empty, 2 * radius, 2 * radius), canvas =>
        {
            using var casing = Paints.Line(_casing, radius * 0.8f);
            canvas.DrawCircle(SKPoint.Empty, radius, casing);
            using var fill = Paints.Fill(Colours.Selection.WithAlpha(140));
            canvas.DrawCircle(SKPoint.Empty, radius, fill);
            using var edge = Paints.Line(Colours.Selection, radius * 0.35f);
            canvas.DrawCircle(SKPoint.Empty, radius, edge);
        });
    }
}
