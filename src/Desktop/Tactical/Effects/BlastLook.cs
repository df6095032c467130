/*
 * Paints one moment of an explosion into a stamp, from back to front: dust, tongues of earth,
 * fire, then splinters. Nothing moves between pictures by itself: each is worked out afresh from
 * Moment, which gives Age, and Age drives size, opacity and flight. Kind and the number of each
 * piece choose its chances, so those stay the same from one moment to the next.
 */
using Kestrava.Desktop.Map;
using SkiaSharp;

namespace Kestrava.Desktop.Tactical;

/// <summary>One of the pictures that make an explosion. The ground below it is the point at which it is put.</summary>
/// <param name="Kind">There are two, so that neighbours differ.</param>
/// <param name="Moment">The number of the picture.</param>
/// <param name="Landscape">What is thrown up.</param>
/// <param name="Scale">Pixels per unit of the board.</param>
internal sealed record BlastLook(int Kind, int Moment, Landscape Landscape, float Scale) : ILook
{
    public const int Kinds = 2;
    public const int Moments = 14;

    private const int Tongues = 5;
    private const int Splinters = 18;

    private static readonly SKColor _glowing = new(0xFF, 0xC8, 0x70, 230);
    private static readonly SKColor _earth = new(0x2E, 0x26, 0x22, 235);

    /// <summary>
    /// The middle of the moment, so neither 0 nor 1 is reached: from 0.036 for Moment 0 to 0.964
    /// for Moment 13.
    /// </summary>
    private float Age => (Moment + 0.5f) / Moments;

    private float Growth => 0.62f + Age * 1.05f;

    /// <summary>Smoke and dust thin out at the end.</summary>
    private float Density => Math.Clamp(1.6f - Age * 1.6f, 0, 1);

    /// <summary>
    /// The origin is the point on the ground; y grows downwards, so three quarters of the height
    /// lie above it.
    /// </summary>
    public Stamp Paint() => Stamp.Paint(new SKRect(-75 * Scale, -90 * Scale, 75 * Scale, 30 * Scale), canvas =>
    {
        using var brush = new Brush(canvas, SKPoint.Empty, Scale);
        var pictures = EffectPictures.Of(Landscape);
        PaintDust(brush, pictures);
        PaintTongues(brush, pictures);
        PaintFire(brush);
        PaintSplinters(brush);
    });

    /// <summary>
    /// Each use needs a purpose of its own, or two traits of a piece would vary together.
    /// </summary>
    private float Chance(int number, int purpose) => Noise.Chance(number, Kind + 4, purpose);

    /// <summary>A ring that rolls over the ground.</summary>
    private void PaintDust(Brush brush, EffectPictures pictures)
    {
        for (var i = 0; i < 10; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 10 + Kind);
            var place = new SKPoint(cos * 25 * Growth, 3 + sin * 7 * Growth);
            brush.Puff(pictures.Dust[i % EffectPictures.Kinds], place, (9 + 4 * Chance(i, 1)) * Growth, 0.7f * Density, flatness: 0.75f);
        }
    }

    /// <summary>Earth is thrown up in tongues, thin at the top.</summary>
    private void PaintTongues(Brush brush, EffectPictures pictures)
    {
        for (var tongue = 0; tongue < Tongues; tongue++)
        {
            // The whole-number division gives -2 to 2, so the middle tongue stands nearly upright;
            // an even count would lean to one side.
            var lean = (tongue - Tongues / 2) * 0.34f + (Chance(tongue, 2) - 0.5f) * 0.2f;
            var height = (34 + 20 * Chance(tongue, 3)) * (1 - MathF.Abs(lean) * 0.4f) * Growth;
            var clouds = tongue % 2 == 0 ? pictures.Smoke : pictures.Dust;
            // From the tip down, so that the wide puffs at the foot cover the narrow ones.
            for (var i = 8; i >= 0; i--)
            {
                var share = i / 8f;
                var place = new SKPoint(MathF.Sin(lean) * height * share, -MathF.Cos(lean) * height * share);
                brush.Puff(clouds[i % EffectPictures.Kinds], place, (9.5f - 6.5f * share) * (0.7f + 0.8f * Age), (0.85f - 0.45f * share) * Density);
            }
        }
    }

    private void PaintFire(Brush brush)
    {
        // Full until Age 0.26 and nothing from 0.85, so Moments 12 and 13 have no fire while smoke
        // still lingers.
        var heat = Math.Clamp(1.45f - Age * 1.7f, 0, 1);
        for (var i = 0; i < 5; i++)
        {
            var place = new SKPoint((Chance(i, 4) - 0.5f) * 17, -3 - 13 * Chance(i, 5));
            brush.Puff(EffectPictures.Fire[i % EffectPictures.Kinds], place, (9 + 6 * Chance(i, 6)) * (0.8f + 0.5f * Age), 0.95f * heat);
        }
        brush.Puff(EffectPictures.Glow, new SKPoint(0, -7), 19, 0.9f * heat, shines: true);
    }

    private void PaintSplinters(Brush brush)
    {
        // Moment 11 has Age 0.82, so the last three pictures have none.
        if (Age > 0.8f)
            return;
        for (var i = 0; i < Splinters; i++)
        {
            var (sin, cos) = MathF.SinCos(-MathF.PI * (0.06f + 0.88f * Chance(i, 7)));
            var away = (24 + 30 * Chance(i, 8)) * (0.35f + 1.6f * Age);
            // Age squared pulls the splinters down again, by 15 units at Age 0.75.
            var place = new SKPoint(cos * away, -5 + sin * 0.95f * away + Age * Age * 26);
            if (i % 3 == 0)
                brush.Line(place - new SKPoint(cos * 7, sin * 7), place, _glowing, 1.1f);
            else
                brush.Oval(place, 0.6f + 0.9f * Chance(i, 9), 0.6f + 0.9f * Chance(i, 9), _earth);
        }
    }
}
