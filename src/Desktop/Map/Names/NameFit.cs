using SkiaSharp;

namespace Kestrava.Desktop.Map;

/// <summary>A stretch of a line that is free for a name, and the text that fits there. Lengths are in cells of the grid.</summary>
/// <param name="Line">The line through the land.</param>
/// <param name="Text">The name, in one line or two.</param>
/// <param name="Middle">Where on the line its middle lies.</param>
/// <param name="Length">How long the stretch is.</param>
/// <param name="Size">The height of capitals.</param>
/// <param name="Score">How good it looks beside other fits.</param>
internal readonly record struct NameFit(NameLine Line, NameText Text, float Middle, float Length, float Size, float Score)
{
    /// <param name="country">Whose name it is.</param>
    /// <param name="grid">The cells.</param>
    /// <param name="widestSpacing">The most room to add between two letters, in heights of capitals.</param>
    public NamePlace Write(int country, LandGrid grid, float widestSpacing)
    {
        var (line, middle, isStraight) = (Line, Middle, Text.IsBlock);
        var size = Size * LandGrid.CellSize;
        return Text.Place(country, size, Length * NameLine.LengthShare * LandGrid.CellSize, size * widestSpacing, distance =>
        {
            var (x, y, angle) = line.At(middle, isStraight ? 0 : distance / LandGrid.CellSize);
            var (sin, cos) = isStraight ? MathF.SinCos(angle) : default;
            return (grid.ToPlane(x, y) + new SKPoint(distance * cos, distance * sin), angle);
        });
    }
}
