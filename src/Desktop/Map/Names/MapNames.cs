using Kestrava.Engine;
using Kestrava.Game.Map;

namespace Kestrava.Desktop.Map;

/// <summary>Keeps the places of country names up to date in the background.</summary>
internal sealed class MapNames(NamePlanner planner)
{
    // New borders and colours are painted first; the names follow once, also when many provinces fall in a row.
    private const int FramesBehind = 15;

    private volatile CountryNames _places = CountryNames.None;
    private MapSnapshot? _planned;
    private MapContent? _content;
    private Task _planning = Task.CompletedTask;
    private int _outdatedFrames;

    public bool IsSettled => _planning.IsCompleted && _outdatedFrames == 0 && _content?.Names == _places;

    /// <summary>The content to paint for the map's present state. The same object as long as nothing changes.</summary>
    public MapContent ContentFor(MapSnapshot map)
    {
        _outdatedFrames = IsUpToDate(map) ? 0 : _outdatedFrames + 1;
        if (_outdatedFrames > FramesBehind && _planning.IsCompleted)
        {
            _planned = map;
            _planning = Task.Run(() => Guarded.Run(() => _places = planner.Plan(map)));
        }
        if (_content is null || _content.Map != map || _content.Names != _places)
            _content = new MapContent(map, _places);
        return _content;
    }

    private bool IsUpToDate(MapSnapshot map)
    {
        if (map == _planned)
            return true;
        if (_planned is null || !map.Owners.SequenceEqual(_planned.Owners) || !map.CountryNames.SequenceEqual(_planned.CountryNames))
            return false;
        // Most changes of the map are of colour alone.
        _planned = map;
        return true;
    }
}
