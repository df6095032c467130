using System.Collections.Concurrent;
using Kestrava.Desktop.Pictures;
using Kestrava.Game.Core;
using SkiaSharp;

namespace Kestrava.Desktop.Map;

/// <summary>Sprites in the sizes in which the map shows them, each scaled once. Scaling with every frame would cost far more.</summary>
internal sealed class IconStore
{
    private readonly ConcurrentDictionary<(Sprite Sprite, int Height), SKImage?> _icons = new();

    public SKImage? Get(Sprite sprite, float height) => _icons.GetOrAdd((sprite, (int)MathF.Round(height)), key => Scale(key.Sprite, key.Height));

    private static SKImage? Scale(Sprite sprite, int height)
    {
        if (PictureStore.Image(sprite) is not { } picture)
            return null;
        var width = Math.Max(1, picture.Width * height / picture.Height);
        using var surface = SKSurface.Create(new SKImageInfo(width, height));
        surface.Canvas.DrawImage(picture, SKRect.Create(width, height), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        return surface.Snapshot();
    }
}
