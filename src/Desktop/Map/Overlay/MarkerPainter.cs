using Kestrava.Game.Map;
using SkiaSharp;

namespace Kestrava.Desktop.Map;

/// <summary>Draws the signs of buildings, and what moves without being an army.</summary>
internal static class MarkerPainter
{
    // The size of a building's marker, and its height in pixels when the view is at the usual distance.
    private const float MarkerScale = 0.0001f;
    private const float MarkerPixels = 36;
    private const float UsualZoom = 0.03f;
    private const float SmallestIcon = 28;
    private const float LargestIcon = 64;
    private const float HeightStep = 4;

    private const float MovingPixels = 26;

    public static void Paint(SKCanvas canvas, MapMoment moment, IconStore icons, StampStore stamps)
    {
        PaintBuildings(canvas, moment, stamps);
        PaintMovingObjects(canvas, moment, icons);
    }

    /// <summary>What buildings cover, in pixels, for those who write names around them.</summary>
    public static IEnumerable<SKRect> Boxes(MapMoment moment) => Buildings(moment).Select(building =>
        SKRect.Create(building.Place.X - building.Height * 0.45f, building.Place.Y - building.Height * 0.6f, building.Height * 0.9f, building.Height * 0.7f));

    /// <summary>Markers have a size on the ground: they grow as the view comes nearer and are left out while too small.</summary>
    private static IEnumerable<(GameMarker Marker, SKPoint Place, float Height)> Buildings(MapMoment moment)
    {
        if (!moment.Map.ShowsBuildings)
            yield break;
        var pixelsPerScale = MarkerPixels / MarkerScale * UsualZoom / moment.Map.Zoom;
        foreach (var marker in moment.Map.Markers)
        {
            if (marker is not { IsActiveAndEnabled: true, Sprite: not null } || !moment.Map.Camera.Sees(marker.Position))
                continue;
            // In steps, so that not each moment of a zoom needs pictures of its own.
            var height = MathF.Floor(Math.Min(marker.Scale * pixelsPerScale, LargestIcon) / HeightStep) * HeightStep;
            if (height >= SmallestIcon)
                yield return (marker, moment.Locate(marker.Position), height * moment.PixelScale);
        }
    }

    private static void PaintBuildings(SKCanvas canvas, MapMoment moment, StampStore stamps)
    {
        foreach (var (marker, place, height) in Buildings(moment))
        {
            if (marker.Pier is { } pier)
                stamps.Get(PierLook.Towards(pier.Heading, height / LargestIcon)).Put(canvas, moment.Locate(pier.Shore));
            stamps.Get(new BuildingLook(marker.Sprite!, (int)height)).Put(canvas, place);
        }
    }

    private static void PaintMovingObjects(SKCanvas canvas, MapMoment moment, IconStore icons)
    {
        foreach (var moving in moment.Map.MovingObjects)
        {
            if (!moving.IsActiveAndEnabled || moving.Picture is not { } sprite || !moment.Map.Camera.Sees(moving.Position))
                continue;
            if (icons.Get(sprite, MovingPixels * moving.Scale * moment.Map.Look.unitScale * moment.PixelScale) is not { } picture)
                continue;
            var place = moment.Locate(moving.Position);
            canvas.Save();
            if (moving.TurnsPicture)
                canvas.RotateDegrees(moving.Heading - 90, place.X, place.Y);
            Put(canvas, picture, place);
            canvas.Restore();
        }
    }

    // Whole pixels keep small pictures sharp and let Skia copy instead of blending between neighbours.
    private static void Put(SKCanvas canvas, SKImage picture, SKPoint place) =>
        canvas.DrawImage(picture, MathF.Round(place.X - picture.Width / 2f), MathF.Round(place.Y - picture.Height / 2f), Paints.Smooth);
}
