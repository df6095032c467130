namespace Kestrava.Engine.Geography;

/// <summary>A place where land goes on beyond the map's edge: two parts that touch on the globe, but not on the plane.</summary>
internal readonly record struct EdgeBorder(int EastPart, int WestPart, float Y)
{
    /// <summary>The place as it lies at the right end of the map.</summary>
    public MapPoint East => new(0.5f, Y);

    /// <summary>The same place at the left end.</summary>
    public MapPoint West => new(-0.5f, Y);

    public static EdgeBorder[] FindAll(IReadOnlyList<BorderArc> arcs)
    {
        var ends = arcs.Where(arc => arc.IsMapEdge).ToLookup(arc => arc.Box.Left > 0);
        return [.. from east in ends[true]
            from west in ends[false]
            let bottom = Math.Max(east.Box.Bottom, west.Box.Bottom)
            let top = Math.Min(east.Box.Top, west.Box.Top)
            where bottom < top
            select new EdgeBorder(east.PartA, west.PartA, (bottom + top) / 2)];
    }
}
