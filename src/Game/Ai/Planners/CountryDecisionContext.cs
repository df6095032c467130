namespace Kestrava.Game.Ai;

/// <summary>How a computer country stands this month. All its plans start from here.</summary>
public sealed record CountryDecisionContext
{
    /// <summary>Months since the start of the game.</summary>
    public int month { get; init; }

    public float money { get; init; }

    public float monthIncome { get; init; }

    public float monthSpend { get; init; }

    public float balance => monthIncome - monthSpend;

    /// <summary>How many months of spending the treasury covers.</summary>
    public float budgetMonths => money / Math.Max(1, monthSpend);

    /// <summary>How poor the country is, from 0 to 1.</summary>
    public float weakness01 { get; init; }

    /// <summary>The units that the country may keep at most, and how many it wants to keep now.</summary>
    public int armyMaxCap { get; init; }

    public int armyCap { get; init; }

    public int ourArmy { get; init; }

    /// <summary>From rebels in the country.</summary>
    public float internalRisk01 { get; init; }

    public NeighbourhoodView Neighbours { get; init; } = NeighbourhoodView.Empty;

    public float avgNeighborRel => Neighbours.avgNeighborRel;

    public float maxThreat01 => Neighbours.maxThreat01;

    public bool hasAggressiveNeighbor => Neighbours.hasAggressiveNeighbor;

    public float avgGovCompat01 => Neighbours.avgGovCompat01;

    public float avgHistoryTrust01 => Neighbours.avgHistoryTrust01;

    public int provincesCount { get; init; }

    public int milFactoriesCount { get; init; }

    public int milFactoriesNeed { get; init; }

    public int milFactoriesDeficit => Math.Max(milFactoriesNeed - milFactoriesCount, 0);

    public int airportsCount { get; init; }

    public int airportsNeed { get; init; }

    public int airportsDeficit => Math.Max(airportsNeed - airportsCount, 0);

    public int shipyardsCount { get; init; }

    public int shipyardsNeed { get; init; }

    public int shipyardsDeficit => Math.Max(shipyardsNeed - shipyardsCount, 0);

    public bool hasShipyard => shipyardsCount > 0;

    public bool canBuildShipyard { get; init; }
}

/// <summary>What a country thinks of those around it. The values are those of a country that has no neighbours.</summary>
public sealed record NeighbourhoodView
{
    public static NeighbourhoodView Empty { get; } = new();

    /// <summary>From 0 to 200.</summary>
    public float avgNeighborRel { get; init; } = 100;

    public float maxThreat01 { get; init; }

    public bool hasAggressiveNeighbor { get; init; }

    /// <summary>The units of the best armed neighbour that hates the country.</summary>
    public int HostileArmy { get; init; }

    /// <summary>How well the forms of government get along.</summary>
    public float avgGovCompat01 { get; init; } = 0.5f;

    public float avgHistoryTrust01 { get; init; } = 0.5f;
}
