using Kestrava.Game.Core;
using SkiaSharp;

namespace Kestrava.Desktop.Map;

/// <summary>A building at its place in the picture, with its pier if it has one.</summary>
internal sealed record StandingBuilding(Sprite Picture, SKPoint Place, float Height, (SKPoint Shore, float Heading)? Pier)
{
    private const float FullHeight = 64;

    /// <summary>What it covers, for those who write or build around it.</summary>
    public SKRect Box => BoxAt(Place, Height);

    public static SKRect BoxAt(SKPoint place, float height) =>
        SKRect.Create(place.X - height * 0.45f, place.Y - height * 0.6f, height * 0.9f, height * 0.7f);

    public void Paint(SKCanvas canvas, StampStore stamps)
    {
        if (Pier is { } pier)
            stamps.Get(PierLook.Towards(pier.Heading, Height / FullHeight)).Put(canvas, pier.Shore);
        stamps.Get(new BuildingLook(Picture, (int)Height)).Put(canvas, Place);
    }
}
