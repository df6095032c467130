/*
 * Keeps Counter equal to the collected worth, written at the start and again whenever the LootData
 * tells of a change. Construct subscribes and OnDestroyed unsubscribes from the LootData held
 * last, so call Construct once.
 */
using System.Globalization;
using Kestrava.Game.Saving;

namespace Kestrava.Workshop.Playground;

/// <summary>Shows the worth of all loot that was found.</summary>
public sealed class LootCounter : Behaviour
{
    private LootData _loot = new();

    public string Counter { get; private set; } = "";

    public void Construct(WorldData worldData)
    {
        _loot = worldData.LootData ??= new LootData();
        _loot.Changed.Add(UpdateCounter);
    }

    protected override void OnStarted() => UpdateCounter();

    protected override void OnDestroyed() => _loot.Changed.Remove(UpdateCounter);

    private void UpdateCounter() => Counter = _loot.Collected.ToString(CultureInfo.InvariantCulture);
}
