namespace Kestrava.Engine.Geography;

/// <summary>
/// The water on which ships find their way: cells of a quarter degree, each with the neighbours that can be
/// reached without touching land, and the straits and canals that are narrower than a cell.
/// </summary>
public sealed class SeaGrid
{
    public const int Columns = 1440;
    public const int Rows = 720;

    /// <param name="links">
    /// For each cell, row by row from the south-west corner, one bit per direction that is open: east,
    /// north-east, north, north-west and so on round to south-east.
    /// </param>
    /// <param name="channels">Straits and canals, each as the line that ships follow.</param>
    public SeaGrid(byte[] links, IReadOnlyList<MapPoint[]> channels)
    {
        if (links.Length != Columns * Rows)
            throw new ArgumentException($"A sea grid has {Columns * Rows} cells, not {links.Length}.", nameof(links));
        Links = links;
        Channels = channels;
    }

    /// <summary>The column and row steps of the eight directions, in the order of the bits.</summary>
    public static IReadOnlyList<(int Column, int Row)> Directions { get; } =
        [(1, 0), (1, 1), (0, 1), (-1, 1), (-1, 0), (-1, -1), (0, -1), (1, -1)];

    public byte[] Links { get; }

    public IReadOnlyList<MapPoint[]> Channels { get; }

    public static MapPoint CentreOf(int cell) =>
        new((cell % Columns + 0.5f) / Columns - 0.5f, (cell / Columns + 0.5f) / Rows - 0.5f);

    public static int CellAt(MapPoint point)
    {
        var column = Math.Clamp((int)((point.X + 0.5f) * Columns), 0, Columns - 1);
        var row = Math.Clamp((int)((point.Y + 0.5f) * Rows), 0, Rows - 1);
        return row * Columns + column;
    }

    /// <summary>The neighbouring cell in one of the eight directions, round the globe; -1 beyond the poles.</summary>
    public static int Neighbour(int cell, int direction)
    {
        var (columns, rows) = Directions[direction];
        var row = cell / Columns + rows;
        return row is < 0 or >= Rows ? -1 : row * Columns + (cell % Columns + columns + Columns) % Columns;
    }
}
