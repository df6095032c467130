using System.Buffers.Binary;
using NetTopologySuite.Geometries;

namespace Kestrava.MapBuilder.Sources;

/// <summary>The great lakes of the world, which the layer of regions counts as land.</summary>
public static class Lakes
{
    private const double SmallestKm2 = 5000;

    /// <summary>Reads the outer shores from a shape file: records of polygons with the first point of each ring.</summary>
    public static List<Polygon> ReadAll()
    {
        var file = File.ReadAllBytes(SourceFolder.Lakes).AsSpan();
        var lakes = new List<Polygon>();
        for (var record = 100; record < file.Length; record += 8 + 2 * BinaryPrimitives.ReadInt32BigEndian(file[(record + 4)..]))
        {
            var shape = file[(record + 8)..];
            var rings = BinaryPrimitives.ReadInt32LittleEndian(shape[36..]);
            // The first ring is the shore; islands follow, if there are any.
            var points = BinaryPrimitives.ReadInt32LittleEndian(shape[(rings > 1 ? 48 : 40)..]);
            var lake = ReadShore(shape[(44 + 4 * rings)..], points);
            if (Plane.AreaKm2(lake) >= SmallestKm2 && !IsSea(lake) && !IsRiver(lake))
                lakes.Add(lake);
        }
        return lakes;
    }

    private static Polygon ReadShore(ReadOnlySpan<byte> from, int count)
    {
        var shore = new CoordinateList();
        for (var i = 0; i < count; i++)
        {
            var longitude = BinaryPrimitives.ReadDoubleLittleEndian(from[(16 * i)..]);
            var latitude = BinaryPrimitives.ReadDoubleLittleEndian(from[(16 * i + 8)..]);
            shore.Add(Plane.At(longitude > 180 ? longitude - 360 : longitude, latitude), allowRepeated: false);
        }
        shore.CloseRing();
        return shore.Count < 4 ? Polygon.Empty : Plane.Factory.CreatePolygon(shore.ToCoordinateArray());
    }

    /// <summary>The wide courses of the Amazon and others count as lakes in the source, but armies cross them.</summary>
    private static bool IsRiver(Polygon lake) => 4 * Math.PI * lake.Area / (lake.Length * lake.Length) < 0.025;

    /// <summary>The Caspian is water in the layer of regions too, and ships sail it.</summary>
    private static bool IsSea(Polygon lake) => lake.EnvelopeInternal.Contains(Plane.At(51, 42));
}
