namespace Kestrava.Engine.Geography;

/// <summary>The plane cut into cells of a quarter degree, numbered row by row from the south-west corner.</summary>
public static class MapGrid
{
    public const int Columns = 1440;
    public const int Rows = 720;
    public const int CellCount = Columns * Rows;

    /// <summary>The eight ways to a neighbouring cell: east, north-east and so on round to south-east.</summary>
    public static IReadOnlyList<(int Column, int Row)> Directions { get; } =
        [(1, 0), (1, 1), (0, 1), (-1, 1), (-1, 0), (-1, -1), (0, -1), (1, -1)];

    public static int ColumnAt(float x) => Math.Clamp((int)((x + 0.5f) * Columns), 0, Columns - 1);

    public static int RowAt(float y) => Math.Clamp((int)((y + 0.5f) * Rows), 0, Rows - 1);

    public static int CellAt(MapPoint point) => RowAt(point.Y) * Columns + ColumnAt(point.X);

    public static MapPoint CentreOf(int cell) =>
        new((cell % Columns + 0.5f) / Columns - 0.5f, (cell / Columns + 0.5f) / Rows - 0.5f);

    /// <summary>The neighbouring cell in one of the eight directions, round the globe; -1 beyond the poles.</summary>
    public static int Neighbour(int cell, int direction)
    {
        var (columns, rows) = Directions[direction];
        var row = cell / Columns + rows;
        return row is < 0 or >= Rows ? -1 : row * Columns + (cell % Columns + columns + Columns) % Columns;
    }
}
