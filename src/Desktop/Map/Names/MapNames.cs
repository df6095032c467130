using Kestrava.Engine;
using Kestrava.Game.Map;

namespace Kestrava.Desktop.Map;

/// <summary>Keeps the places of country names up to date in the background, for the whole world and for what is in view.</summary>
internal sealed class MapNames(NamePlanner planner)
{
    // New borders and colours are painted first; the names follow once, also when many provinces fall in a row.
    private const int FramesBehind = 15;

    // A map that has not moved for so long stands still.
    private const int FramesUntilStill = 12;

    private volatile CountryNames _places = CountryNames.None;
    private MapSnapshot? _planned;
    private MapContent? _content;
    private Task _planning = Task.CompletedTask;
    private int _outdatedFrames;
    private volatile NamesInView _inView = NamesInView.None;
    private (MapView View, CountryNames Names, int Own, bool IsOnlyLand) _written;
    private Task _writing = Task.CompletedTask;
    private MapView _view;
    private int _stillFrames;

    public bool IsSettled => _planning.IsCompleted && _outdatedFrames == 0 && _content?.Names == _places
        && _writing.IsCompleted && _content.NamesInView == _inView && _written == (_view, _places, _content.OwnCountry, _content.Map.IsOnlyLand);

    /// <summary>The content to paint for the map's present state. The same object as long as nothing changes.</summary>
    /// <param name="map">That state.</param>
    /// <param name="view">What is to be seen of it.</param>
    public MapContent ContentFor(MapSnapshot map, MapView view)
    {
        _outdatedFrames = IsUpToDate(map) ? 0 : _outdatedFrames + 1;
        if (_outdatedFrames > FramesBehind && _planning.IsCompleted)
        {
            _planned = map;
            _planning = Task.Run(() => Guarded.Run(() => _places = planner.Plan(map)));
        }
        if (_content is not null && _content.Names != _places)
            DropOldNames(map.CountryNames);
        if (_content is null || _content.Map != map || _content.Names != _places || _content.NamesInView != _inView)
            _content = new MapContent(map, _places) { NamesInView = _inView };
        WriteAnew(_content, view);
        return _content;
    }

    /// <summary>A map that moves on and on would keep them, though the player reads another language now.</summary>
    private void DropOldNames(IReadOnlyList<string> names) =>
        _inView = _inView with { Anew = [.. _inView.Anew.Where(name => name.Name.Text == names[name.Name.Country])] };

    /// <summary>Sets names anew inside what is in view, once that stands still. While it moves, they move with it.</summary>
    private void WriteAnew(MapContent content, MapView view)
    {
        _stillFrames = view == _view ? _stillFrames + 1 : 0;
        _view = view;
        if (_inView.Cut.Count > 0 && _writing.IsCompleted && !view.Area.Contains(_written.View.Centre))
        {
            // What was cut off there may be whole here.
            _inView = _inView with { Cut = NamesInView.None.Cut };
            _written = default;
        }
        var wanted = (view, content.Names, content.OwnCountry, content.Map.IsOnlyLand);
        if (_stillFrames < FramesUntilStill || wanted == _written || !_writing.IsCompleted)
            return;
        _written = wanted;
        _writing = Task.Run(() => Guarded.Run(() => _inView = CountryNamePainter.WriteAnew(view, content)));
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
