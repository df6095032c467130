using SkiaSharp;

namespace Kestrava.Desktop.Tactical;

/// <summary>A road from side to side over the bridge, and a lane from the horizon to the front.</summary>
internal sealed class Roads
{
    private const float Outside = 500;
    private const float Room = 16;
    private const float BridgeReach = 46;

    private static readonly SKPoint[] _comingFromAfar = [new(30, -120), new(-6, -75)];
    private static readonly SKPoint[] _goingOn = [new(-20, 90), new(10, 180), new(60, 400)];

    private Roads()
    {
    }

    public SKPath? Main { get; private init; }

    public SKPath? Lane { get; private init; }

    public static Roads Of(Terrain terrain)
    {
        var plan = terrain.Plan;
        var (columns, rows) = (plan.Hexes.Max(hex => hex.Column), plan.Hexes.Max(hex => hex.Row));
        var crossing = Trail.Find(plan, new Hex(0, rows / 2), new Hex(columns, rows / 2));
        var main = Calm(crossing);
        foreach (var bridge in crossing.Where(terrain.Water.Bridges.Contains))
        {
            // Level with the bridge, the road leads straight onto it.
            var i = crossing.IndexOf(bridge);
            (main[i], var end) = (BoardPlan.Centre(bridge) - new SKPoint(BridgeReach, 2), BoardPlan.Centre(bridge) + new SKPoint(BridgeReach, -4));
            main.Insert(i + 1, end);
        }
        if (main.Count > 0)
            main = [main[0] - new SKPoint(Outside, 60), .. main, main[^1] + new SKPoint(Outside, 50)];
        var lane = Calm(Trail.Find(plan, new Hex(columns * 13 / 15, 0), new Hex(columns * 11 / 15, rows)));
        if (lane.Count > 0)
            lane = [.. _comingFromAfar.Select(away => lane[0] + away), .. lane, .. _goingOn.Select(away => lane[^1] + away)];
        return new Roads { Main = Draw(main), Lane = Draw(lane) };
    }

    public bool AreNear(SKPoint place) => IsNear(Main, place) || IsNear(Lane, place);

    private static bool IsNear(SKPath? road, SKPoint place) =>
        road is not null && road.Points.Any(point => MathF.Abs(point.X - place.X) < Room && MathF.Abs(point.Y - place.Y) < Room);

    private static List<SKPoint> Calm(List<Hex> way) => Curve.Calm(Curve.Calm(way.ConvertAll(BoardPlan.Centre)));

    private static SKPath? Draw(List<SKPoint> points) => points.Count == 0 ? null : Curve.Through(points);
}
