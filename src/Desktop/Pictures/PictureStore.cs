using System.Collections.Concurrent;
using Avalonia;
using Avalonia.Media.Imaging;
using Kestrava.Engine;
using Kestrava.Game.Core;
using SkiaSharp;

namespace Kestrava.Desktop.Pictures;

/// <summary>The pixels behind the game's sprites: read when first shown, then kept. May be asked from any thread.</summary>
public static class PictureStore
{
    // So few pixels that only the colours are left, which run into each other when they are drawn large.
    private static readonly PixelSize _colours = new(8, 6);

    private static readonly ConcurrentDictionary<string, Bitmap?> _bitmaps = new();
    private static readonly ConcurrentDictionary<string, SKImage?> _images = new();
    private static readonly ArtArchive _archive = new("pictures.zip");

    /// <summary>The picture for a control, or null when there is none.</summary>
    public static Bitmap? Bitmap(Sprite sprite, PictureDetail detail = PictureDetail.Usual) => detail switch
    {
        // A large picture is as big as a hundred usual ones and seldom seen again: it is not kept.
        PictureDetail.Large when ReadLarge(sprite) is { } pixels => new Bitmap(new MemoryStream(pixels)),
        PictureDetail.Colours => Bitmap(sprite)?.CreateScaledBitmap(_colours),
        _ => _bitmaps.GetOrAdd(NameOf(sprite), _ => Read(sprite) is { } pixels ? new Bitmap(new MemoryStream(pixels)) : null),
    };

    /// <summary>The picture for a painter, or null when there is none.</summary>
    public static SKImage? Image(Sprite sprite) =>
        _images.GetOrAdd(NameOf(sprite), _ => Read(sprite) is { } pixels ? SKImage.FromEncodedData(pixels) : null);

    /// <summary>All that there is of a picture, for a painter, who lets it go again; or null when there is none.</summary>
    public static SKImage? LargeImage(Sprite sprite) => (ReadLarge(sprite) ?? Read(sprite)) is { } pixels ? SKImage.FromEncodedData(pixels) : null;

    // A file that the player brings in can be replaced by another of the same name.
    private static string NameOf(Sprite sprite) => sprite.File is null ? sprite.ToString() : $"{sprite.File} {sprite.FileTime}";

    private static byte[]? ReadLarge(Sprite sprite) =>
        sprite.File is null ? _archive.Read($"{sprite.Category}/large/{sprite.Key}.png") : null;

    private static byte[]? Read(Sprite sprite)
    {
        if (sprite.File is { } file)
            return PictureFile.Read(file);
        var content = _archive.Read($"{sprite}.png");
        if (content is null)
            Log.Error($"There is no picture {sprite}.");
        return content;
    }
}
