using System.Runtime.CompilerServices;

namespace Kestrava.Engine.Geography;

/// <summary>
/// Answers what lies at a point and what a line crosses, by looking only at the borders in the cells concerned.
/// </summary>
internal sealed class LandIndex
{
    private readonly IReadOnlyList<LandPart> _parts;

    /// <summary>For each cell the land part under its centre, or the sea.</summary>
    private readonly int[] _partAtCentre = new int[MapGrid.CellCount];

    /// <summary>For each cell the place of its first border piece; the next cell's first one ends its list.</summary>
    private readonly int[] _firstPiece = new int[MapGrid.CellCount + 1];

    private readonly Piece[] _pieces;

    public LandIndex(IReadOnlyList<LandPart> parts, IReadOnlyList<BorderArc> arcs)
    {
        _parts = parts;
        Array.Fill(_partAtCentre, BorderArc.Sea);
        foreach (var part in parts)
            MarkCentres(part);

        // Count the pieces of each cell, then lay the lists out one behind the other.
        ForEachPiece(arcs, (cell, _) => _firstPiece[cell + 1]++);
        for (var cell = 0; cell < MapGrid.CellCount; cell++)
            _firstPiece[cell + 1] += _firstPiece[cell];
        _pieces = new Piece[_firstPiece[^1]];
        var next = _firstPiece.ToArray();
        ForEachPiece(arcs, (cell, piece) => _pieces[next[cell]++] = piece);
    }

    /// <summary>One straight stretch of border between two land parts, or between one and the sea.</summary>
    public readonly record struct Piece(MapPoint From, MapPoint To, int PartA, int PartB)
    {
        public bool IsCoast => PartB == BorderArc.Sea;
    }

    public int PartAtCentre(int cell) => _partAtCentre[cell];

    public bool HasBorder(int cell) => _firstPiece[cell] != _firstPiece[cell + 1];

    /// <summary>The land part at a point, or <see cref="BorderArc.Sea"/>.</summary>
    public int PartAt(MapPoint point)
    {
        var cell = MapGrid.CellAt(point);
        var centre = MapGrid.CentreOf(cell);
        var part = _partAtCentre[cell];
        // On the way from the cell's centre every border crossed exchanges the part on this side for the one
        // beyond. Combined by "exclusive or", the crossings may come in any order.
        for (var i = _firstPiece[cell]; i < _firstPiece[cell + 1]; i++)
        {
            ref readonly var piece = ref _pieces[i];
            if (Segments.Cross(centre, point, piece.From, piece.To))
                part ^= piece.PartA ^ piece.PartB;
        }
        return IsPlausible(part, point) ? part : SearchRings(point);
    }

    /// <summary>Whether a straight line meets a border that satisfies the test.</summary>
    public bool Crosses(MapPoint from, MapPoint to, Func<Piece, bool> isObstacle)
    {
        // A line along the edge of two rows looks into both.
        const float Rounding = 1e-6f;
        if (from.X > to.X)
            (from, to) = (to, from);
        var slope = to.X > from.X ? (to.Y - from.Y) / (to.X - from.X) : 0;
        var lastColumn = MapGrid.ColumnAt(to.X);
        for (var column = MapGrid.ColumnAt(from.X); column <= lastColumn; column++)
        {
            // The rows that the line passes within this column.
            var left = Math.Max(from.X, (float)column / MapGrid.Columns - 0.5f);
            var right = Math.Min(to.X, (column + 1f) / MapGrid.Columns - 0.5f);
            var enters = to.X > from.X ? from.Y + (left - from.X) * slope : from.Y;
            var leaves = to.X > from.X ? from.Y + (right - from.X) * slope : to.Y;
            var lowest = MapGrid.RowAt(Math.Min(enters, leaves) - Rounding);
            var highest = MapGrid.RowAt(Math.Max(enters, leaves) + Rounding);
            for (var row = lowest; row <= highest; row++)
            {
                if (CrossesIn(row * MapGrid.Columns + column, from, to, isObstacle))
                    return true;
            }
        }
        return false;
    }

    /// <summary>The point of the coast that lies nearest, if it is within so many km.</summary>
    /// <param name="isFit">Tells the land parts whose coast counts.</param>
    public MapPoint? NearestCoast(MapPoint point, float km, Func<int, bool> isFit)
    {
        MapPoint? nearest = null;
        var reach = (float)(km / Globe.KmPerY);
        var aside = Math.Min(0.5f, (float)(km / Globe.KmPerX / Math.Max(0.01, Globe.ShrinkAt(point.Y))));
        for (var row = MapGrid.RowAt(point.Y - reach); row <= MapGrid.RowAt(point.Y + reach); row++)
        {
            for (var column = MapGrid.ColumnAt(point.X - aside); column <= MapGrid.ColumnAt(point.X + aside); column++)
            {
                var cell = row * MapGrid.Columns + column;
                for (var i = _firstPiece[cell]; i < _firstPiece[cell + 1]; i++)
                {
                    if (!_pieces[i].IsCoast)
                        continue;
                    var place = Segments.Nearest(_pieces[i].From, _pieces[i].To, point);
                    if (Globe.RoughKm(point, place) is var distance && distance < km && isFit(_pieces[i].PartA))
                        (nearest, km) = (place, distance);
                }
            }
        }
        return nearest;
    }

    private bool CrossesIn(int cell, MapPoint from, MapPoint to, Func<Piece, bool> isObstacle)
    {
        for (var i = _firstPiece[cell]; i < _firstPiece[cell + 1]; i++)
        {
            ref readonly var piece = ref _pieces[i];
            if (Segments.Cross(from, to, piece.From, piece.To) && isObstacle(piece))
                return true;
        }
        return false;
    }

    private bool IsPlausible(int part, MapPoint point) =>
        part == BorderArc.Sea || ((uint)part < (uint)_parts.Count && _parts[part].Box.Contains(point));

    /// <summary>The slow way, for the rare points where thinned borders overlap each other.</summary>
    private int SearchRings(MapPoint point)
    {
        foreach (var part in _parts)
        {
            if (part.Box.Contains(point) && part.Contains(point))
                return part.Index;
        }
        return BorderArc.Sea;
    }

    /// <summary>Finds the cells whose centre is on the part: row by row, between each pair of crossings there is land.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private void MarkCentres(LandPart part)
    {
        var firstRow = MapGrid.RowAt(part.Box.Bottom);
        var crossings = new List<float>?[MapGrid.RowAt(part.Box.Top) - firstRow + 1];
        foreach (var ring in part.Rings(Detail.Close))
        {
            var from = ring[^1];
            foreach (var to in ring)
            {
                AddCrossings(from, to, firstRow, crossings);
                from = to;
            }
        }
        for (var i = 0; i < crossings.Length; i++)
        {
            if (crossings[i] is not { } row)
                continue;
            row.Sort();
            for (var pair = 0; pair + 1 < row.Count; pair += 2)
                MarkRow(part.Index, firstRow + i, row[pair], row[pair + 1]);
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static void AddCrossings(MapPoint from, MapPoint to, int firstRow, List<float>?[] crossings)
    {
        var (low, high) = from.Y < to.Y ? (from, to) : (to, from);
        // Starts a row early: only the comparison below is exact, and both edges at a corner must agree.
        var first = MapGrid.RowAt(low.Y) - 1;
        for (var row = Math.Max(first, firstRow); row < firstRow + crossings.Length; row++)
        {
            var y = (row + 0.5f) / MapGrid.Rows - 0.5f;
            if (y >= high.Y)
                break;
            if (y >= low.Y)
                (crossings[row - firstRow] ??= []).Add(low.X + (y - low.Y) / (high.Y - low.Y) * (high.X - low.X));
        }
    }

    private void MarkRow(int part, int row, float left, float right)
    {
        var first = Math.Max(0, (int)MathF.Ceiling((left + 0.5f) * MapGrid.Columns - 0.5f));
        var last = Math.Min(MapGrid.Columns - 1, (int)MathF.Floor((right + 0.5f) * MapGrid.Columns - 0.5f));
        for (var column = first; column <= last; column++)
            _partAtCentre[row * MapGrid.Columns + column] = part;
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static void ForEachPiece(IReadOnlyList<BorderArc> arcs, Action<int, Piece> action)
    {
        foreach (var arc in arcs)
        {
            var line = arc.Points(Detail.Close);
            for (var i = 1; i < line.Length; i++)
            {
                var piece = new Piece(line[i - 1], line[i], arc.PartA, arc.PartB);
                var lowest = MapGrid.RowAt(Math.Min(piece.From.Y, piece.To.Y));
                var highest = MapGrid.RowAt(Math.Max(piece.From.Y, piece.To.Y));
                var first = MapGrid.ColumnAt(Math.Min(piece.From.X, piece.To.X));
                var last = MapGrid.ColumnAt(Math.Max(piece.From.X, piece.To.X));
                for (var row = lowest; row <= highest; row++)
                {
                    for (var column = first; column <= last; column++)
                        action(row * MapGrid.Columns + column, piece);
                }
            }
        }
    }
}
