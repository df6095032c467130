namespace Kestrava.Engine.Geography;

/// <summary>
/// A place on the world's plane: x = longitude / 360, y = latitude / 180, so both run from -0.5 to 0.5 and
/// north is up. Distances that matter to the game are in km on the globe; the plane is for drawing and picking.
/// </summary>
public readonly record struct MapPoint(float X, float Y)
{
    /// <summary>The middle of the plane, which the rules read as "no place".</summary>
    public static MapPoint None => default;

    public double Longitude => X * 360.0;

    public double Latitude => Y * 180.0;

    public static MapPoint FromDegrees(double longitude, double latitude) =>
        new((float)(longitude / 360), (float)(latitude / 180));

    /// <summary>The nearest place on the plane: a wide window also shows what lies beside it.</summary>
    // No property: a record tells its properties, and this one would tell itself without end.
    public MapPoint OnMap() => new(Math.Clamp(X, -0.5f, 0.5f), Math.Clamp(Y, -0.5f, 0.5f));

    /// <summary>The point a share of the way to another, along the plane.</summary>
    public MapPoint Towards(MapPoint other, float share) => new(X + (other.X - X) * share, Y + (other.Y - Y) * share);

    /// <summary>The straight distance on the plane.</summary>
    public float PlaneDistance(MapPoint other) => MathF.Sqrt(PlaneDistanceSquared(other));

    public float PlaneDistanceSquared(MapPoint other)
    {
        var x = X - other.X;
        var y = Y - other.Y;
        return x * x + y * y;
    }

    /// <summary>The point so far away in a direction, told in degrees clockwise from north. For short ways.</summary>
    public MapPoint Away(float km, float degrees)
    {
        var (east, north) = MathF.SinCos(degrees * MathF.PI / 180);
        return new MapPoint(
            X + east * km / (float)(2 * Globe.KmPerY * Globe.ShrinkAt(Y)),
            Y + north * km / (float)Globe.KmPerY);
    }

    /// <summary>The direction of another point as seen from here, in degrees clockwise from north.</summary>
    public float HeadingTo(MapPoint other)
    {
        // A unit of x is twice as long as a unit of y at the equator.
        var east = (other.X - X) * 2 * (float)Globe.ShrinkAt(Y);
        return (MathF.Atan2(east, other.Y - Y) * (180 / MathF.PI) + 360) % 360;
    }

    /// <summary>The distance along the globe in km.</summary>
    public float KmTo(MapPoint other) => Globe.DistanceKm(this, other);
}
