using Kestrava.Engine;
using Kestrava.Engine.Geography;
using Kestrava.Game.Core;

namespace Kestrava.Game.Map;

/// <summary>
/// A line that draws itself from its first point to its last, such as a route or the flight of a missile. Destroy its
/// object to remove it.
/// </summary>
public sealed class MapLine : MapItem
{
    private const float FadeSeconds = 0.3f;

    private float _age;

    public IReadOnlyList<MapPoint> Points { get; set; } = [];

    public Rgba Colour { get; set; } = new(1, 1, 1, 1);

    public float Width { get; set; } = 1;

    /// <summary>How high the line bends up between its ends: 0 lies flat, 0.5 is the way of a missile.</summary>
    public float ArcElevation { get; set; }

    /// <summary>The length of a dash on the plane; 0 draws without gaps.</summary>
    public float DashInterval { get; set; }

    /// <summary>The time in which the dashes move on by one; 0 holds them.</summary>
    public float DashSeconds { get; set; }

    public float DrawingSeconds { get; set; }

    /// <summary>Seconds after which the finished line fades and goes; without it the line stays.</summary>
    public float? FadeDelay { get; set; }

    /// <summary>How much of the line is drawn by now, from 0 to 1.</summary>
    public float DrawnShare => DrawingSeconds <= 0 ? 1 : Math.Min(1, _age / DrawingSeconds);

    /// <summary>By how many dashes the pattern has moved on.</summary>
    public float DashShift => DashSeconds <= 0 ? 0 : _age / DashSeconds % 1;

    public float Opacity => FadeDelay is { } delay ? Math.Clamp(1 - (_age - DrawingSeconds - delay) / FadeSeconds, 0, 1) : 1;

    protected override void OnFrame()
    {
        _age += Clock.RealFrameTime;
        if (Opacity <= 0)
            Owner.Destroy();
    }
}
