using Kestrava.Engine;
using Kestrava.Engine.Geography;

namespace Kestrava.Game.Map;

/// <summary>A click on the land of a province.</summary>
public readonly record struct ProvinceClick(int Province, int Button);

/// <summary>A click anywhere on the map.</summary>
public readonly record struct MapClick(MapPoint Point, int Button);

public sealed partial class WorldMap
{
    private readonly List<(MapClick Click, long Frame)> _clicks = [];

    /// <summary>Raised for clicks on land.</summary>
    public EventList<ProvinceClick> OnProvinceClick { get; } = new();

    /// <summary>Raised for every click, on land after <see cref="OnProvinceClick"/>.</summary>
    public EventList<MapClick> OnMapClick { get; } = new();

    /// <summary>What the player has clicked since the last frame, for those who look for armies there first.</summary>
    public MapClick? PressedNow { get; private set; }

    /// <summary>
    /// Called by the window when the player has clicked without dragging. The events follow one frame after
    /// <see cref="PressedNow"/>, so that an army hit by the click is already selected then.
    /// </summary>
    public void Click(MapPoint point, int button) => _clicks.Add((new MapClick(point, button), Clock.Frame));

    private void ReportClicks()
    {
        PressedNow = null;
        while (_clicks.Count > 0 && _clicks[0].Frame < Clock.Frame - 1)
        {
            var click = _clicks[0].Click;
            _clicks.RemoveAt(0);
            if (Shapes.PartAt(click.Point) is { } part)
                OnProvinceClick.Raise(new ProvinceClick(part.Province, click.Button));
            OnMapClick.Raise(click);
        }
        if (_clicks.Count > 0)
            PressedNow = _clicks[^1].Click;
    }
}
