using System.Numerics;
using Kestrava.Engine;

namespace Kestrava.Workshop.Playground;

/// <summary>
/// A flat field to try small things on. They stand at points in space, with the floor at height 0, touch where their
/// circles meet, and are seen from above.
/// </summary>
public sealed class Field : Component
{
    private readonly HashSet<char> _coming = [];
    private readonly HashSet<char> _keys = [];
    private readonly List<SightLine> _lines = [];
    private Body? _held;

    public static Vector3 Gravity { get; } = new(0, -9.81f, 0);

    /// <summary>The field of the running scene.</summary>
    public static Field Current => Scenes.Find<Field>() ?? throw new InvalidOperationException("This scene has no field.");

    /// <summary>Where the next thing is put.</summary>
    public Vector3 Mark { get; private set; }

    /// <summary>Lines that were drawn to find a fault; they fade by themselves.</summary>
    public IReadOnlyList<SightLine> Lines => _lines;

    /// <summary>Raised when the mouse is pressed over a thing.</summary>
    public EventList<Body> Pressed { get; } = new();

    private IEnumerable<Body> Things => Owner.Children.Select(child => child.GetComponent<Body>()).OfType<Body>();

    public Body Put(string name, Vector3 place, float radius = 0.5f) => Body.Make(name, Owner, place, radius);

    public IEnumerable<T> All<T>() where T : class => Owner.ComponentsInChildren<T>();

    public IEnumerable<Body> Touching(Vector3 centre, float radius) => All<Body>().Where(body => body.IsSolid && body.Touches(centre, radius));

    public void Draw(Vector3 from, Vector3 way, float seconds) => _lines.Add(new SightLine(from, from + way, Clock.Time + seconds));

    /// <summary>Takes hold of the smallest thing under the pointer, or marks the free place.</summary>
    public void Press(Vector3 point)
    {
        _held = Things.Where(thing => Vector3.Distance(thing.Position with { Y = 0 }, point) <= thing.Radius).MinBy(thing => thing.Radius);
        if (_held is null)
            Mark = point;
        else
            Pressed.Raise(_held);
    }

    public void Drag(Vector3 point)
    {
        if (_held is { IsAlive: true })
            _held.Position = point with { Y = _held.Position.Y };
    }

    public void Release() => _held = null;

    public void PressKey(char key) => _coming.Add(key);

    /// <summary>Whether the key has gone down since the last frame.</summary>
    public bool IsKeyPressed(char key) => _keys.Contains(key);

    protected override void OnFrame()
    {
        _keys.Clear();
        _keys.UnionWith(_coming);
        _coming.Clear();
        _lines.RemoveAll(line => line.End < Clock.Time);
    }
}

/// <summary>A line in space that is seen until a point of time.</summary>
public readonly record struct SightLine(Vector3 From, Vector3 To, double End);
