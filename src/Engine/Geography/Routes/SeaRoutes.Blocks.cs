namespace Kestrava.Engine.Geography;

/// <summary>Joins the cells of the open sea to blocks and finds the steps between them.</summary>
internal sealed partial class SeaRoutes
{
    private const int LargestBlock = 16;

    private readonly record struct Square(int Corner, int Size);

    /// <summary>Cuts the sea into the largest squares that are free of coast; near land the cells stay single.</summary>
    private List<Square> JoinOpenSea()
    {
        var squares = new List<Square>();
        for (var row = 0; row < MapGrid.Rows; row += LargestBlock)
        {
            for (var column = 0; column < MapGrid.Columns; column += LargestBlock)
                Join(new Square(row * MapGrid.Columns + column, LargestBlock), squares);
        }
        return squares;
    }

    private void Join(Square square, List<Square> squares)
    {
        var (corner, size) = square;
        if (size == 1 ? _sea.Links[corner] != 0 : IsOpenSea(square))
        {
            for (var row = 0; row < size; row++)
                Array.Fill(_blocks, squares.Count, corner + row * MapGrid.Columns, size);
            squares.Add(square);
        }
        else if (size > 1)
        {
            var half = size / 2;
            Join(new Square(corner, half), squares);
            Join(new Square(corner + half, half), squares);
            Join(new Square(corner + half * MapGrid.Columns, half), squares);
            Join(new Square(corner + half * MapGrid.Columns + half, half), squares);
        }
    }

    private bool IsOpenSea(Square square)
    {
        for (var row = 0; row < square.Size; row++)
        {
            for (var column = 0; column < square.Size; column++)
            {
                var cell = square.Corner + row * MapGrid.Columns + column;
                if (_sea.Links[cell] == 0 || _land.HasBorder(cell))
                    return false;
            }
        }
        return true;
    }

    /// <summary>One step into each neighbouring block, from the middle of the edge they share.</summary>
    private Exit[] FindExits(int block, Square square, List<Exit> steps)
    {
        steps.Clear();
        for (var row = 0; row < square.Size; row++)
        {
            // Only cells along the edge have neighbours outside.
            var stride = row == 0 || row == square.Size - 1 ? 1 : square.Size - 1;
            for (var column = 0; column < square.Size; column += stride)
                AddSteps(block, square.Corner + row * MapGrid.Columns + column, steps);
        }

        // This runs for each of tens of thousands of blocks while the game loads, so it sorts plain numbers.
        Span<long> order = stackalloc long[steps.Count];
        for (var i = 0; i < order.Length; i++)
            order[i] = ((long)_blocks[steps[i].To] << 32) + i;
        order.Sort();
        var exits = new List<Exit>(order.Length);
        for (int first = 0, next = 1; first < order.Length; next++)
        {
            if (next < order.Length && order[next] >> 32 == order[first] >> 32)
                continue;
            exits.Add(steps[(int)order[(first + next) / 2]]);
            first = next;
        }
        return [.. exits];
    }

    private void AddSteps(int block, int cell, List<Exit> steps)
    {
        for (var direction = 0; direction < MapGrid.Directions.Count; direction++)
        {
            if ((_sea.Links[cell] & (1 << direction)) == 0)
                continue;
            var other = MapGrid.Neighbour(cell, direction);
            if (_blocks[other] != block)
                steps.Add(new Exit(cell, other, null));
        }
    }

    private IEnumerable<Exit> BothWays(MapPoint[] line)
    {
        var from = CellInSight(line[0]);
        var to = CellInSight(line[^1]);
        if (from < 0 || to < 0)
            yield break;
        yield return new Exit(from, to, line);
        yield return new Exit(to, from, [.. line.Reverse()]);
    }
}
