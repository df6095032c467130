using Avalonia;
using Kestrava.Engine.Geography;
using Kestrava.Game.Map;
using SkiaSharp;

namespace Kestrava.Desktop.Map;

/// <summary>All that the map's view draws: the land as a picture, and over it what moves.</summary>
internal sealed class MapLayers
{
    private readonly MapNames _names;
    private readonly LandPicture _land;
    private readonly OverlayPainter _overlay;
    private MapMoment? _moment;
    private MapContent? _content;
    private (int Land, int Overlay) _shown;

    public MapLayers(World world)
    {
        var shapes = MapShapes.Of(world);
        _names = new MapNames(new NamePlanner(shapes));
        _land = new LandPicture(new LandPainter(shapes).Paint);
        _overlay = new OverlayPainter(shapes);
    }

    public bool IsSettled => _names.IsSettled && _land.IsSettled;

    public void Follow(MapMoment moment)
    {
        _moment = moment;
        _content = _names.ContentFor(moment.Map.Snapshot, moment.View);
        _land.Follow(moment.View, _content);
        _overlay.Follow(moment, _content);
    }

    /// <summary>Whether the last frame shows something else than the one before. Asking again gives false.</summary>
    /// <param name="pointer">The pixel under the pointer, if that is on the map.</param>
    public bool HasChanged(SKPoint? pointer)
    {
        var before = _shown;
        _shown = (_land.Count, _overlay.SignatureOf(_moment!, _content!, pointer));
        return _shown != before;
    }

    /// <summary>The army whose figure or plates cover a point of the picture.</summary>
    public ArmyHit? ArmyAt(SKPoint pixel) => _moment is null ? null : _overlay.ArmyAt(_moment, pixel);

    /// <inheritdoc cref="ArmyLayer.FootOf"/>
    public SKPoint? FootOf(MovingObject army) => _overlay.FootOf(army);

    /// <inheritdoc cref="OverlayPainter.PlaceOfTagAt"/>
    public SKPoint? PlaceOfTagAt(SKPoint pixel) => _overlay.PlaceOfTagAt(pixel);

    /// <inheritdoc cref="CountryNamePainter.LettersOf"/>
    public IEnumerable<SKRect> LettersOf(int country) =>
        _moment is null || _content is null ? [] : CountryNamePainter.LettersOf(country, _moment.View, _content);

    /// <summary>Takes down the present frame.</summary>
    /// <param name="bounds">Where the window draws it.</param>
    /// <param name="pointer">The pixel under the pointer, if that is on the map.</param>
    public MapDrawing? Draw(Rect bounds, SKPoint? pointer) =>
        _moment is null ? null : new MapDrawing(bounds, _land, _moment, _overlay.Record(_moment, _content!, pointer));
}
