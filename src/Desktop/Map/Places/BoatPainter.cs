using Kestrava.Engine.Geography;
using SkiaSharp;

namespace Kestrava.Desktop.Map;

/// <summary>Paints sailing boats off the coasts that have harbours.</summary>
internal static class BoatPainter
{
    private const float FirstNearness = 3;
    private const int MostPerHarbour = 7;

    // On the plane, how far around the place of ships they sail.
    private static readonly SKSize _reach = new(34, 24);

    private static readonly SKColor _foam = new(0xE2, 0xF2, 0xF8, 70);
    private static readonly SKColor _sail = new(0xF2, 0xF4, 0xF4, 215);
    private static readonly SKColor _hull = new(0xB5, 0x7A, 0x58);

    public static void Paint(SKCanvas canvas, LandScene scene)
    {
        if (scene.View.Nearness < FirstNearness)
            return;
        using var foam = new SKPath();
        using var sails = new SKPath();
        using var hulls = new SKPath();
        var unit = scene.View.Unit;
        foreach (var boat in PlacesIn(scene))
        {
            foam.AddRect(SKRect.Create(boat.X + 2 * unit, boat.Y + unit, 12 * unit, unit));
            sails.MoveTo(boat.X, boat.Y - 8 * unit);
            sails.LineTo(boat.X + 4.5f * unit, boat.Y - unit);
            sails.LineTo(boat.X, boat.Y - unit);
            sails.Close();
            hulls.AddRect(SKRect.Create(boat.X - 3.5f * unit, boat.Y, 8 * unit, 1.8f * unit));
        }
        foreach (var (shape, colour) in new[] { (foam, _foam), (sails, _sail), (hulls, _hull) })
        {
            using var paint = Paints.Fill(colour);
            canvas.DrawPath(shape, paint);
        }
    }

    private static IEnumerable<SKPoint> PlacesIn(LandScene scene)
    {
        var world = scene.Shapes.World;
        var around = scene.Area;
        around.Inflate(_reach.Width, _reach.Height);
        foreach (var province in world.Provinces)
        {
            if (province.SeaPoint is not { } harbour || !around.Contains(MapPlane.From(harbour)))
                continue;
            var middle = MapPlane.From(harbour);
            for (var boat = 0; boat < MostPerHarbour; boat++)
            {
                var place = middle + new SKPoint(
                    (Noise.Chance(province.Index, boat, 1) - 0.5f) * 2 * _reach.Width,
                    (Noise.Chance(province.Index, boat, 2) - 0.5f) * 2 * _reach.Height);
                if (IsOpenSea(world, place, 14 * scene.View.Unit))
                    yield return place;
            }
        }
    }

    private static bool IsOpenSea(World world, SKPoint place, float room) =>
        world.IsSea(MapPlane.ToMap(place))
        && world.IsSea(MapPlane.ToMap(place + new SKPoint(room, 0)))
        && world.IsSea(MapPlane.ToMap(place - new SKPoint(room, 0)))
        && world.IsSea(MapPlane.ToMap(place - new SKPoint(0, room)));
}
