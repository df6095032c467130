using Kestrava.Engine.Geography;
using Kestrava.Game.Map;
using SkiaSharp;

namespace Kestrava.Desktop.Map;

/// <summary>The map in one frame, for those who draw what lies over the land.</summary>
/// <param name="Map">The running game's map.</param>
/// <param name="View">What the window shows of it.</param>
internal sealed record MapMoment(WorldMap Map, MapView View)
{
    /// <summary>Screen pixels per unit of the interface.</summary>
    public float PixelScale => View.PixelScale;

    public SKPoint Locate(MapPoint place) => View.ToPicture(MapPlane.From(place));

    /// <summary>The province at a point of the picture, or 0.</summary>
    public int ProvinceAt(SKPoint pixel) => Math.Max(0, Map.Shapes.ProvinceAt(MapPlane.ToMap(View.ToPlane(pixel))));

    /// <summary>Whether something at a point of the picture could be seen, if it reaches no further than this around it.</summary>
    public bool Sees(SKPoint pixel, float reach) =>
        pixel.X > -reach && pixel.Y > -reach && pixel.X < View.Width + reach && pixel.Y < View.Height + reach;
}
