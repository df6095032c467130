using Kestrava.Game.Core;

namespace Kestrava.Game.Menu;

/// <summary>The rank that an experience gives, and the one after it. At the top there is none.</summary>
public readonly record struct RankPlace(RankConfig Current, RankConfig? Next)
{
    public static RankPlace Of(IReadOnlyList<RankConfig> ranks, float experience)
    {
        var next = 1;
        while (next < ranks.Count && ranks[next].rankExperience <= experience)
            next++;
        return new RankPlace(ranks[next - 1], next < ranks.Count ? ranks[next] : null);
    }
}
