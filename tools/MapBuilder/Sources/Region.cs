using System.Text.Json;
using NetTopologySuite.Geometries;

namespace Kestrava.MapBuilder.Sources;

/// <summary>A first-level region of the source layer: a state, county, oblast or municipality.</summary>
/// <param name="Code">The layer's key, such as "NOR-917".</param>
/// <param name="Holder">The three letters of the country that the layer gives it to.</param>
/// <param name="Name">The English name.</param>
/// <param name="Part">The larger part of the country that it belongs to, where the layer knows one.</param>
/// <param name="Land">Its land on the plane.</param>
public sealed record Region(string Code, string Holder, string Name, string? Part, Geometry Land)
{
    public static List<Region> ReadAll()
    {
        using var file = File.OpenRead(SourceFolder.Regions);
        using var layer = JsonDocument.Parse(file);
        return [.. layer.RootElement.GetProperty("features").EnumerateArray().Select(Read)];
    }

    private static Region Read(JsonElement feature)
    {
        var properties = feature.GetProperty("properties");
        var code = properties.GetProperty("adm1_code").GetString()!;
        var name = Text("name_en") ?? Text("name") ?? Text("admin") ?? code;
        return new Region(code, Text("adm0_a3")!, name, Text("region"), ReadLand(feature.GetProperty("geometry")));

        string? Text(string key) =>
            properties.TryGetProperty(key, out var value) && value.ValueKind == JsonValueKind.String ? value.GetString() : null;
    }

    private static MultiPolygon ReadLand(JsonElement geometry)
    {
        var coordinates = geometry.GetProperty("coordinates");
        var polygons = geometry.GetProperty("type").ValueEquals("Polygon") ? [coordinates] : coordinates.EnumerateArray().ToArray();
        return Plane.Factory.CreateMultiPolygon([.. polygons.Select(ReadPolygon).Where(polygon => !polygon.IsEmpty)]);
    }

    private static Polygon ReadPolygon(JsonElement polygon)
    {
        var rings = polygon.EnumerateArray().Select(ReadRing).Where(ring => ring.Length >= 4).Select(Plane.Factory.CreateLinearRing).ToArray();
        return rings.Length == 0 ? Polygon.Empty : Plane.Factory.CreatePolygon(rings[0], rings[1..]);
    }

    /// <summary>Rounding makes some neighbouring points one.</summary>
    private static Coordinate[] ReadRing(JsonElement ring)
    {
        var points = new CoordinateList();
        foreach (var point in ring.EnumerateArray())
            points.Add(Plane.At(point[0].GetDouble(), point[1].GetDouble()), allowRepeated: false);
        return points.ToCoordinateArray();
    }
}
