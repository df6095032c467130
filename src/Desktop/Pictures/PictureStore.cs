using System.Collections.Concurrent;
using Avalonia.Media.Imaging;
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
        _bitmaps.GetOrAdd(sprite.ToString(), name => Read(name) is { } pixels ? new Bitmap(new MemoryStream(pixels)) : null);

    /// <summary>The picture for a painter, or null when there is none.</summary>
    public static SKImage? Image(Sprite sprite) =>
        _images.GetOrAdd(sprite.ToString(), name => Read(name) is { } pixels ? SKImage.FromEncodedData(pixels) : null);

    private static byte[]? Read(string name) => _archive.Read($"{name}.png");
}
