using Kestrava.Engine.Geography;
using SkiaSharp;

namespace Kestrava.MapBuilder.Sources;

/// <summary>The heights of the earth, one every 20 km.</summary>
public sealed class Heights
{
    /// <summary>What one shade of grey stands for.</summary>
    private const int MetresPerStep = 25;

    /// <summary>How far around a point its difference reaches: two points, since one shows no slope.</summary>
    private const double ReachKm = 40;

    private readonly byte[] _steps;

    private Heights(byte[] steps) => _steps = steps;

    public static Heights Read()
    {
        using var picture = EarthPicture.Read(SourceFolder.Heights, SKColorType.Gray8);
        return new Heights(picture.GetPixelSpan().ToArray());
    }

    public int MetresAt(int column, int row) =>
        _steps[Math.Clamp(row, 0, EarthPicture.Rows - 1) * EarthPicture.Columns + (column & (EarthPicture.Columns - 1))] * MetresPerStep;

    /// <summary>By how much the highest point nearby lies above the lowest.</summary>
    public int DifferenceAt(int column, int row)
    {
        var here = PlaceOf(column, row);
        var rows = (int)(ReachKm / here.KmTo(PlaceOf(column, row + 1)));
        var columns = (int)(ReachKm / here.KmTo(PlaceOf(column + 1, row)));
        var (lowest, highest) = (int.MaxValue, 0);
        for (var y = row - rows; y <= row + rows; y++)
        {
            for (var x = column - columns; x <= column + columns; x++)
            {
                if (here.KmTo(PlaceOf(x, y)) > ReachKm)
                    continue;
                var height = MetresAt(x, y);
                (lowest, highest) = (Math.Min(lowest, height), Math.Max(highest, height));
            }
        }
        return highest - lowest;
    }

    private static MapPoint PlaceOf(int column, int row) => Plane.ToMap(EarthPicture.PlaceOf(column, row));
}
