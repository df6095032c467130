/*
 * Draws a single hit at one moment of its life, told by hit.Age. Paint finds the spot, then either
 * leaves bullets to PaintSparks or lays a glow and a blast picture from stage.Stamps on it. No
 * state is kept here between calls: place, size and look are worked out again from the hit each
 * time.
 */
using Kestrava.Desktop.Map;
using Kestrava.Game.Core;
using SkiaSharp;

namespace Kestrava.Desktop.Tactical;

/// <summary>Paints explosions, larger ones for heavier shells, and sparks for bullets.</summary>
internal static class HitPainter
{
    private const float SizeInAir = 0.7f;

    public static void Paint(Brush brush, Stage stage, HitSight hit)
    {
        var place = stage.Terrain.Stand(hit.Place) + new SKPoint((Noise.Chance(hit.Number, 1, 1) - 0.5f) * 24, (Noise.Chance(hit.Number, 2, 1) - 0.5f) * 12 + 4);
        if (hit.IsInAir)
            place.Y -= UnitPainter.FlightHeight;
        if (hit.Type == ProjectileType.InfantryBullet)
        {
            PaintSparks(brush, stage, place, hit);
            return;
        }
        var size = hit.IsInAir ? SizeInAir : SizeOf(hit.Type);
        // The glow is gone at an age of 1 / 1.3, about 0.77, before the last blast pictures.
        brush.Puff(EffectPictures.Glow, place - new SKPoint(0, 8 * size), 74 * size, 0.95f * (1 - hit.Age * 1.3f), shines: true, flatness: 0.72f);
        // An age of 1 would give Moments, one past the last picture, so it is held at Moments - 1.
        var moment = Math.Min(BlastLook.Moments - 1, (int)(hit.Age * BlastLook.Moments));
        // The key holds the stage's scale but not the size, so hits of different sizes share
        // pictures; the canvas is scaled by size instead.
        var blast = stage.Stamps.Get(new BlastLook(hit.Number % BlastLook.Kinds, moment, stage.Landscape, stage.Scale));
        var pixel = brush.ToPixel(place);
        brush.Canvas.Save();
        brush.Canvas.Translate(pixel.X, pixel.Y);
        brush.Canvas.Scale(size);
        brush.Canvas.DrawImage(blast.Picture, blast.Corner.X, blast.Corner.Y, Paints.Smooth);
        brush.Canvas.Restore();
    }

    /// <summary>The mark that a hit leaves on the ground; 0 for none.</summary>
    public static float CraterOf(ProjectileType type) => type == ProjectileType.InfantryBullet ? 0 : 0.7f * SizeOf(type);

    /// <summary>
    /// Bullets do not get here, as Paint and CraterOf both sort them out first.
    /// </summary>
    private static float SizeOf(ProjectileType type) => type switch
    {
        ProjectileType.IFVProjectile => 0.8f,
        ProjectileType.TankProjectile => 1.2f,
        ProjectileType.ArtaProjectile or ProjectileType.MLRSProjectile or ProjectileType.DroneBomb => 1.4f,
        ProjectileType.AtomicMissile => 2.2f,
        _ => 1.6f,
    };

    private static void PaintSparks(Brush brush, Stage stage, SKPoint place, HitSight hit)
    {
        var dust = EffectPictures.Of(stage.Landscape).Dust;
        for (var i = 0; i < 9; i++)
        {
            // One bullet strikes after the other.
            var age = hit.Age * 2 - i * 0.11f;
            // The last spark, i = 8, lives from hit.Age 0.44 to 0.94, so all nine end within the
            // hit's time.
            if (age is < 0 or > 1)
                continue;
            var spot = place + new SKPoint((Noise.Chance(i, hit.Number, 3) - 0.5f) * 46, (Noise.Chance(i, hit.Number, 4) - 0.5f) * 20);
            brush.Puff(dust[i % EffectPictures.Kinds], spot - new SKPoint(0, 12 * age), 4 + 9 * age, 0.9f * (1 - age));
            brush.Puff(EffectPictures.Glow, spot, 16, 0.7f - age * 3, shines: true);
            brush.Puff(EffectPictures.Spark, spot, 6, 1 - age * 3, shines: true);
        }
    }
}
