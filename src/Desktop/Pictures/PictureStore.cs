using System.Collections.Concurrent;
using System.IO.Compression;
using Avalonia.Media.Imaging;
using Kestrava.Engine;
using Kestrava.Game.Core;
using SkiaSharp;

namespace Kestrava.Desktop.Pictures;

/// <summary>The pixels behind the game's sprites: read when first shown, then kept. May be asked from any thread.</summary>
public static class PictureStore
{
    private static readonly ConcurrentDictionary<string, Bitmap?> Bitmaps = new();
    private static readonly ConcurrentDictionary<string, SKImage?> Images = new();
    private static readonly Lazy<ZipArchive?> Archive = new(Open);

    /// <summary>The picture for a control, or null when there is none.</summary>
    public static Bitmap? Bitmap(Sprite sprite) =>
        Bitmaps.GetOrAdd(sprite.ToString(), name => Read(name) is { } pixels ? new Bitmap(new MemoryStream(pixels)) : null);

    /// <summary>The picture for a painter, or null when there is none.</summary>
    public static SKImage? Image(Sprite sprite) =>
        Images.GetOrAdd(sprite.ToString(), name => Read(name) is { } pixels ? SKImage.FromEncodedData(pixels) : null);

    private static byte[]? Read(string name)
    {
        if (Archive.Value is not { } archive)
            return null;
        // An archive has one read position for all its entries.
        lock (archive)
        {
            if (archive.GetEntry($"{name}.png") is not { } entry)
                return null;
            using var stream = entry.Open();
            var pixels = new byte[entry.Length];
            stream.ReadExactly(pixels);
            return pixels;
        }
    }

    private static ZipArchive? Open()
    {
        try
        {
            return ZipFile.OpenRead(Path.Combine(AppContext.BaseDirectory, "art", "pictures.zip"));
        }
        catch (Exception exception) when (exception is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            Log.Error($"The game's pictures cannot be read: {exception.Message}");
            return null;
        }
    }
}
