using Kestrava.Engine;

namespace Kestrava.Game.Country;

/// <summary>Picks by weight. The order of the entries counts: the same draw finds the same key only in the same order.</summary>
public static class WeightedRandomUtil
{
    public static OrderedDictionary<TKey, int> Clone<TKey>(OrderedDictionary<TKey, int> weights) where TKey : notnull => new(weights);

    /// <summary>Makes a key more or less likely; an unknown one joins at the end, and no weight falls below 0.</summary>
    public static void Change<TKey>(OrderedDictionary<TKey, int> weights, TKey key, int change) where TKey : notnull
    {
        weights.TryGetValue(key, out var weight);
        weights[key] = Math.Max(0, weight + change);
    }

    /// <summary>A key that is not excluded, by weight; the first one where no weight is left, and the zero value where no key is.</summary>
    public static TKey? PickWeighted<TKey>(OrderedDictionary<TKey, int> weights, IReadOnlyCollection<TKey>? excluded = null) where TKey : notnull
    {
        var entries = weights.Where(entry => excluded?.Contains(entry.Key) != true).ToList();
        var draw = Dice.Rules.Range(0, entries.Sum(entry => Math.Max(0, entry.Value)));
        foreach (var (key, weight) in entries)
        {
            if (draw < weight)
                return key;
            draw -= Math.Max(0, weight);
        }
        return entries.Select(entry => entry.Key).FirstOrDefault();
    }
}
