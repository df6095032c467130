using Kestrava.Engine.Geography;
using SkiaSharp;

namespace Kestrava.Desktop.Map;

/// <summary>The world's shapes on the drawn plane, made once for each level of detail when it is first needed.</summary>
internal sealed class MapShapes(World world)
{
    private readonly Lazy<DetailedShapes>[] _details =
        [.. Enum.GetValues<Detail>().Select(detail => new Lazy<DetailedShapes>(() => new DetailedShapes(world, detail)))];

    public World World => world;

    public SKRect[] ProvinceBoxes { get; } = [.. world.Provinces.Select(province => MapPlane.From(province.Box))];

    public SKRect[] ArcBoxes { get; } = [.. world.Arcs.Select(arc => MapPlane.From(arc.Box))];

    public SKPoint[] Centres { get; } = [.. world.Provinces.Select(province => MapPlane.From(province.Centre))];

    public DetailedShapes this[Detail detail] => _details[(int)detail].Value;

    /// <summary>The largest piece of a province, without its islands.</summary>
    public SKPath MainRegion(int province, Detail detail) =>
        DetailedShapes.PathOf(world.Provinces[province].Parts.Take(1).SelectMany(part => part.Rings(detail)));
}

/// <summary>The shapes in one level of detail. They are only read, so any thread may draw them.</summary>
internal sealed class DetailedShapes
{
    public DetailedShapes(World world, Detail detail)
    {
        Provinces = new SKPath[world.Provinces.Count];
        Parallel.For(0, Provinces.Length, i => Provinces[i] = PathOf(world.Provinces[i].Parts.SelectMany(part => part.Rings(detail))));
        Arcs = new SKPoint[world.Arcs.Count][];
        Parallel.For(0, Arcs.Length, i => Arcs[i] = MapPlane.From(world.Arcs[i].Points(detail)));
        Lakes = PathOf(world.Lakes);
    }

    public SKPath[] Provinces { get; }

    public SKPoint[][] Arcs { get; }

    public SKPath Lakes { get; }

    public static SKPath PathOf(IEnumerable<MapPoint[]> rings)
    {
        var path = new SKPath { FillType = SKPathFillType.EvenOdd };
        foreach (var ring in rings)
            path.AddPoly(MapPlane.From(ring), close: true);
        return path;
    }
}
