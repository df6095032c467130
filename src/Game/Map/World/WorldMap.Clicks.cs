using Kestrava.Engine;
using Kestrava.Engine.Geography;

namespace Kestrava.Game.Map;

/// <summary>A click on the land of a province.</summary>
public readonly record struct ProvinceClick(int Province, int Button);

/// <summary>A click anywhere on the map.</summary>
/// <param name="Point">The place on the ground.</param>
/// <param name="Button">0 for the left button, 1 for the right one.</param>
/// <param name="Army">The army whose figure or plate was hit, wherever on the ground it stands.</param>
public readonly record struct MapClick(MapPoint Point, int Button, MovingObject? Army = null);

public sealed partial class WorldMap
{
    private readonly List<(MapClick Click, long Frame)> _clicks = [];

    /// <summary>Raised for clicks on an army, which then mean no province.</summary>
    public EventList<MapClick> OnArmyClick { get; } = new();

    /// <summary>Raised for clicks on land.</summary>
    public EventList<ProvinceClick> OnProvinceClick { get; } = new();

    /// <summary>Raised for every click, after <see cref="OnArmyClick"/> or <see cref="OnProvinceClick"/>.</summary>
    public EventList<MapClick> OnMapClick { get; } = new();

    /// <summary>What the player has clicked since the last frame, for those who look for armies there first.</summary>
    public MapClick? PressedNow { get; private set; }

    /// <summary>
    /// Called by the window when the player has clicked without dragging. The events follow one frame after
    /// <see cref="PressedNow"/>, so that an army hit by the click is already selected then.
    /// </summary>
    /// <param name="point">The place on the ground.</param>
    /// <param name="button">0 for the left button, 1 for the right one.</param>
    /// <param name="army">The army that the player saw at the pointer. Of several, the window takes the one that was meant.</param>
    public void Click(MapPoint point, int button, MovingObject? army = null) =>
        _clicks.Add((new MapClick(point, button, army), Clock.Frame));

    private void ReportClicks()
    {
        PressedNow = null;
        while (_clicks.Count > 0 && _clicks[0].Frame < Clock.Frame - 1)
        {
            var click = _clicks[0].Click;
            _clicks.RemoveAt(0);
            if (click.Army is { IsAlive: true })
                OnArmyClick.Raise(click);
            else if (Shapes.PartAt(click.Point) is { } part)
                OnProvinceClick.Raise(new ProvinceClick(part.Province, click.Button));
            OnMapClick.Raise(click);
        }
        if (_clicks.Count > 0)
            PressedNow = _clicks[^1].Click;
    }
}
