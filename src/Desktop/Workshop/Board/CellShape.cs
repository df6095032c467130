using Avalonia;
using Avalonia.Media;
using Kestrava.Game.Tactical;

namespace Kestrava.Desktop.Workshop.Board;

/// <summary>How large the cells of a flat board are, and where they lie.</summary>
/// <param name="ColumnWidth">From the middle of one column to that of the next.</param>
internal sealed record CellShape(double Width, double Height, double ColumnWidth, params Point[] Corners)
{
    public static readonly CellShape Hexagon =
        new(72, 62.4, 54, new(-36, 0), new(-18, -31.2), new(18, -31.2), new(36, 0), new(18, 31.2), new(-18, 31.2));

    public static readonly CellShape Square = new(60, 60, 60, new(-30, -30), new(30, -30), new(30, 30), new(-30, 30));

    /// <summary>A cell around the zero point.</summary>
    public Geometry Outline { get; } = new PolylineGeometry(Corners, isFilled: true);

    public Point Locate(BoardPoint point) => new(Width / 2 + point.X * ColumnWidth, Height / 2 + point.Y * Height);

    public BoardPoint ToBoard(Point point) => new((float)((point.X - Width / 2) / ColumnWidth), (float)((point.Y - Height / 2) / Height));
}
