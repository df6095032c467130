using Kestrava.Game.Map;
using SkiaSharp;

namespace Kestrava.Desktop.Map;

/// <summary>Draws explosions: a bomb's flash and smoke, or the fireball, pressure wave and cloud of a nuclear one.</summary>
internal static class BlastPainter
{
    private static readonly SKColor _wave = new(0xFF, 0xF2, 0xB8);
    private static readonly SKColor _flash = new(0xFF, 0xF8, 0xE4);

    public static void Paint(SKCanvas canvas, MapMoment moment)
    {
        foreach (var blast in moment.Map.Blasts)
        {
            var place = moment.Locate(blast.Place);
            if (blast.IsNuclear)
                PaintNuclear(canvas, moment, blast, place);
            else
                PaintBomb(canvas, place, blast.Share, moment.PixelScale);
        }
    }

    private static void PaintBomb(SKCanvas canvas, SKPoint place, float share, float pixel)
    {
        var fading = 1 - share * share;
        Puff.Glow.Put(canvas, place, (24 + 30 * share) * pixel, fading);
        if (share > 0.15f)
            Puff.Rise(canvas, place - new SKPoint(0, 6 * pixel), (0.6f + 0.7f * share) * pixel);
        Puff.Ember.Put(canvas, place, (8 + 14 * share) * pixel, fading);
        Puff.Ember.Put(canvas, place + new SKPoint(3 * pixel, -4 * pixel), (5 + 9 * share) * pixel, fading);
    }

    private static void PaintNuclear(SKCanvas canvas, MapMoment moment, MapBlast blast, SKPoint place)
    {
        var (share, pixel) = (blast.Share, moment.PixelScale);
        using var ground = CirclePainter.Outline(moment, blast.Place, blast.KmRadius);
        var reach = ground.Bounds.Width / 2;
        // The wave leaves the middle first and slows down at the edge.
        var wave = 1 - (1 - share) * (1 - share);
        using (var scorched = Paints.Fill(new SKColor(0x20, 0x12, 0x0A).Fade(0.5f * wave * (1 - share))))
            canvas.DrawPath(ground, scorched);
        using (var front = Paints.Line(_wave.Fade(1 - share), (2 + 10 * (1 - share)) * pixel))
            canvas.DrawCircle(place, reach * wave, front);
        using (var flash = Paints.Fill(_flash.Fade(0.9f - share * 3)))
            canvas.DrawCircle(place, reach * (0.4f + wave), flash);

        // The cloud keeps a size that can be seen from any distance.
        var size = Math.Max(reach * 0.5f, 34 * pixel);
        var (top, fading) = (place - new SKPoint(0, size * (0.3f + 1.5f * wave)), Math.Min(1, (1 - share) * 3));
        Puff.Glow.Put(canvas, place, size * (1.2f + wave), fading);
        for (var i = 0; i < 6; i++)
            Puff.Smoke.Put(canvas, new SKPoint(place.X, place.Y + (top.Y - place.Y) * i / 6), size * 0.34f, fading);
        for (var i = -3; i <= 3; i++)
        {
            var puff = top + new SKPoint(i * size * 0.24f * wave, MathF.Abs(i) * size * 0.06f);
            Puff.Smoke.Put(canvas, puff, size * (0.55f - MathF.Abs(i) * 0.05f), fading);
            Puff.Ember.Put(canvas, puff - new SKPoint(0, size * 0.06f), size * 0.4f * (1 - share * 0.6f), fading * (1 - share * 0.7f));
        }
    }
}
