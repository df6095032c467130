using SkiaSharp;

namespace Kestrava.Desktop.Map;

/// <summary>The piers of a port. They reach into the water from the point at which they are put.</summary>
/// <param name="Turn">The direction of the water in steps clockwise from north.</param>
/// <param name="Unit">Pixels per unit of the interface.</param>
internal readonly record struct PierLook(int Turn, float Unit) : ILook
{
    private const int DegreesPerTurn = 15;

    private static readonly SKColor _shadow = new(0x0C, 0x16, 0x1E, 130);
    private static readonly SKColor _stone = new(0x8D, 0x96, 0x9C);

    // A quay along the shore, three piers, and a mole that shelters two of them.
    private static readonly SKRect[] _parts =
    [
        SKRect.Create(-24, -4, 48, 6),
        SKRect.Create(-21, 0, 4, 24),
        SKRect.Create(-2, 0, 4, 19),
        SKRect.Create(16, 0, 4, 26),
        SKRect.Create(-1, 23, 21, 3),
    ];

    public static PierLook Towards(float heading, float unit) => new((int)MathF.Round(heading / DegreesPerTurn), unit);

    public Stamp Paint()
    {
        var (degrees, unit) = (Turn * DegreesPerTurn, Unit);
        return Stamp.Paint(SKRect.Inflate(SKRect.Empty, 36 * unit, 36 * unit), canvas =>
        {
            canvas.Scale(unit);
            PaintParts(canvas, new SKPoint(1.2f, 1.8f), _shadow, degrees);
            PaintParts(canvas, SKPoint.Empty, _stone, degrees);
        });
    }

    private static void PaintParts(SKCanvas canvas, SKPoint shift, SKColor colour, float degrees)
    {
        using var paint = Paints.Fill(colour);
        canvas.Save();
        canvas.Translate(shift.X, shift.Y);
        // They are drawn towards the south.
        canvas.RotateDegrees(degrees - 180);
        foreach (var part in _parts)
            canvas.DrawRect(part, paint);
        canvas.Restore();
    }
}
