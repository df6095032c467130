using Kestrava.Game.Map;
using SkiaSharp;

namespace Kestrava.Desktop.Map;

/// <summary>Draws a nuclear explosion: a flash, the pressure wave as far as it kills, and a cloud that rises from its fire.</summary>
internal static class NuclearPainter
{
    // Shares of the whole time.
    private const float FlashEnd = 0.14f;
    private const float WaveEnd = 0.4f;
    private const float FadingFrom = 0.7f;

    private const int StemPuffs = 9;
    private const int CapPuffs = 14;

    // From any distance, the cloud is at least this large.
    private const float SmallestCloud = 42;

    private static readonly SKColor _wave = new(0xFF, 0xF2, 0xC8);

    public static void Paint(SKCanvas canvas, MapMoment moment, MapBlast blast, SKPoint place)
    {
        using var ground = CirclePainter.Outline(moment, blast.Place, blast.KmRadius);
        var (share, reach) = (blast.Share, ground.Bounds.Width / 2);
        var size = Math.Max(SmallestCloud * moment.PixelScale, reach * 0.8f);
        var presence = Math.Min(1, (1 - share) / (1 - FadingFrom));
        Puff.Smoke.Put(canvas, place, reach * 1.3f, presence * Math.Min(1, share / WaveEnd));
        PaintWave(canvas, place, reach, share / WaveEnd, moment.PixelScale);
        PaintCloud(canvas, place, size, share, presence);
        var flash = 1 - share / FlashEnd;
        Puff.Flash.Put(canvas, place, size * (5 - 2 * flash), flash, shines: true);
    }

    private static void PaintWave(SKCanvas canvas, SKPoint place, float reach, float share, float pixel)
    {
        if (share >= 1)
            return;
        // It slows down on its way.
        var radius = reach * (1 - (1 - share) * (1 - share));
        using var front = Paints.Line(_wave.Fade(0.3f * (1 - share)), 14 * pixel);
        canvas.DrawCircle(place, radius, front);
        (front.Color, front.StrokeWidth) = (_wave.Fade(1 - share), 2.5f * pixel);
        canvas.DrawCircle(place, radius, front);
    }

    private static void PaintCloud(SKCanvas canvas, SKPoint place, float size, float share, float presence)
    {
        var risen = 1 - MathF.Exp(-share * 7);
        var heat = MathF.Pow(1 - share, 2) * presence;
        var height = size * (0.4f + 1.9f * risen);
        Puff.Glow.Put(canvas, place, size * 2.4f, heat, shines: true);
        for (var i = 0; i < StemPuffs; i++)
        {
            var up = (float)i / StemPuffs;
            var puff = new SKPoint(place.X + MathF.Sin(i * 2.3f) * size * 0.05f, place.Y - height * up);
            Puff.Ash.Put(canvas, puff, size * (0.46f - 0.16f * up), presence);
            Puff.Ember.Put(canvas, puff, size * 0.32f, heat * (1 - 0.5f * up));
        }
        var top = new SKPoint(place.X, place.Y - height);
        for (var i = 0; i < CapPuffs; i++)
        {
            // Around a ring that is seen from aside, the far puffs first.
            var (aside, near) = (MathF.Cos(i * MathF.PI / (CapPuffs - 1)) * (i % 2 == 0 ? 1 : 0.6f), (float)i / CapPuffs);
            var puff = top + new SKPoint(aside * size * 0.95f * risen, (near - 0.5f) * size * 0.4f + aside * aside * size * 0.16f);
            Puff.Ash.Put(canvas, puff, size * 0.5f, presence);
            Puff.Ember.Put(canvas, puff + new SKPoint(0, size * 0.16f), size * 0.4f, heat * 0.5f);
        }
    }
}
