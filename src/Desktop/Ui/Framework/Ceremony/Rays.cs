using Avalonia;
using Avalonia.Controls;
using Avalonia.Media;

namespace Kestrava.Desktop.Ui.Framework;

/// <summary>Golden light that comes from behind what stands in the middle.</summary>
public sealed class Rays : Control
{
    private const int Count = 22;
    private const double Turn = 0.07;
    private const double WideHalf = 0.062;
    private const double SlimHalf = 0.034;

    private static readonly RadialGradientBrush _light = new()
    {
        RadiusX = RelativeScalar.Middle,
        RadiusY = RelativeScalar.Middle,
        GradientStops =
        {
            new GradientStop(Color.FromUInt32(0x60FFD08A), 0.2),
            new GradientStop(Color.FromUInt32(0x16F3C078), 0.6),
            new GradientStop(Color.FromUInt32(0x00E3A857), 1),
        },
    };

    public override void Render(DrawingContext context)
    {
        var middle = new Rect(Bounds.Size).Center;
        var reach = Math.Min(middle.X, middle.Y);
        // One shape as large as the light: each ray by itself would have a light of its own size.
        context.DrawGeometry(_light, null, Draw(middle, reach));
    }

    private static StreamGeometry Draw(Point middle, double reach)
    {
        var rays = new StreamGeometry();
        using var pen = rays.Open();
        pen.SetFillRule(FillRule.NonZero);
        for (var i = 0; i < Count; i++)
        {
            var angle = i * 2 * Math.PI / Count + Turn;
            var half = i % 2 == 0 ? WideHalf : SlimHalf;
            pen.BeginFigure(middle, isFilled: true);
            pen.LineTo(At(angle - half));
            pen.LineTo(At(angle + half));
            pen.EndFigure(isClosed: true);
        }
        return rays;

        Point At(double angle) => middle + new Vector(Math.Cos(angle), Math.Sin(angle)) * reach;
    }
}
