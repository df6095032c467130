using SkiaSharp;

namespace Kestrava.Desktop.Ui.Country;

/// <summary>Where flags stand on a small map: on their countries or, where these are small, at the nearest place that is free.</summary>
internal static class FlagPlaces
{
    private const float Step = 8;
    private const int Directions = 24;

    /// <param name="homes">The middle of each country in view, the most important first: the others keep clear of it.</param>
    /// <param name="size">The room that a flag and its name take.</param>
    /// <param name="room">Where flags may stand.</param>
    public static List<SKPoint> Find(IEnumerable<SKPoint> homes, SKSize size, SKRect room)
    {
        var places = new List<SKPoint>();
        var middles = SKRect.Inflate(room, -size.Width / 2, -size.Height / 2);
        foreach (var home in homes)
            places.Add(Around(home, middles).FirstOrDefault(IsFree, Keep(home, middles)));
        return places;

        bool IsFree(SKPoint place) => places.TrueForAll(other =>
            Math.Abs(other.X - place.X) >= size.Width || Math.Abs(other.Y - place.Y) >= size.Height);
    }

    private static IEnumerable<SKPoint> Around(SKPoint home, SKRect room)
    {
        yield return Keep(home, room);
        for (var reach = Step; reach < room.Width; reach += Step)
        {
            for (var i = 0; i < Directions; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / Directions);
                yield return Keep(home + new SKPoint(cos * reach, sin * reach), room);
            }
        }
    }

    private static SKPoint Keep(SKPoint place, SKRect room) =>
        new(Math.Clamp(place.X, room.Left, room.Right), Math.Clamp(place.Y, room.Top, room.Bottom));
}
