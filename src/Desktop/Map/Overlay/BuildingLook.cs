using Kestrava.Desktop.Pictures;
using Kestrava.Game.Core;
using SkiaSharp;

namespace Kestrava.Desktop.Map;

/// <summary>A building that stands on the ground at the point at which it is put.</summary>
/// <param name="Picture">The building's picture.</param>
/// <param name="Height">The height of that picture in pixels.</param>
internal readonly record struct BuildingLook(Sprite Picture, int Height) : ILook
{
    // Where the ground lies in the pictures of all buildings.
    private const float GroundLine = 0.755f;

    private static readonly SKColor _shade = new(0x08, 0x10, 0x16, 80);

    public Stamp Paint()
    {
        var (sprite, height) = (Picture, (float)Height);
        return Stamp.Paint(new SKRect(-height, -height, height, height / 2), canvas =>
        {
            if (PictureStore.Image(sprite) is not { } picture)
                return;
            using (var shade = Paints.Fill(_shade))
                canvas.DrawOval(height * 0.06f, 0, height * 0.46f, height * 0.09f, shade);
            using var rim = Paints.Rim();
            using var paint = new SKPaint { ImageFilter = rim };
            var width = height * picture.Width / picture.Height;
            canvas.DrawImage(picture, SKRect.Create(-width / 2, -height * GroundLine, width, height), Paints.Shrunk, paint);
        });
    }
}
