/*
 * Draws the blasts in the order of the map's list, handing nuclear ones to NuclearPainter and
 * layering puffs for the rest in PaintBomb, with the blast's share setting their size and
 * strength.
 */
using SkiaSharp;

namespace Kestrava.Desktop.Map;

/// <summary>Draws explosions. Those of bombs flash, burn for a moment and leave some smoke.</summary>
internal static class BlastPainter
{
    public static void Paint(SKCanvas canvas, MapMoment moment)
    {
        foreach (var blast in moment.Map.Blasts)
        {
            var place = moment.Locate(blast.Place);
            if (blast.IsNuclear)
                NuclearPainter.Paint(canvas, moment, blast, place);
            else
                PaintBomb(canvas, place, blast.Share, moment.PixelScale);
        }
    }

    private static void PaintBomb(SKCanvas canvas, SKPoint place, float share, float pixel)
    {
        // Falls slowly at first, then fast: 0.75 at a share of 0.5, about 0.19 at 0.9 and 0 at 1,
        // while the puffs keep growing.
        var fading = 1 - share * share;
        Puff.Glow.Put(canvas, place, (24 + 30 * share) * pixel, fading);
        // Smoke goes between glow and embers, so the embers stay visible on top of it.
        if (share > 0.15f)
            Puff.Rise(canvas, place - new SKPoint(0, 6 * pixel), (0.6f + 0.7f * share) * pixel);
        Puff.Ember.Put(canvas, place, (8 + 14 * share) * pixel, fading);
        Puff.Ember.Put(canvas, place + new SKPoint(3 * pixel, -4 * pixel), (5 + 9 * share) * pixel, fading);
    }
}
