using Kestrava.Engine.Geography;
using Kestrava.Game.Map;

namespace Kestrava.Desktop.Map;

/// <summary>All that the map's view draws: the land as a picture, and over it what moves.</summary>
internal sealed class MapLayers
{
    private readonly MapNames _names;
    private readonly FrameMaker _frames;

    public MapLayers(World world)
    {
        var shapes = MapShapes.Of(world);
        _names = new MapNames(new NamePlanner(shapes));
        _frames = new FrameMaker(shapes);
        Land = new LandPicture(new MapPainter(shapes));
    }

    public LandPicture Land { get; }

    public MapFrame? Frame { get; private set; }

    public bool IsSettled => _names.IsSettled && Land.IsSettled;

    public void Follow(WorldMap map, MapView view, float pixelScale, int hovered)
    {
        Land.Follow(view, _names.ContentFor(map.Snapshot));
        Frame = _frames.Make(map, view, pixelScale, hovered);
    }
}
