/*
 * Adds up modifier values per type; a type that was not added reads as 0, so neither Add nor
 * Balance has to look for missing keys.
 */
using Kestrava.Game.Core;

namespace Kestrava.Game.Country;

/// <summary>What the modifiers of several people come to.</summary>
internal sealed class ModificatorSums
{
    private readonly Dictionary<ModificatorType, float> _sums = [];

    public ModificatorSums()
    {
    }

    public ModificatorSums(IEnumerable<ModificatorElement> elements)
    {
        foreach (var element in elements)
            Add(element.modificatorType, element.value);
    }

    public float this[ModificatorType type] => _sums.GetValueOrDefault(type);

    public void Add(ModificatorType type, float value) => _sums[type] = this[type] + value;

    /// <summary>
    /// With 0.3 up and 0.1 down this gives 0.2; below 0 the downward modifiers prevail.
    /// </summary>
    public float Balance(ModificatorType up, ModificatorType down) => this[up] - this[down];
}
