using Kestrava.Desktop.Map;
using Kestrava.Desktop.Pictures;
using Kestrava.Game.Core;
using SkiaSharp;

namespace Kestrava.Desktop.Tactical;

/// <summary>A large picture of the game, made to cover a place. What does not fit is cut off on both sides alike.</summary>
/// <param name="Shows">Which one.</param>
/// <param name="Size">The place in pixels.</param>
internal sealed record CoverLook(Sprite Shows, SKSizeI Size) : IPaintedLook
{
    public void Paint(SKCanvas canvas)
    {
        using var picture = PictureStore.LargeImage(Shows);
        if (picture is null)
            return;
        var scale = Math.Max((float)Size.Width / picture.Width, (float)Size.Height / picture.Height);
        var part = SKRect.Create(Size.Width / scale, Size.Height / scale);
        part.Offset((picture.Width - part.Width) / 2, (picture.Height - part.Height) / 2);
        canvas.DrawImage(picture, part, SKRect.Create(Size), Paints.Shrunk);
    }
}
