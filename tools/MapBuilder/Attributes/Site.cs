using Kestrava.Engine.Geography;
using Kestrava.MapBuilder.Sources;
using NetTopologySuite.Geometries;
using Polygon = NetTopologySuite.Geometries.Polygon;

namespace Kestrava.MapBuilder.Attributes;

/// <summary>A province of the finished world, seen as a place where people live and build.</summary>
/// <param name="Index">Its number in the game.</param>
/// <param name="Name">What it is called today.</param>
/// <param name="Owners">Who holds it in each period.</param>
/// <param name="Land">Its land.</param>
/// <param name="Km2">How much land it has.</param>
/// <param name="Centre">A place well inside it.</param>
/// <param name="HasPort">Whether ships can be built there.</param>
public sealed record Site(int Index, string Name, Owners Owners, Geometry Land, double Km2, MapPoint Centre, bool HasPort)
{
    /// <summary>Reads the shapes and the owners as they stand in the game's files.</summary>
    public static List<Site> ReadAll(IReadOnlyList<Country> countries)
    {
        var world = WorldFile.Read(Path.Combine(SourceFolder.World, WorldFile.FileName));
        var periods = Country.Years.ToDictionary(year => year, year => Period.Read(SourceFolder.PeriodOf(year)).Provinces);
        return [.. world.Provinces.Skip(1).Select(Read)];

        Site Read(ProvinceShape shape)
        {
            var land = Plane.Factory.CreateMultiPolygon([.. shape.Parts.Select(ToPolygon)]);
            var owners = new Owners(CodeIn(2025, shape.Index), CodeIn(1990, shape.Index), CodeIn(1960, shape.Index));
            return new Site(shape.Index, shape.Name, owners, land, Plane.AreaKm2(land), shape.Centre, shape.CanHavePort);
        }

        string CodeIn(int year, int province) => countries[periods[year][province].Owner].Code;
    }

    private static Polygon ToPolygon(LandPart part)
    {
        var rings = part.Rings(Detail.Close).Select(ToRing).ToArray();
        return Plane.Factory.CreatePolygon(rings[0], rings[1..]);
    }

    private static LinearRing ToRing(MapPoint[] ring) =>
        Plane.Factory.CreateLinearRing([.. ring.Append(ring[0]).Select(point => Plane.Rounded(point.X, point.Y))]);
}
