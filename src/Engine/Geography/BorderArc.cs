namespace Kestrava.Engine.Geography;

/// <summary>How closely a line follows the real one: the whole world, a continent, a close view.</summary>
public enum Detail
{
    World,
    Continent,
    Close,
}

/// <summary>
/// A piece of coast or border with the same land part on each side all along. Borders of countries follow the
/// present owners of the two provinces, so they are drawn from arcs and never stored.
/// </summary>
public sealed class BorderArc
{
    /// <summary>Stands for the sea in the place of a land part or province.</summary>
    public const int Sea = -1;

    /// <summary>From this x on, east or west, a point lies on the map's edge.</summary>
    internal const float MapEdge = 0.49999f;

    private readonly MapPoint[][] _points;

    /// <param name="partA">The index of the land part on one side.</param>
    /// <param name="partB">The one on the other side, or <see cref="Sea"/>.</param>
    /// <param name="points">The line for each <see cref="Detail"/>, from the roughest to the finest.</param>
    public BorderArc(int partA, int partB, MapPoint[][] points)
    {
        PartA = partA;
        PartB = partB;
        _points = points;
        Box = MapBox.Around(points[(int)Detail.Close]);
    }

    public int PartA { get; }

    public int PartB { get; }

    public int ProvinceA { get; private set; } = Sea;

    public int ProvinceB { get; private set; } = Sea;

    public bool IsCoast => PartB == Sea;

    /// <summary>True along the map's left and right end, where the plane is cut and nothing is to be drawn.</summary>
    public bool IsMapEdge => IsCoast && Box.Width == 0 && Math.Abs(Box.Left) >= MapEdge;

    public MapBox Box { get; }

    /// <summary>The index of the arc that a ring names; ~n stands for arc n walked backwards.</summary>
    public static int IndexOf(int reference) => reference < 0 ? ~reference : reference;

    public ReadOnlySpan<MapPoint> Points(Detail detail) => _points[(int)detail];

    internal void SetProvinces(int provinceA, int provinceB)
    {
        ProvinceA = provinceA;
        ProvinceB = provinceB;
    }
}
