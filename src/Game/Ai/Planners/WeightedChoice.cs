using Kestrava.Engine;

namespace Kestrava.Game.Ai;

/// <summary>How computer countries choose: by weight, so that they are neither blind nor easy to foresee.</summary>
internal static class WeightedChoice
{
    private const float Margin = 0.08f;

    /// <summary>The heavier, the likelier. What weighs nothing is never picked if anything else weighs more.</summary>
    public static T PickWeighted<T>((T Value, float Weight)[] choices)
    {
        var left = choices.Sum(choice => choice.Weight) * Dice.Rules.Value;
        var picked = choices[0].Value;
        foreach (var (value, weight) in choices)
        {
            if (weight <= 0)
                continue;
            picked = value;
            left -= weight;
            if (left <= 0)
                break;
        }
        return picked;
    }

    /// <summary>Picks among the best and whatever comes close to it. False if even the best scores too little.</summary>
    public static bool TryPickAmongBest<T>(IReadOnlyCollection<(T Value, float Score)> scored, float least, out T? picked)
    {
        picked = default;
        var best = scored.Select(choice => choice.Score).DefaultIfEmpty().Max();
        if (best < least)
            return false;
        picked = PickWeighted([.. scored.Where(choice => choice.Score >= best - Margin).Select(choice => (choice.Value, choice.Score * choice.Score))]);
        return true;
    }
}
