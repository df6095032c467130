using SkiaSharp;

namespace Kestrava.Desktop.Ui.Country;

/// <summary>Where flags stand on a small map: on their countries or, where these are small, as near as there is room.</summary>
internal static class FlagPlaces
{
    private const int Rounds = 60;
    private const float Step = 2;

    /// <param name="homes">The middle of each country in view, the most important first: it stays, others give way.</param>
    /// <param name="size">The room that a flag and its name take.</param>
    /// <param name="room">Where flags may stand.</param>
    public static SKPoint[] Find(IReadOnlyList<SKPoint> homes, SKSize size, SKRect room)
    {
        SKPoint[] places = [.. homes];
        for (var round = 0; round < Rounds; round++)
        {
            for (var i = 0; i < places.Length; i++)
            {
                for (var j = i + 1; j < places.Length; j++)
                    places[j] += GiveWay(places[j] - places[i], size);
                places[i] = new SKPoint(
                    Math.Clamp(places[i].X, room.Left + size.Width / 2, room.Right - size.Width / 2),
                    Math.Clamp(places[i].Y, room.Top + size.Height / 2, room.Bottom - size.Height / 2));
            }
        }
        return places;
    }

    /// <summary>A step along the shortest way out.</summary>
    private static SKPoint GiveWay(SKPoint away, SKSize size)
    {
        var (x, y) = (size.Width - MathF.Abs(away.X), size.Height - MathF.Abs(away.Y));
        if (x <= 0 || y <= 0)
            return default;
        return x < y ? new SKPoint(away.X < 0 ? -Step : Step, 0) : new SKPoint(0, away.Y < 0 ? -Step : Step);
    }
}
