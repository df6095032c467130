namespace Kestrava.Engine.Geography.Building;

/// <summary>Works out between which neighbouring cells of the sea grid a ship can pass without touching land.</summary>
internal static class SeaGridMaker
{
    public static SeaGrid Make(IReadOnlyList<ProvinceShape> provinces, IReadOnlyList<BorderArc> arcs, IReadOnlyList<MapPoint[]> channels)
    {
        var isWater = FindWater(provinces);
        var coast = SortByCell(arcs);
        var links = new byte[isWater.Length];
        for (var cell = 0; cell < links.Length; cell++)
        {
            for (var direction = 0; direction < SeaGrid.Directions.Count; direction++)
            {
                if (isWater[cell] && IsOpen(cell, direction, isWater, coast))
                    links[cell] |= (byte)(1 << direction);
            }
        }
        return new SeaGrid(links, channels);
    }

    /// <summary>Marks the cells whose centre is water, row by row: between each pair of crossings there is land.</summary>
    private static bool[] FindWater(IReadOnlyList<ProvinceShape> provinces)
    {
        var isWater = new bool[SeaGrid.Columns * SeaGrid.Rows];
        Array.Fill(isWater, true);
        var crossings = new List<float>();
        foreach (var part in provinces.SelectMany(province => province.Parts))
        {
            var lowest = SeaGrid.CellAt(new MapPoint(0, part.Box.Bottom)) / SeaGrid.Columns;
            var highest = SeaGrid.CellAt(new MapPoint(0, part.Box.Top)) / SeaGrid.Columns;
            for (var row = lowest; row <= highest; row++)
            {
                var y = SeaGrid.CentreOf(row * SeaGrid.Columns).Y;
                crossings.Clear();
                foreach (var ring in part.Rings(Detail.Close))
                    AddCrossings(ring, y, crossings);
                crossings.Sort();
                for (var i = 0; i + 1 < crossings.Count; i += 2)
                    MarkLand(isWater, row, crossings[i], crossings[i + 1]);
            }
        }
        return isWater;
    }

    private static void AddCrossings(MapPoint[] ring, float y, List<float> crossings)
    {
        var from = ring[^1];
        foreach (var to in ring)
        {
            if (from.Y > y != to.Y > y)
                crossings.Add(from.X + (y - from.Y) / (to.Y - from.Y) * (to.X - from.X));
            from = to;
        }
    }

    private static void MarkLand(bool[] isWater, int row, float left, float right)
    {
        var first = (int)MathF.Ceiling((left + 0.5f) * SeaGrid.Columns - 0.5f);
        var last = (int)MathF.Floor((right + 0.5f) * SeaGrid.Columns - 0.5f);
        for (var column = Math.Max(first, 0); column <= Math.Min(last, SeaGrid.Columns - 1); column++)
            isWater[row * SeaGrid.Columns + column] = false;
    }

    /// <summary>For each cell the pieces of coast that touch it.</summary>
    private static Dictionary<int, List<(MapPoint From, MapPoint To)>> SortByCell(IReadOnlyList<BorderArc> arcs)
    {
        var coast = new Dictionary<int, List<(MapPoint From, MapPoint To)>>();
        foreach (var arc in arcs.Where(arc => arc.IsCoast && !arc.IsMapEdge))
        {
            var line = arc.Points(Detail.Close);
            for (var i = 1; i < line.Length; i++)
            {
                var box = MapBox.Around([line[i - 1], line[i]]);
                var lowest = SeaGrid.CellAt(new MapPoint(box.Left, box.Bottom));
                var highest = SeaGrid.CellAt(new MapPoint(box.Right, box.Top));
                for (var row = lowest / SeaGrid.Columns; row <= highest / SeaGrid.Columns; row++)
                {
                    for (var column = lowest % SeaGrid.Columns; column <= highest % SeaGrid.Columns; column++)
                    {
                        var cell = row * SeaGrid.Columns + column;
                        if (!coast.TryGetValue(cell, out var pieces))
                            coast[cell] = pieces = [];
                        pieces.Add((line[i - 1], line[i]));
                    }
                }
            }
        }
        return coast;
    }

    private static bool IsOpen(int cell, int direction, bool[] isWater, Dictionary<int, List<(MapPoint From, MapPoint To)>> coast)
    {
        var other = SeaGrid.Neighbour(cell, direction);
        if (other < 0 || !isWater[other])
            return false;
        var from = SeaGrid.CentreOf(cell);
        var to = SeaGrid.CentreOf(other);
        // A step over the map's edge has open water on both sides; its line would run across the whole map.
        if (Math.Abs(from.X - to.X) > 0.5f)
            return true;
        // A slanting step may graze the two cells beside it.
        var sideA = SeaGrid.CellAt(new MapPoint(from.X, to.Y));
        var sideB = SeaGrid.CellAt(new MapPoint(to.X, from.Y));
        return !Touches(cell) && !Touches(other) && !Touches(sideA) && !Touches(sideB);

        bool Touches(int near) =>
            coast.TryGetValue(near, out var pieces) && pieces.Exists(piece => Segments.Cross(from, to, piece.From, piece.To));
    }
}
