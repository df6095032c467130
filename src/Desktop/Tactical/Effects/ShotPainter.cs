/*
 * Draws a shot somewhere on its way, as told by shot.Progress. Paint works out both ends of the
 * flight on the terrain and picks a painter by projectile type. Tracers, shells and rockets follow
 * an Arc, whose At turns a share of the way into a point, while bombs have their own curve of
 * fall. Salvos are made by giving each bullet, rocket or bomb a delayed share of the same
 * progress. Nothing is remembered between calls, so even a rocket's trail is laid out anew each
 * time.
 */
using Kestrava.Desktop.Map;
using Kestrava.Game.Core;
using SkiaSharp;

namespace Kestrava.Desktop.Tactical;

/// <summary>Paints what flies: tracers, shells, rockets with their trails, falling bombs.</summary>
internal static class ShotPainter
{
    private const int Rockets = 3;
    private const int Bombs = 3;
    private const float LengthPerWisp = 8;

    private static readonly SKColor _tail = new(0x50, 0x20, 0x08, 60);
    private static readonly SKColor _bomb = new(0xFF2A333A);

    public static void Paint(Brush brush, Stage stage, ShotSight shot)
    {
        var direction = shot.FliesLeft ? -1 : 1;
        var from = stage.Terrain.Stand(shot.From) + MuzzleOf(shot.Type, direction);
        // The flight ends 10 units short of the target's middle, on the side the shot comes from.
        // Y grows downwards, so a plane's height is taken away.
        var to = stage.Terrain.Stand(shot.To) + new SKPoint(-10 * direction, shot.IsAtPlane ? -UnitPainter.FlightHeight : -2);
        switch (shot.Type)
        {
            case ProjectileType.InfantryBullet:
                PaintTracers(brush, from, to, shot.Progress, 7, 1.3f);
                break;
            case ProjectileType.IFVProjectile:
                PaintTracers(brush, from, to, shot.Progress, 4, 1.6f);
                break;
            case ProjectileType.TankProjectile:
                PaintShell(brush, new Arc(from, to, 6), shot.Progress);
                break;
            case ProjectileType.ArtaProjectile:
                PaintShell(brush, new Arc(from, to, 70), shot.Progress);
                break;
            case ProjectileType.MLRSProjectile:
                // The rockets land 16 units apart and each flies 12 higher than the one before.
                // The third starts at progress 0.3 / 1.3, about 0.23, and arrives at 1; the first
                // arrives at 0.77, which leaves time for its trail to fade.
                for (var i = 0; i < Rockets; i++)
                    PaintRocket(brush, new Arc(from, to + new SKPoint((i - 1) * 16, (i - 1) * 5), 96 + 12 * i), shot.Progress * 1.3f - i * 0.15f);
                break;
            case ProjectileType.AtomicMissile:
                PaintRocket(brush, new Arc(from, to, 180), shot.Progress);
                break;
            default:
                // Starts from the bare cell and not the muzzle, because PaintBombs adds the flight
                // height itself.
                PaintBombs(brush, stage.Terrain.Stand(shot.From), to, shot.Progress);
                break;
        }
    }

    /// <summary>Where a shot leaves its unit, seen from the middle of the cell.</summary>
    public static SKPoint MuzzleOf(ProjectileType type, int direction) => type switch
    {
        ProjectileType.InfantryBullet => new SKPoint(26 * direction, -2),
        ProjectileType.ArtaProjectile => new SKPoint(32 * direction, -8),
        ProjectileType.MLRSProjectile or ProjectileType.AtomicMissile => new SKPoint(12 * direction, -14),
        _ => new SKPoint(36 * direction, 1),
    };

    /// <summary>The size of the flash and its smoke, compared with that of a tank.</summary>
    public static float FlashOf(ProjectileType type) => type switch
    {
        ProjectileType.InfantryBullet => 0.6f,
        ProjectileType.IFVProjectile => 0.75f,
        ProjectileType.TankProjectile => 1,
        _ => 1.25f,
    };

    /// <summary>Whether it fires many bullets one after the other.</summary>
    public static bool IsBurst(ProjectileType type) => type is ProjectileType.InfantryBullet or ProjectileType.IFVProjectile;

    /// <summary>A burst: short streaks one behind the other.</summary>
    private static void PaintTracers(Brush brush, SKPoint from, SKPoint to, float progress, int count, float width)
    {
        const float Length = 0.09f;
        var arc = new Arc(from, to, 3);
        for (var i = 0; i < count; i++)
        {
            // Bullets are faster than what the game waits for: the burst fills the time.
            var share = progress * 2.2f - i * 0.2f;
            // Of seven bullets the last starts at progress 1.2 / 2.2, about 0.55, and arrives just
            // at 1. With a higher count the last ones would still be in the air when the shot
            // ends.
            if (share is <= 0 or >= 1)
                continue;
            var (tail, head) = (arc.At(Math.Max(0, share - Length)), arc.At(share));
            brush.Line(tail, head, new SKColor(0xFF, 0xC0, 0x70, 130), width * 2);
            brush.Line(tail, head, new SKColor(0xFF, 0xF2, 0xC8), width);
        }
    }

    /// <summary>A bright point with a tail that cools down.</summary>
    private static void PaintShell(Brush brush, Arc arc, float progress)
    {
        const int Pieces = 12;
        const float Tail = 0.3f;
        var head = arc.At(progress);
        // Drawn first and wider than the bright pieces, 4.4 against at most 3.35, so that it shows
        // as a dark rim around them.
        brush.Line(arc.At(Math.Max(0, progress - Tail * 0.7f)), head, _tail, 4.4f);
        for (var i = 0; i < Pieces; i++)
        {
            var heat = (float)i / Pieces;
            // The pieces join end to end, and the last one, i = 11, ends at the head. Shares below
            // 0 are held at the muzzle, so the tail grows out of the gun.
            var (from, to) = (arc.At(Math.Max(0, progress - Tail * (1 - heat))), arc.At(Math.Max(0, progress - Tail * (1 - heat - 1f / Pieces))));
            brush.Line(from, to, new SKColor(0xFF, (byte)(190 + 60 * heat), (byte)(110 + 120 * heat), (byte)(20 + 225 * heat)), 0.6f + 3 * heat);
        }
        brush.Puff(EffectPictures.Glow, head, 20, 0.9f, shines: true);
        brush.Puff(EffectPictures.Spark, head, 4.6f, shines: true);
        brush.Puff(EffectPictures.Spark, head, 3);
    }

    /// <summary>A flame that climbs on a trail of smoke, which spreads and sinks.</summary>
    private static void PaintRocket(Brush brush, Arc arc, float progress)
    {
        // Later rockets of a salvo have a share below 0 until their turn comes.
        if (progress <= 0)
            return;
        // The trail gets denser as it grows: 400 units, half flown, give 25 + 4 wisps. The 4 also
        // keeps the divisions by wisps below from dividing by zero.
        var wisps = (int)(SKPoint.Distance(arc.From, arc.To) * Math.Min(1, progress) / LengthPerWisp) + 4;
        var isFlying = progress < 1;
        // What is left of the trail drifts away after the hit.
        var rest = isFlying ? 1 : Math.Max(0, 1 - (progress - 1) * 4);
        // Comes after isFlying and rest, which need the part beyond 1: at 1.15 the trail still has
        // 0.4 of its strength, at 1.25 none.
        progress = Math.Min(1, progress);
        for (var i = 0; i < wisps; i++)
        {
            // Runs from 1 at the launch to nearly 0 at the head, so old wisps are wider, lower and
            // fainter.
            var age = 1 - (float)i / wisps;
            var place = arc.At(progress * (0.04f + 0.96f * i / wisps)) + new SKPoint(MathF.Sin(i * 1.7f) * age * 2, age * 4);
            brush.Puff(EffectPictures.Wisp, place, 3 + 7 * age, (0.9f * (1 - age) * (1 - age) + 0.16f) * rest);
        }
        if (!isFlying)
            return;
        var (head, nose) = (arc.At(progress), arc.At(progress + 0.02f));
        brush.Puff(EffectPictures.Glow, head, 18, 0.9f, shines: true);
        brush.Puff(EffectPictures.Spark, head, 5);
        var way = nose - head;
        // Keeps the division below from failing when head and nose fall together.
        var length = Math.Max(0.01f, way.Length);
        brush.Line(head, head + new SKPoint(way.X / length * 7, way.Y / length * 7), new SKColor(0xFF3A424A), 2.4f);
    }

    /// <summary>Bombs fall one after the other, faster and faster.</summary>
    private static void PaintBombs(Brush brush, SKPoint from, SKPoint to, float progress)
    {
        for (var i = 0; i < Bombs; i++)
        {
            var fall = Math.Clamp(progress * 1.3f - i * 0.15f, 0, 1);
            if (fall is 0 or 1)
                continue;
            var aside = (i - 1) * 14;
            // The height lost grows with the square of fall: halfway along, a bomb still has three
            // quarters of its flight height.
            var place = new SKPoint(from.X + (to.X - from.X) * fall + aside, from.Y + (to.Y - from.Y) * fall - UnitPainter.FlightHeight * (1 - fall * fall));
            brush.Oval(new SKPoint(place.X, to.Y + 2), 4 * fall, 1.6f * fall, SKColors.Black.WithAlpha(90));
            // The bomb is drawn pointing right, so turning it clockwise from 15 to 80 degrees tips
            // its nose to the ground.
            brush.Turned(place, 15 + 65 * fall, canvas => PaintBomb(canvas, _bomb));
        }
    }

    /// <summary>A bomb that points to the right.</summary>
    public static void PaintBomb(SKCanvas canvas, SKColor colour)
    {
        using var paint = Paints.Fill(colour);
        canvas.DrawOval(0, 0, 5, 2.3f, paint);
        canvas.DrawRect(-7, -0.8f, 4, 1.6f, paint);
        canvas.DrawRect(-7.4f, -2.4f, 2.2f, 4.8f, paint);
        paint.Color = SKColors.White.WithAlpha(120);
        canvas.DrawOval(0.8f, -0.9f, 2.8f, 0.6f, paint);
    }

    /// <summary>A way through the air, higher in its middle.</summary>
    private readonly record struct Arc(SKPoint From, SKPoint To, float Height)
    {
        /// <summary>
        /// The factor 4 * share * (1 - share) is 0 at both ends and 1 in the middle, so Height is
        /// the rise above the straight line there. With a Height of 70, a share of 0.25 lies 52.5
        /// above it.
        /// </summary>
        public SKPoint At(float share) => new(From.X + (To.X - From.X) * share, From.Y + (To.Y - From.Y) * share - Height * 4 * share * (1 - share));
    }
}
