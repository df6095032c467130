using Kestrava.Game.Country;
using static Kestrava.Game.Country.Share;

namespace Kestrava.Game.Ai;

public static partial class AIBrain
{
    /// <summary>Above this a neighbour counts as aggressive.</summary>
    private const float AggressiveThreat = 0.45f;

    /// <summary>Even a harmless neighbour has some say in the averages.</summary>
    private const float LeastWeight = 0.25f;

    /// <summary>Whoever is liked no more than this may come one day.</summary>
    private const int Hostile = 60;

    private static NeighbourhoodView LookAround(CountryAI country, GameWorld world, int month)
    {
        var (count, hostileArmy) = (0, 0);
        float relations = 0, weights = 0, compatibility = 0, trust = 0, maxThreat = 0;
        foreach (var index in country.Neighbours)
        {
            if (world.Countries.GetCountry(index) is not { } neighbour)
                continue;
            var view = Judge(country, neighbour, month);
            var weight = view.Threat + LeastWeight;
            count++;
            relations += view.Relation;
            weights += weight;
            compatibility += view.Compatibility * weight;
            trust += view.Trust * weight;
            maxThreat = Math.Max(maxThreat, view.Threat);
            if (view.Relation <= Hostile)
                hostileArmy = Math.Max(hostileArmy, neighbour.army.GetAllArmyUnitsCount());
        }
        if (count == 0)
            return NeighbourhoodView.Empty;
        return new NeighbourhoodView
        {
            avgNeighborRel = relations / count,
            maxThreat01 = maxThreat,
            HostileArmy = hostileArmy,
            hasAggressiveNeighbor = maxThreat > AggressiveThreat,
            avgGovCompat01 = compatibility / weights,
            avgHistoryTrust01 = trust / weights,
        };
    }

    private static (float Threat, int Relation, float Compatibility, float Trust) Judge(CountryAI country, ICountry neighbour, int month)
    {
        var record = country.diplomaticReletions.GetCountryRelation(neighbour.CountryIndex);
        var relation = record?.relationIndex ?? 0;
        var compatibility = AIDiplomacy.GetGovCompatibility01(country.government.governmentType, neighbour.government.governmentType);
        var trust = AIDiplomacy.GetHistoryTrust01(record, month);
        var hostility = 0.35f * (1 - compatibility)
            + 0.35f * (1 - trust)
            + 0.05f * (1 + neighbour.government.govBehaviorProfile.expansionBias)
            + 0.1f * (1 + neighbour.government.leaderTraits.aggressiveness);
        var coldness = 0.6f * Clamp01((140 - relation) / 80f);
        var threat = 0.8f * (coldness + 0.25f * GetArmyLead01(country, neighbour)) + 0.2f * Clamp01(hostility);
        return (Clamp01(threat), relation, compatibility, trust);
    }

    /// <summary>How far the other's army is ahead; 1 once it has three times our units.</summary>
    private static float GetArmyLead01(ICountry country, ICountry other)
    {
        var own = country.army.GetAllArmyUnitsCount();
        var theirs = other.army.GetAllArmyUnitsCount();
        if (own == 0)
            return theirs > 0 ? 1 : 0;
        return Clamp01((theirs / (float)own - 1) * 0.5f);
    }
}
