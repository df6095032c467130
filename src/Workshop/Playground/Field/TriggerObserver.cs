/*
 * Compares the bodies touching its circle now with those of the frame before, and raises
 * TriggerExit for the gone, then TriggerEnter for the new. Bodies of its own Thing do not count,
 * and one no longer alive leaves without an exit.
 */
using Kestrava.Engine;

namespace Kestrava.Workshop.Playground;

/// <summary>Tells when something comes into the circle of its body, and when it leaves.</summary>
public sealed class TriggerObserver : Behaviour
{
    private List<Body> _inside = [];

    public EventList<Body> TriggerEnter { get; } = new();

    public EventList<Body> TriggerExit { get; } = new();

    protected override void EachFrame()
    {
        var before = _inside;
        _inside = [.. Field.Current.Touching(Body.Position, Body.Radius).Where(other => other.Thing != Body.Thing)];
        foreach (var gone in before.Except(_inside).Where(other => other.IsAlive))
            TriggerExit.Raise(gone);
        foreach (var come in _inside.Except(before))
            TriggerEnter.Raise(come);
    }
}
