using SkiaSharp;

namespace Kestrava.Desktop.Map;

/// <summary>A cut-out of the drawn plane on a picture of the given size. <paramref name="Scale"/> is pixels per unit of the plane.</summary>
internal readonly record struct MapView(SKPoint Centre, float Scale, float Width, float Height)
{
    public SKMatrix Matrix => SKMatrix.CreateScaleTranslation(
        Scale, Scale, Width / 2 - Centre.X * Scale, Height / 2 - Centre.Y * Scale);

    public SKRect Area => SKRect.Create(
        Centre.X - Width / 2 / Scale, Centre.Y - Height / 2 / Scale, Width / Scale, Height / Scale);

    public SKPoint ToPicture(SKPoint point) =>
        new((point.X - Centre.X) * Scale + Width / 2, (point.Y - Centre.Y) * Scale + Height / 2);

    public SKPoint ToPlane(SKPoint pixel) =>
        new((pixel.X - Width / 2) / Scale + Centre.X, (pixel.Y - Height / 2) / Scale + Centre.Y);
}
