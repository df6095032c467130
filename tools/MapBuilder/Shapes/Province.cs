using NetTopologySuite.Geometries;
using NetTopologySuite.IO;

namespace Kestrava.MapBuilder.Shapes;

/// <summary>A province before it has its number.</summary>
/// <param name="Regions">The codes of the regions whose land it has; a cut region gives land to several.</param>
/// <param name="RegionName">The name of the main region.</param>
/// <param name="IsWhole">Whether it is that region, give or take some smaller ones.</param>
/// <param name="Owners">Who holds it in each period.</param>
/// <param name="Land">Its land in full detail, with every point of its neighbours' borders.</param>
public sealed record Province(string[] Regions, string RegionName, bool IsWhole, Owners Owners, Geometry Land)
{
    /// <summary>Keeps the result of the long work for the next run.</summary>
    public static void WriteAll(string path, IReadOnlyList<Province> provinces)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        using var writer = new BinaryWriter(File.Create(path));
        writer.Write(provinces.Count);
        foreach (var province in provinces)
        {
            var (regions, name, isWhole, owners, land) = province;
            var bytes = land.AsBinary();
            writer.Write(string.Join(' ', regions));
            writer.Write(name);
            writer.Write(isWhole);
            writer.Write(string.Join(' ', owners.In2025, owners.In1990, owners.In1960));
            writer.Write(bytes.Length);
            writer.Write(bytes);
        }
    }

    public static List<Province> ReadAll(string path)
    {
        using var reader = new BinaryReader(File.OpenRead(path));
        var provinces = new List<Province>();
        var shapes = new WKBReader(new NetTopologySuite.NtsGeometryServices(Plane.Precision));
        for (var left = reader.ReadInt32(); left > 0; left--)
        {
            var regions = reader.ReadString().Split(' ');
            var name = reader.ReadString();
            var isWhole = reader.ReadBoolean();
            var owners = reader.ReadString().Split(' ');
            var land = shapes.Read(reader.ReadBytes(reader.ReadInt32()));
            provinces.Add(new Province(regions, name, isWhole, new Owners(owners[0], owners[1], owners[2]), land));
        }
        return provinces;
    }
}
