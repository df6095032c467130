using System.Collections.Concurrent;
using Avalonia.Media.Imaging;
using Kestrava.Engine;
using Kestrava.Game.Core;
using SkiaSharp;

namespace Kestrava.Desktop.Pictures;

/// <summary>The pixels behind the game's sprites: read when first shown, then kept. May be asked from any thread.</summary>
public static class PictureStore
{
    private static readonly ConcurrentDictionary<string, Bitmap?> _bitmaps = new();
    private static readonly ConcurrentDictionary<string, SKImage?> _images = new();
    private static readonly ArtArchive _archive = new("pictures.zip");

    /// <summary>The picture for a control, or null when there is none.</summary>
    public static Bitmap? Bitmap(Sprite sprite) =>
        _bitmaps.GetOrAdd(NameOf(sprite), _ => Read(sprite) is { } pixels ? new Bitmap(new MemoryStream(pixels)) : null);

    /// <summary>The picture for a painter, or null when there is none.</summary>
    public static SKImage? Image(Sprite sprite) =>
        _images.GetOrAdd(NameOf(sprite), _ => Read(sprite) is { } pixels ? SKImage.FromEncodedData(pixels) : null);

    // A file that the player brings in can be replaced by another of the same name.
    private static string NameOf(Sprite sprite) => sprite.File is null ? sprite.ToString() : $"{sprite.File} {sprite.FileTime}";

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
