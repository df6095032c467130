/*
 * Supplies the images from which the painters of hits, shots and smoke build their effects.
 * Flames, glow, spark, wisp and muzzle flash are static and loaded once for all lands. The rest
 * belongs to a set per landscape: Of makes it at the first request, the constructor sends each
 * picture through Tint, and _all keeps it. Callers share these images and must not dispose them.
 */
using System.Collections.Concurrent;
using Kestrava.Desktop.Map;
using Kestrava.Desktop.Pictures;
using Kestrava.Game.Core;
using SkiaSharp;

namespace Kestrava.Desktop.Tactical;

/// <summary>The few pictures of which all smoke, dust and fire is made. Clouds take on the tones of the land.</summary>
internal sealed class EffectPictures
{
    /// <summary>There are so many different ones of each cloud and flame.</summary>
    public const int Kinds = 4;

    private static readonly ConcurrentDictionary<Landscape, EffectPictures> _all = new();

    private EffectPictures(Landscape land)
    {
        Smoke = Clouds(new SKColor(0xFF211F22), new SKColor(0xFF6E6A68), 0.86f);
        Steam = Clouds(new SKColor(0xFF8F979B), new SKColor(0xFFF4F1E8), 0.6f);
        Dust = Clouds(land.Dust.Mix(land.Shade, 0.4f), land.Dust.Mix(land.Sun, 0.55f), 0.78f);
        Crater = Tint("crater", new SKColor(0xFF1A1616), land.Dust.Mix(land.Shade, 0.4f), 1);
        var rut = land.Dust.Mix(land.Shade, 0.72f).Mix(SKColors.Black, 0.25f);
        // With the same tone at both ends Range gives 0, so the picture's own colours drop out and
        // only its alpha shapes the tracks.
        Tracks = Tint("tracks", rut, rut, 1);
    }

    public static IReadOnlyList<SKImage> Fire { get; } = [.. Enumerable.Range(0, Kinds).Select(kind => Load($"flame{kind}"))];

    public static SKImage Glow { get; } = Load("glow");

    public static SKImage Spark { get; } = Load("spark");

    public static SKImage Wisp { get; } = Load("wisp");

    public static SKImage Muzzle { get; } = Load("muzzle");

    public IReadOnlyList<SKImage> Smoke { get; }

    public IReadOnlyList<SKImage> Steam { get; }

    public IReadOnlyList<SKImage> Dust { get; }

    public SKImage Crater { get; }

    public SKImage Tracks { get; }

    /// <summary>
    /// When two threads ask at once the constructor may run twice, but one set is kept and handed
    /// to both.
    /// </summary>
    public static EffectPictures Of(Landscape landscape) => _all.GetOrAdd(landscape, land => new EffectPictures(land));

    private static SKImage[] Clouds(SKColor dark, SKColor light, float opacity) =>
        [.. Enumerable.Range(0, Kinds).Select(kind => Tint($"cloud{kind}", dark, light, opacity))];

    /// <summary>Black becomes the dark tone, white the light one.</summary>
    private static SKImage Tint(string name, SKColor dark, SKColor light, float opacity)
    {
        var picture = Load(name);
        using var surface = SKSurface.Create(new SKImageInfo(picture.Width, picture.Height));
        // Each row scales a channel and then shifts it. For a dark red of 33 and a light one of
        // 110, black gives 33 / 255 and white (77 + 33) / 255, which is 110 / 255. The last row
        // multiplies alpha, so clear parts stay clear.
        using var tones = SKColorFilter.CreateColorMatrix(
        [
            Range(dark.Red, light.Red), 0, 0, 0, dark.Red / 255f,
            0, Range(dark.Green, light.Green), 0, 0, dark.Green / 255f,
            0, 0, Range(dark.Blue, light.Blue), 0, dark.Blue / 255f,
            0, 0, 0, opacity, 0,
        ]);
        using var paint = new SKPaint { ColorFilter = tones };
        surface.Canvas.DrawImage(picture, 0, 0, paint);
        return surface.Snapshot();

        static float Range(byte from, byte to) => (to - from) / 255f;
    }

    // A battle without its smoke is still a battle.
    private static SKImage Load(string name) => PictureStore.Image(new Sprite(SpriteCategory.UI, $"effect_{name}")) ?? SKImage.Create(new SKImageInfo(1, 1));
}
