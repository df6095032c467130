using NetTopologySuite.Geometries;
using SkiaSharp;

namespace Kestrava.MapBuilder.Sources;

/// <summary>
/// How the pictures of the relief lie on the earth: points in even steps of longitude and latitude, without the far
/// north and south, which the map does not show.
/// </summary>
public static class EarthPicture
{
    public const int Columns = 2048;
    public const int Rows = 808;

    private const int RowsFromPoleToPole = Columns / 2;

    /// <summary>The first one lies at 84 degrees north, the last one at 58 south.</summary>
    private const int FirstRow = 34;

    /// <summary>Reads a picture of the whole earth and keeps what the map shows.</summary>
    public static SKBitmap Read(string path, SKColorType colours)
    {
        using var codec = SKCodec.Create(path) ?? throw new InvalidDataException($"{path} is no picture.");
        // Without a colour space of its own the bitmap gets true shades, which for heights are even steps.
        using var whole = new SKBitmap(codec.Info.Width, codec.Info.Height, colours, SKAlphaType.Opaque);
        if (codec.GetPixels(whole.Info, whole.GetPixels()) != SKCodecResult.Success)
            throw new InvalidDataException($"{path} is damaged.");
        var scale = whole.Width / Columns;
        var part = new SKBitmap();
        whole.ExtractSubset(part, SKRectI.Create(0, FirstRow * scale, whole.Width, Rows * scale));
        return part.Copy();
    }

    /// <summary>The middle of a point on the plane.</summary>
    public static Coordinate PlaceOf(int column, int row) =>
        new((column + 0.5) / Columns - 0.5, 0.5 - (row + FirstRow + 0.5) / RowsFromPoleToPole);

    /// <summary>The point at a place; those around it have the numbers around its own.</summary>
    public static (int Column, int Row) PointAt(double x, double y) =>
        ((int)Math.Floor((x + 0.5) * Columns), (int)Math.Floor((0.5 - y) * RowsFromPoleToPole) - FirstRow);
}
