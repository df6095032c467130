using Kestrava.Engine.Geography;
using SkiaSharp;

namespace Kestrava.Desktop.Map;

/// <summary>The world's shapes on the drawn plane, in four levels of detail.</summary>
internal sealed class MapShapes(World world)
{
    // From how many pixels per unit of the plane on the next finer level shows.
    private const float ContinentScale = 0.22f;
    private const float CloseScale = 0.9f;
    private const float NearScale = 2;

    private readonly DetailedShapes _world = new(world, Detail.World);
    private readonly DetailedShapes _continent = new(world, Detail.Continent);
    private readonly DetailedShapes _close = new(world, Detail.Close);
    private readonly DetailedShapes _near = new(world, Detail.Close, isRoughened: true);

    private static MapShapes? _last;

    public World World => world;

    public SKRect[] ProvinceBoxes { get; } = [.. world.Provinces.Select(province => MapPlane.From(province.Box))];

    public SKRect[] ArcBoxes { get; } = [.. world.Arcs.Select(arc => MapPlane.From(arc.Box))];

    public SKPoint[] Centres { get; } = [.. world.Provinces.Select(province => MapPlane.From(province.Centre))];

    public Towns Towns => field ??= new Towns(this);

    public Roads Roads => field ??= new Roads(this);

    public Woods Woods => field ??= new Woods(this);

    /// <summary>The shapes of a world; all its pictures share them.</summary>
    public static MapShapes Of(World world)
    {
        // Two threads may both make them; nothing but time is lost.
        var last = _last;
        return last?.World == world ? last : _last = new MapShapes(world);
    }

    /// <summary>The roughest shapes that look right at a scale.</summary>
    public DetailedShapes For(float scale) => scale switch
    {
        >= NearScale => _near,
        >= CloseScale => _close,
        >= ContinentScale => _continent,
        _ => _world,
    };
}
