using Kestrava.Engine;
using Kestrava.Game.Saving;

namespace Kestrava.Workshop.Playground;

/// <summary>Decides what a piece of loot is worth.</summary>
public sealed class LootSpawner : Behaviour
{
    private int _min;
    private int _max;

    public void SetLootValue(int min, int max) => (_min, _max) = (min, max);

    /// <summary>Loot worth the lower end at least, and less than the upper.</summary>
    public Loot GenerateLoot() => new() { Value = Dice.Rules.Range(_min, _max) };
}
