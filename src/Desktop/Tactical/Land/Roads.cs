/*
 * Lays two paths over the flat board along the cells that Trail.Find picks. Of is the way to get
 * an instance: it hands each trail to Lay, which adds points beyond the board, smooths the line
 * and leads it straight over bridges. A path is null if its trail is empty, and AreNear then finds
 * nothing near it.
 */
using SkiaSharp;

namespace Kestrava.Desktop.Tactical;

/// <summary>A road from side to side over the bridge, and a lane from the horizon to the front.</summary>
internal sealed class Roads
{
    private const float Room = 16;
    private const float BridgeReach = 46;

    // How they go on beyond the board, seen from its last cell.
    private static readonly SKPoint[] _west = [new(-900, -90), new(-420, -50), new(-200, -36), new(-75, -14)];
    private static readonly SKPoint[] _east = [new(75, 8), new(200, 20), new(420, 6), new(900, -30)];
    private static readonly SKPoint[] _north = [new(30, -120), new(2, -70)];
    private static readonly SKPoint[] _south = [new(-20, 90), new(10, 180), new(60, 400)];

    private Roads()
    {
    }

    public SKPath? Main { get; private init; }

    public SKPath? Lane { get; private init; }

    public static Roads Of(Terrain terrain)
    {
        var plan = terrain.Plan;
        // These are the highest indices, not counts. If columns is 15, the lane runs from column
        // 13 to column 11.
        var (columns, rows) = (plan.Hexes.Max(hex => hex.Column), plan.Hexes.Max(hex => hex.Row));
        var main = Trail.Find(plan, new Hex(0, rows / 2), new Hex(columns, rows / 2));
        var lane = Trail.Find(plan, new Hex(columns * 13 / 15, 0), new Hex(columns * 11 / 15, rows));
        return new Roads { Main = Lay(main, _west, _east, terrain.Water), Lane = Lay(lane, _north, _south, terrain.Water) };
    }

    public bool AreNear(SKPoint place) => IsNear(Main, place) || IsNear(Lane, place);

    /// <summary>
    /// Points also holds the control points of the curves, so there are marks to measure from
    /// between the cell centres too.
    /// </summary>
    private static bool IsNear(SKPath? road, SKPoint place) =>
        road is not null && road.Points.Any(point => MathF.Abs(point.X - place.X) < Room && MathF.Abs(point.Y - place.Y) < Room);

    private static SKPath? Lay(List<Hex> way, SKPoint[] before, SKPoint[] after, Waterway water)
    {
        if (way.Count == 0)
            return null;
        var cells = way.ConvertAll(BoardPlan.Centre);
        var line = Curve.Calm(Curve.Calm([.. before.Select(away => cells[0] + away), .. cells, .. after.Select(away => cells[^1] + away)]));
        // Calm keeps the number of points, so cell i is still at before.Length + i. Going
        // backwards keeps that true for the cells to come, as each bridge inserts a point.
        for (var i = way.Count - 1; i >= 0; i--)
        {
            if (!water.Bridges.Contains(way[i]))
                continue;
            // Level with the bridge, the road leads straight onto it.
            line[before.Length + i] = cells[i] - new SKPoint(BridgeReach, 2);
            line.Insert(before.Length + i + 1, cells[i] + new SKPoint(BridgeReach, -4));
        }
        return Curve.Through(line);
    }
}
