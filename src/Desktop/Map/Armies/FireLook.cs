using Kestrava.Engine;
using SkiaSharp;

namespace Kestrava.Desktop.Map;

/// <summary>The glow and smoke below two armies in battle.</summary>
/// <param name="Unit">Pixels per unit of a plate.</param>
internal readonly record struct GlowLook(float Unit) : ILook
{
    public Stamp Paint()
    {
        var unit = Unit;
        return Stamp.Paint(new SKRect(-72 * unit, -80 * unit, 72 * unit, 64 * unit), canvas =>
        {
            Puff.Glow.Put(canvas, new SKPoint(0, -8 * unit), 72 * unit);
            Puff.Glow.Put(canvas, new SKPoint(0, -10 * unit), 40 * unit);
            Puff.Rise(canvas, new SKPoint(-10 * unit, -12 * unit), 0.9f * unit);
            Puff.Rise(canvas, new SKPoint(12 * unit, -6 * unit), 0.7f * unit);
        });
    }
}

/// <summary>Shots and flames between two armies in battle. They are never the same for long.</summary>
/// <param name="Moment">Which of the pictures that follow each other.</param>
/// <param name="Unit">Pixels per unit of a plate.</param>
internal readonly record struct ShotsLook(int Moment, float Unit) : ILook
{
    public const int Moments = 6;

    private static readonly SKColor _tracer = new(0xFF, 0xE7, 0xA8, 220);

    public Stamp Paint()
    {
        var (unit, chance) = (Unit, new RandomSource(Moment));
        return Stamp.Paint(new SKRect(-24 * unit, -38 * unit, 24 * unit, 6 * unit), canvas =>
        {
            for (var i = 0; i < 6; i++)
                Puff.Ember.Put(canvas, Somewhere(13, 4, 28), chance.Range(2.5f, 7.5f) * unit);
            using var tracer = Paints.Line(_tracer, 1.4f * unit);
            for (var i = 0; i < 4; i++)
            {
                var start = Somewhere(11, 9, 27);
                canvas.DrawLine(start, start + new SKPoint(7 * unit, -0.6f * unit), tracer);
            }
        });

        SKPoint Somewhere(float aside, float lowest, float highest) =>
            new(chance.Range(-aside, aside) * unit, -chance.Range(lowest, highest) * unit);
    }
}
