using Kestrava.Desktop.Map;
using Kestrava.Desktop.Tactical;
using Kestrava.Engine.Geography;
using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Ui.Country;
using SkiaSharp;

namespace Kestrava.Desktop.Ui.Country;

/// <summary>The land of some countries; all others step back.</summary>
/// <param name="World">The world's shapes.</param>
/// <param name="Map">The present state of the map.</param>
/// <param name="Countries">Those that keep their colours.</param>
/// <param name="View">What the picture shows.</param>
internal sealed record NeighbourLook(World World, MapSnapshot Map, IReadOnlyList<MapFlag> Countries, MapView View) : IPaintedLook
{
    private const float Fading = 0.86f;
    private static readonly SKColor _faded = new(0x2C, 0x3A, 0x47);

    public SKSizeI Size => new((int)View.Width, (int)View.Height);

    public void Paint(SKCanvas canvas)
    {
        var shown = Countries.Select(country => country.Index).ToHashSet();
        // Nothing but the borders: no front, no war and no stripes.
        var land = Map with
        {
            Holders = Map.Owners,
            Wars = MapWars.None,
            Surfaces = new Dictionary<int, ProvinceSurface>(),
            CountryColours = [.. Map.CountryColours.Select((colour, country) => shown.Contains(country) ? colour : Fade(colour))],
        };
        using var picture = new Map.LandPainter(MapShapes.Of(World)).Paint(View, new MapContent(land, CountryNames.None), Ground.Shipped.GetAwaiter().GetResult());
        canvas.DrawImage(picture, 0, 0);
    }

    private static Rgba32 Fade(Rgba32 colour)
    {
        var faded = colour.ToSkia().Mix(_faded, Fading);
        return new Rgba32(faded.Red, faded.Green, faded.Blue, colour.a);
    }
}
