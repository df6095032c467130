using Kestrava.Game.Core;
using Kestrava.Game.Tactical;
using SkiaSharp;

namespace Kestrava.Desktop.Tactical;

/// <summary>
/// The flat board, seen at a slant from above. Lengths are pixels of a window of 1280 x 720 that shows the largest board;
/// here it lies without its hills, which <see cref="Terrain"/> adds.
/// </summary>
internal sealed class BoardPlan
{
    public const float HexWidth = 88;
    public const float HexHeight = 55;

    private const float ColumnWidth = HexWidth * 3 / 4;

    // What is seen around the board: the haze above it, and room for the controls below.
    private const float Side = 101;
    private const float Above = 122;
    private const float Below = 75;

    private static readonly (float X, float Y)[] _corners = [(-0.5f, 0), (-0.25f, -0.5f), (0.25f, -0.5f), (0.5f, 0), (0.25f, 0.5f), (-0.25f, 0.5f)];

    private readonly Dictionary<Hex, CellType> _grounds;

    /// <param name="grounds">What covers each cell.</param>
    public BoardPlan(IEnumerable<KeyValuePair<Hex, CellType>> grounds)
    {
        _grounds = new Dictionary<Hex, CellType>(grounds);
        var (columns, rows) = (Hexes.Max(hex => hex.Column) + 1, Hexes.Max(hex => hex.Row) + 1);
        Board = SKRect.Create(Side, Above, (columns - 1) * ColumnWidth + HexWidth, (rows + 0.5f) * HexHeight);
        Field = new SKRect(0, 0, Board.Right + Side, Board.Bottom + Below);
    }

    /// <summary>A land that was drawn with a letter for each cell: h for a hill, f for a wood, r for a river, anything else for open land.</summary>
    public static BoardPlan Draw(params string[] rows) => new(
        from row in Enumerable.Range(0, rows.Length)
        from column in Enumerable.Range(0, rows[row].Length)
        select KeyValuePair.Create(new Hex(column, row), rows[row][column] switch
        {
            'h' => CellType.Mountain,
            'f' => CellType.Forest,
            'r' => CellType.River,
            _ => CellType.Default,
        }));

    /// <summary>The cells, row by row.</summary>
    public IEnumerable<Hex> Hexes => _grounds.Keys;

    public SKRect Board { get; }

    /// <summary>The board with the land around it: what the window shows at least when it is zoomed out.</summary>
    public SKRect Field { get; }

    public bool Has(Hex hex) => _grounds.ContainsKey(hex);

    public bool Is(Hex hex, CellType ground) => _grounds.TryGetValue(hex, out var own) && own == ground;

    public IEnumerable<Hex> All(CellType ground) => Hexes.Where(hex => _grounds[hex] == ground);

    public static SKPoint Locate(BoardPoint point) =>
        new(Side + HexWidth / 2 + point.X * ColumnWidth, Above + HexHeight / 2 + point.Y * HexHeight);

    public static SKPoint Centre(Hex hex) => Locate(new BoardPoint(hex.Column, hex.Row + (hex.Column & 1) / 2f));

    /// <summary>A corner of a cell, counted clockwise from the left one. A smaller size gives a smaller cell around the same centre.</summary>
    public static SKPoint Corner(Hex hex, int corner, float size = 1)
    {
        var (x, y) = _corners[corner % Hex.Sides];
        return Centre(hex) + new SKPoint(x * HexWidth * size, y * HexHeight * size);
    }

    public Hex? HexAt(SKPoint point)
    {
        // In a row of their own, hexagons are what lies nearest to their centres. They are squashed here.
        const float Squash = HexWidth * 0.8660254f / HexHeight;
        var column = (int)MathF.Round((point.X - Side - HexWidth / 2) / ColumnWidth);
        var row = (int)MathF.Round((point.Y - Above) / HexHeight);
        var nearest = new Hex(column, row).Around.Append(new Hex(column, row)).MinBy(hex => Distance(Centre(hex)));
        return Has(nearest) ? nearest : null;

        float Distance(SKPoint centre) => new SKPoint(centre.X - point.X, (centre.Y - point.Y) * Squash).LengthSquared;
    }
}
