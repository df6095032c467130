using Kestrava.Game.Core;
using SkiaSharp;

namespace Kestrava.Desktop.Tactical;

/// <summary>Where the water of a board runs, and where bridges cross it.</summary>
internal sealed class Waterway
{
    // How a river comes out of the haze, and how it leaves the picture below, seen from the last cell.
    private static readonly SKPoint[] _source = [new(-179, -99), new(-99, -93), new(3, -85), new(49, -65)];
    private static readonly SKPoint[] _mouth = [new(-60, 90), new(-100, 190), new(-120, 320)];

    private readonly BoardPlan _plan;
    private readonly HashSet<Hex> _bridges = [];

    public Waterway(BoardPlan plan)
    {
        _plan = plan;
        var waters = FindWaters();
        while (waters.Count > 1 && FindBridge(waters) is { } bridge)
        {
            _bridges.Add(bridge);
            var joined = waters.FindAll(water => Touches(water, bridge));
            waters.RemoveAll(joined.Contains);
            waters.Add([bridge, .. joined.SelectMany(water => water)]);
        }
        Courses = [.. waters.SelectMany(FindCourses).Select(Curve.Through)];
    }

    /// <summary>Dry cells that lie in the course of a river.</summary>
    public IReadOnlySet<Hex> Bridges => _bridges;

    public IReadOnlyList<SKPath> Courses { get; }

    private List<HashSet<Hex>> FindWaters()
    {
        var waters = new List<HashSet<Hex>>();
        foreach (var hex in _plan.All(CellType.River))
        {
            if (!waters.Exists(water => water.Contains(hex)))
                waters.Add([.. Spread(hex, [.. _plan.All(CellType.River)])]);
        }
        return waters;
    }

    /// <summary>A dry cell between two waters: they are one river, and a road leads across.</summary>
    private Hex? FindBridge(List<HashSet<Hex>> waters)
    {
        foreach (var hex in _plan.All(CellType.Default))
        {
            if (waters.Count(water => Touches(water, hex)) > 1)
                return hex;
        }
        return null;
    }

    /// <summary>The main river from end to end, and then a short one for each cell that it leaves out.</summary>
    private IEnumerable<List<SKPoint>> FindCourses(HashSet<Hex> water)
    {
        var end = Spread(water.First(), water)[^1];
        var main = WayBack(Spread(end, water)[^1], end, water);
        if (main[0].Row > main[^1].Row)
            main.Reverse();
        var (first, last) = (BoardPlan.Centre(main[0]), BoardPlan.Centre(main[^1]));
        var source = _plan.Has(main[0].Across(1)) ? [] : _source.Select(away => first + away);
        var mouth = _plan.Has(main[^1].Across(4)) ? [] : _mouth.Select(away => last + away);
        yield return Curve.Calm([.. source, .. main.Select(BoardPlan.Centre), .. mouth]);
        foreach (var hex in water.Except(main))
            yield return [BoardPlan.Centre(main.MinBy(other => SKPoint.DistanceSquared(BoardPlan.Centre(other), BoardPlan.Centre(hex)))), BoardPlan.Centre(hex)];
    }

    private static List<Hex> WayBack(Hex from, Hex to, HashSet<Hex> water)
    {
        var nearness = Spread(to, water);
        var way = new List<Hex> { from };
        while (way[^1] != to)
            way.Add(way[^1].Around.Where(water.Contains).MinBy(nearness.IndexOf));
        return way;
    }

    /// <summary>All cells of a water, the farthest from the start last.</summary>
    private static List<Hex> Spread(Hex start, HashSet<Hex> water)
    {
        var reached = new List<Hex> { start };
        for (var i = 0; i < reached.Count; i++)
            reached.AddRange(reached[i].Around.Where(next => water.Contains(next) && !reached.Contains(next)).ToList());
        return reached;
    }

    private static bool Touches(HashSet<Hex> water, Hex hex) => hex.Around.Any(water.Contains);
}
