using Kestrava.Desktop.Map;
using SkiaSharp;

namespace Kestrava.Desktop.Tactical;

/// <summary>Paints what burns and what drives: smoke over wrecks, muzzle flashes, dust behind wheels. Smoke leans to the right everywhere.</summary>
internal static class SmokePainter
{
    private const int ColumnPuffs = 28;

    /// <summary>How long a muzzle flash and its smoke are seen.</summary>
    public const float SecondsOfFlash = 0.7f;

    private const float SecondsOfLight = 0.14f;

    // A burst is as long as its bullets fly.
    private const float SecondsOfBurst = 0.55f;
    private const float SecondsPerBullet = 0.11f;

    /// <param name="brush">Takes the drawing.</param>
    /// <param name="stage">The land around.</param>
    /// <param name="place">What burns.</param>
    /// <param name="strength">From 1 to 0, when the fire is out.</param>
    /// <param name="time">Moves flames and smoke.</param>
    public static void PaintFire(Brush brush, Stage stage, SKPoint place, float strength, double time)
    {
        const float Size = 1.45f;
        brush.Puff(EffectPictures.Glow, place - new SKPoint(0, 6 * Size), 24 * Size, 0.4f * strength, shines: true, flatness: 0.7f);
        for (var i = 0; i < 4; i++)
        {
            var flame = EffectPictures.Fire[(i + (int)(time * 9)) % EffectPictures.Kinds];
            brush.Puff(flame, place + new SKPoint((i - 1.5f) * 3.2f * Size, -(4 + i % 2 * 4) * Size), (3.4f + i % 3 * 0.8f) * Size, 0.95f * strength);
        }
        PaintColumn(brush, EffectPictures.Of(stage.Landscape).Smoke, place - new SKPoint(0, 8 * Size), Size, 0.85f * strength, time);
    }

    /// <summary>Fire, smoke and dust before a gun that has just fired.</summary>
    public static void PaintMuzzle(Brush brush, Stage stage, UnitSight unit)
    {
        var (seconds, direction, size) = (unit.SinceShot!.Value, unit.FacesLeft ? -1 : 1, ShotPainter.FlashOf(unit.Weapon));
        var muzzle = stage.Terrain.Stand(unit.Place) + ShotPainter.MuzzleOf(unit.Weapon, direction);
        var (pictures, age) = (EffectPictures.Of(stage.Landscape), seconds / SecondsOfFlash);
        for (var i = 0; i < 5; i++)
        {
            var radius = (6 + i % 3 * 1.5f) * (1 + age) * size;
            brush.Puff(pictures.Dust[i % EffectPictures.Kinds], Near((i * 9 - 26) * direction, 9 - 3 * age), radius, 0.6f * (1 - age), flatness: 0.55f);
        }
        for (var i = 0; i < 8; i++)
        {
            var place = Near((2 + i * 4.2f) * direction * (1 + 0.3f * age) + 6 * age, (i % 2 == 0 ? -0.9f : 0.9f) * i - 6 * age);
            brush.Puff(pictures.Steam[i % EffectPictures.Kinds], place, (4 + i * 0.9f) * (1 + 0.8f * age) * size, (0.7f - i * 0.06f) * (1 - age));
        }
        var isBurst = ShotPainter.IsBurst(unit.Weapon) && seconds < SecondsOfBurst;
        var light = 1 - (isBurst ? seconds % SecondsPerBullet : seconds) / SecondsOfLight;
        if (light <= 0)
            return;
        brush.Puff(EffectPictures.Glow, Near(8 * direction, 0), 44 * size, 0.9f * light, shines: true, flatness: 0.8f);
        var reach = 31 * size;
        brush.Turned(muzzle, direction < 0 ? 180 : 0, canvas => canvas.DrawImage(EffectPictures.Muzzle, new SKRect(-reach, -reach, reach, reach), Paints.Smooth));
        brush.Puff(EffectPictures.Spark, muzzle, 6 * size, light, shines: true);

        SKPoint Near(float x, float y) => muzzle + new SKPoint(x * size, y * size);
    }

    /// <summary>Dust behind something that drives.</summary>
    public static void PaintDust(Brush brush, Stage stage, SKPoint place, int direction, double time)
    {
        var dust = EffectPictures.Of(stage.Landscape).Dust;
        for (var i = 0; i < 9; i++)
        {
            var age = (float)((i / 9f + time * 1.6) % 1);
            var puff = place + new SKPoint(-direction * (14 + 34 * age), 9 - i % 3 * 7 - 5 * age);
            brush.Puff(dust[i % EffectPictures.Kinds], puff, 4 + 8 * age, 0.6f * (1 - age), flatness: 0.7f);
        }
    }

    /// <summary>A column that the wind bends aside.</summary>
    private static void PaintColumn(Brush brush, IReadOnlyList<SKImage> clouds, SKPoint foot, float size, float strength, double time)
    {
        // Each puff rises to the place of the next one, then the round begins again.
        var rise = (float)(time * 5 % EffectPictures.Kinds);
        for (var i = ColumnPuffs - 1; i >= -EffectPictures.Kinds; i--)
        {
            var age = (i + rise) / ColumnPuffs;
            if (age is < 0 or > 1)
                continue;
            var sway = MathF.Sin((i + rise) * 0.55f) * 5 * age;
            var place = foot + new SKPoint((age * age * 58 + sway) * size, -MathF.Pow(age, 0.8f) * 74 * size);
            var cloud = clouds[(i + EffectPictures.Kinds) % EffectPictures.Kinds];
            brush.Puff(cloud, place, (4 + 15 * age) * size, strength * MathF.Pow(1 - age, 0.8f) * Math.Min(1, age * 14 + 0.3f));
        }
    }
}
