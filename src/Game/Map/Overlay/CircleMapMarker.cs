using Kestrava.Engine;
using Kestrava.Engine.Geography;

namespace Kestrava.Game.Map;

/// <summary>What a circle on the map tells.</summary>
public enum CircleKind
{
    Selection,
    FlightRange,
    StrikeRange,

    /// <summary>Also lights up the shore inside, as troops can land there.</summary>
    LandingRange,
}

/// <summary>A range around an army, in kilometres on the ground. It goes with the army; switch its object off to hide it.</summary>
public sealed class CircleMapMarker : MapItem
{
    public CircleKind Kind { get; set; }

    public float KmRadius { get; private set; }

    public MapPoint Centre => Around.Position;

    internal MovingObject Around { get; set; } = null!;

    public void SetKmRadius(float newKmRadius)
    {
        if (newKmRadius > 0)
            KmRadius = newKmRadius;
        else
            Log.Error("New km radius must be greater than zero!");
    }
}
