using Kestrava.Engine;
using Kestrava.Game.Map;

namespace Kestrava.Desktop.Map;

/// <summary>Keeps the places of country names up to date in the background, a moment behind the borders.</summary>
internal sealed class MapNames(NamePlanner planner)
{
    private volatile IReadOnlyList<NamePlace> _places = [];
    private MapSnapshot? _planned;
    private MapContent? _content;
    private Task _planning = Task.CompletedTask;

    public bool IsSettled => _planning.IsCompleted && _content?.Names == _places;

    /// <summary>The content to paint for the map's present state. The same object as long as nothing changes.</summary>
    public MapContent ContentFor(MapSnapshot map)
    {
        if (_planning.IsCompleted && !IsUpToDate(map))
        {
            _planned = map;
            _planning = Task.Run(() => Guarded.Run(() => _places = planner.Plan(map.Owners, map.CountryNames)));
        }
        if (_content is null || _content.Map != map || _content.Names != _places)
            _content = new MapContent(map, _places);
        return _content;
    }

    // Most changes of the map are of colour alone.
    private bool IsUpToDate(MapSnapshot map) =>
        _planned is not null && (map == _planned
            || (map.Owners.SequenceEqual(_planned.Owners) && map.CountryNames.SequenceEqual(_planned.CountryNames)));
}
