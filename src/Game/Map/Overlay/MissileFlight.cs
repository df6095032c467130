using Kestrava.Engine;
using Kestrava.Engine.Geography;
using Kestrava.Game.Core;

namespace Kestrava.Game.Map;

/// <summary>
/// The flight of a missile as the map shows it: an arc that rises above its track on the ground. It takes the same time
/// at any speed of the calendar, and holds while the map is paused. Give it back to its pool at the impact.
/// </summary>
public sealed class MissileFlight : MapItem
{
    private float _age;

    public MapPoint From { get; set; }

    public MapPoint To { get; set; }

    /// <summary>What the missile follows; nothing if it flies to a place.</summary>
    public MovingObject? Target { get; set; }

    public float Seconds { get; set; }

    public Sprite? Picture { get; set; }

    /// <summary>How much of the way lies behind the missile, from 0 to 1.</summary>
    public float Share => Seconds <= 0 ? 1 : Math.Min(1, _age / Seconds);

    protected override void Forget() => (_age, Target) = (0, null);

    protected override void OnFrame()
    {
        if (Map is not { IsStill: true })
            _age += Clock.RealFrameTime;
        if (Target is { IsAlive: true } target)
            To = target.Position;
    }
}
