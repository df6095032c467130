namespace Kestrava.Game.Ai;

/// <summary>A country's budget, calm and war industry, as its economic plans see them.</summary>
public sealed record EconomyDecisionContext
{
    public float money { get; init; }

    /// <summary>What a month leaves.</summary>
    public float balance { get; init; }

    /// <summary>How many months of spending the treasury covers, 60 at most.</summary>
    public float budgetMonths { get; init; }

    /// <summary>How poor the country is.</summary>
    public float econWeak01 { get; init; }

    public float stability01 { get; init; }

    /// <summary>From rebels in the country.</summary>
    public float internalRisk01 { get; init; }

    public bool isWar { get; init; }

    public bool canBuildShipyard { get; init; }

    // How many buildings are missing
    public int milFactoriesDeficit { get; init; }

    public int airportsDeficit { get; init; }

    public int shipyardsDeficit { get; init; }

    public bool hasMinimalWarIndustry => milFactoriesDeficit + airportsDeficit + shipyardsDeficit == 0;

    /// <summary>The money will soon be gone.</summary>
    public bool budgetCritical => budgetMonths < 3 || balance < 0 && budgetMonths < 6;
}
