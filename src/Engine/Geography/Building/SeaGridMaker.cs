namespace Kestrava.Engine.Geography;

/// <summary>Works out between which neighbouring cells a ship can pass without touching land.</summary>
internal static class SeaGridMaker
{
    public static SeaGrid Make(IReadOnlyList<LandPart> parts, IReadOnlyList<BorderArc> arcs, IReadOnlyList<MapPoint[]> channels)
    {
        var land = new LandIndex(parts, arcs);
        var links = new byte[MapGrid.CellCount];
        for (var cell = 0; cell < links.Length; cell++)
        {
            if (land.PartAtCentre(cell) == BorderArc.Sea)
                links[cell] = OpenDirections(cell, land);
        }
        return new SeaGrid(links, channels);
    }

    private static byte OpenDirections(int cell, LandIndex land)
    {
        var open = 0;
        for (var direction = 0; direction < MapGrid.Directions.Count; direction++)
        {
            var other = MapGrid.Neighbour(cell, direction);
            if (other >= 0 && land.PartAtCentre(other) == BorderArc.Sea && IsFree(cell, other, land))
                open |= 1 << direction;
        }
        return (byte)open;
    }

    private static bool IsFree(int cell, int other, LandIndex land)
    {
        if (!land.HasBorder(cell) && !land.HasBorder(other))
            return true;
        var from = MapGrid.CentreOf(cell);
        var to = MapGrid.CentreOf(other);
        if (!Route.PassesMapEdge(from, to))
            return IsOpenWater(from, to, land);
        // A step over the map's edge is looked at in two halves; its line would run across the whole map.
        var edge = MathF.CopySign(BorderArc.MapEdge, from.X);
        return IsOpenWater(from, new MapPoint(edge, to.Y), land) && IsOpenWater(to, new MapPoint(-edge, to.Y), land);
    }

    private static bool IsOpenWater(MapPoint from, MapPoint to, LandIndex land) =>
        land.PartAt(to) == BorderArc.Sea && !land.Crosses(from, to, piece => piece.IsCoast);
}
