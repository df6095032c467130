using Kestrava.MapBuilder.Sources;
using NetTopologySuite.Algorithm.Locate;
using NetTopologySuite.Geometries;

namespace Kestrava.MapBuilder.Attributes;

/// <summary>How high and how steep the land of each province is.</summary>
public sealed class Relief(Heights heights)
{
    public ReliefKind Of(Site site)
    {
        var points = PointsIn(site).DefaultIfEmpty(EarthPicture.PointAt(site.Centre.X, site.Centre.Y)).ToList();
        return Holds(IsMountainous) ? ReliefKind.Mountains : Holds(IsHilly) ? ReliefKind.Hills : ReliefKind.Plains;

        bool Holds(Func<int, int, bool> isSo) => points.Count(point => isSo(point.Column, point.Row)) * 2 >= points.Count;
    }

    private bool IsMountainous(int column, int row)
    {
        var (height, difference) = (heights.MetresAt(column, row), heights.DifferenceAt(column, row));
        return height >= 2500 || difference >= 900 || (height >= 1000 && difference >= 600);
    }

    private bool IsHilly(int column, int row) => heights.DifferenceAt(column, row) >= 250;

    private static IEnumerable<(int Column, int Row)> PointsIn(Site site)
    {
        var box = site.Land.EnvelopeInternal;
        var land = new IndexedPointInAreaLocator(site.Land);
        var (left, top) = EarthPicture.PointAt(box.MinX, box.MaxY);
        var (right, bottom) = EarthPicture.PointAt(box.MaxX, box.MinY);
        for (var row = top; row <= bottom; row++)
        {
            for (var column = left; column <= right; column++)
            {
                if (land.Locate(EarthPicture.PlaceOf(column, row)) != Location.Exterior)
                    yield return (column, row);
            }
        }
    }
}

public enum ReliefKind
{
    Plains,
    Hills,
    Mountains,
}
