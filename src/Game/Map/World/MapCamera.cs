using Kestrava.Engine;
using Kestrava.Engine.Geography;

namespace Kestrava.Game.Map;

/// <summary>Which part of the world is in view. Rules read and move it; the window draws what it says.</summary>
public sealed class MapCamera
{
    public const float NearestZoom = 0.01f;

    /// <summary>From here a window of the usual shape shows the whole world.</summary>
    public const float FarthestZoom = 1.125f;

    private const float ModelZoom = 0.08f;

    private Flight? _flight;
    private Flight? _shift;
    private float _zoom = FarthestZoom;
    private MapPoint _centre;

    /// <summary>Raised after each change of <see cref="Zoom"/>.</summary>
    public EventList OnChangeZoom { get; } = new();

    public MapPoint Centre
    {
        get => _centre;
        set => _centre = new MapPoint(Math.Clamp(value.X, -0.5f, 0.5f), Math.Clamp(value.Y, -0.5f, 0.5f));
    }

    /// <summary>
    /// The share of the world's height that fits into the view at the equator: small is near. At 0.03 a country of
    /// middle size fills the view; below 0.08 armies show their models.
    /// </summary>
    public float Zoom
    {
        get => _zoom;
        set
        {
            var zoom = Math.Clamp(value, NearestZoom, FarthestZoom);
            if (zoom == _zoom)
                return;
            _zoom = zoom;
            OnChangeZoom.Raise();
        }
    }

    /// <summary>So near that single bombs can be told.</summary>
    public bool IsNear => _zoom < ModelZoom;

    private float HalfWidth => _zoom / 4 * Shape;

    /// <summary>Width of the view divided by its height; the window keeps it up to date.</summary>
    public float Shape { get; set; } = 16f / 9;

    /// <summary>Whether the player may drag the map.</summary>
    public bool AllowsDrag { get; set; } = true;

    /// <summary>Whether the player may zoom with the wheel.</summary>
    public bool AllowsZoom { get; set; } = true;

    public CameraShake Shake { get; } = new();

    public bool IsFlying => _flight is not null;

    /// <summary>The land slides away under the pointer, so that a click would hit another place than was meant.</summary>
    public bool IsShifting => _flight is not null && _flight == _shift;

    /// <summary>Moves to a point in the given time; without a zoom level the present one stays.</summary>
    public void FlyTo(MapPoint target, float seconds, float? zoom = null)
    {
        _flight = new Flight(_centre, target, _zoom, zoom ?? _zoom, seconds);
        if (seconds <= 0)
            Advance(0);
    }

    /// <summary>The zoom at which a box fills a share of the view, within the given limits.</summary>
    public float ZoomFor(MapBox box, float share, float nearest, float farthest)
    {
        // Land away from the equator is drawn larger.
        var height = box.Height / (float)Globe.ShrinkAt(box.Centre.Y);
        return Math.Clamp(Math.Max(height, box.Width * 2 / Shape) / share, nearest, farthest);
    }

    /// <summary>Ends a flight where it is, as when the player takes hold of the map.</summary>
    public void StopFlight() => _flight = null;

    /// <summary>Whether a point is in view. The edge is generous, so that icons do not vanish while half of them shows.</summary>
    public bool Sees(MapPoint point)
    {
        const float Margin = 1.15f;
        return Math.Abs(point.Y - _centre.Y) <= _zoom / 2 * Margin && Math.Abs(point.X - _centre.X) <= HalfWidth * Margin;
    }

    /// <summary>Moves sideways until a point lies there.</summary>
    /// <param name="point">The point to be seen.</param>
    /// <param name="across">How far right of the middle, from -1 at the left edge of the view to 1 at the right one.</param>
    /// <param name="seconds">The time that this takes.</param>
    public void Shift(MapPoint point, float across, float seconds)
    {
        FlyTo(_centre with { X = point.X - across * HalfWidth }, seconds);
        _shift = _flight;
    }

    internal void Advance(float seconds)
    {
        Shake.Advance(seconds);
        if (_flight is not { } flight)
            return;
        flight.Passed += seconds;
        var share = flight.Seconds <= 0 ? 1 : Math.Min(1, flight.Passed / flight.Seconds);
        // Starts and lands softly.
        var eased = share * share * (3 - 2 * share);
        Centre = flight.From.Towards(flight.To, eased);
        // The eye follows factors, not differences.
        Zoom = flight.FromZoom * MathF.Pow(flight.ToZoom / flight.FromZoom, eased);
        // A listener of the zoom may have sent the camera elsewhere.
        if (share >= 1 && _flight == flight)
            _flight = null;
    }

    private sealed class Flight(MapPoint from, MapPoint to, float fromZoom, float toZoom, float seconds)
    {
        public MapPoint From { get; } = from;

        public MapPoint To { get; } = to;

        public float FromZoom { get; } = fromZoom;

        public float ToZoom { get; } = Math.Clamp(toZoom, NearestZoom, FarthestZoom);

        public float Seconds { get; } = seconds;

        public float Passed { get; set; }
    }
}
