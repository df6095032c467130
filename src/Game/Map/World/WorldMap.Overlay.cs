using Kestrava.Engine;
using Kestrava.Engine.Geography;
using Kestrava.Game.Core;

namespace Kestrava.Game.Map;

/// <summary>What lies over the land. The window draws these lists anew in each frame.</summary>
public sealed partial class WorldMap
{
    private readonly List<MovingObject> _movingObjects = [];
    private readonly List<GameMarker> _markers = [];
    private readonly List<CircleMapMarker> _circles = [];
    private readonly List<MissileFlight> _missiles = [];
    private readonly List<MapBlast> _blasts = [];
    private readonly List<ProvinceBlink> _blinks = [];

    public IReadOnlyList<MovingObject> MovingObjects => _movingObjects;

    public IReadOnlyList<GameMarker> Markers => _markers;

    public IReadOnlyList<CircleMapMarker> Circles => _circles;

    public IReadOnlyList<MissileFlight> Missiles => _missiles;

    public IReadOnlyList<MapBlast> Blasts => _blasts;

    public IReadOnlyList<ProvinceBlink> Blinks => _blinks;

    /// <summary>The province whose window is open, so that it can be told from its neighbours; 0 for none.</summary>
    public int OpenProvince { get; set; }

    /// <summary>The army under the pointer, if any; the window tells.</summary>
    public MovingObject? PointedArmy { get; set; }

    /// <summary>The pointer is on the map, not on something before it.</summary>
    public bool IsPointedAt { get; set; }

    /// <summary>The place under the pointer, if that is on the map; the window tells.</summary>
    public MapPoint? PointedPlace { get; set; }

    public MissileFlight LaunchMissile(MapPoint from, MapPoint to, float seconds, Sprite? picture) =>
        Pools.Missiles.Take(missile =>
        {
            missile.From = from;
            missile.To = to;
            missile.Seconds = seconds;
            missile.Picture = picture;
        });

    /// <summary>Shows an explosion.</summary>
    /// <param name="place">Where it is.</param>
    /// <param name="nuclearKmRadius">How far a nuclear one reaches; without it, a bomb or a small missile goes off.</param>
    public void Explode(MapPoint place, float nuclearKmRadius = 0) =>
        Pools.Blasts.Take(blast =>
        {
            blast.Place = place;
            blast.KmRadius = nuclearKmRadius;
        });

    /// <summary>Lets a province flash between two colours, changing as often a second as the speed says.</summary>
    public void BlinkProvince(int provinceIndex, Rgba32 startColour, Rgba32 endColour, float seconds, float speed) =>
        SceneObject.With<ProvinceBlink>(Owner, blink =>
        {
            blink.Province = provinceIndex;
            blink.StartColour = startColour;
            blink.EndColour = endColour;
            blink.Seconds = seconds;
            blink.Speed = speed;
        });

    /// <summary>The objects of a kind within a distance of a point, in the order in which they came to the map.</summary>
    public List<T> ObjectsWithin<T>(MapPoint centre, float km) where T : MovingObject
    {
        var found = new List<T>();
        // Degrees of latitude are cheap to compare and rule out nearly everything.
        var height = km / (float)Globe.KmPerY;
        foreach (var item in _movingObjects)
        {
            if (item is T { IsActiveAndEnabled: true } near && Math.Abs(near.Position.Y - centre.Y) <= height && near.Position.KmTo(centre) <= km)
                found.Add(near);
        }
        return found;
    }

    internal void Add(MapItem item) => ListOf(item).Add(item);

    internal void Remove(MapItem item) => ListOf(item).Remove(item);

    private System.Collections.IList ListOf(MapItem item) => item switch
    {
        MovingObject => _movingObjects,
        GameMarker => _markers,
        CircleMapMarker => _circles,
        MissileFlight => _missiles,
        MapBlast => _blasts,
        ProvinceBlink => _blinks,
        _ => throw new ArgumentException($"The map has no list for a {item.GetType().Name}.", nameof(item)),
    };
}
