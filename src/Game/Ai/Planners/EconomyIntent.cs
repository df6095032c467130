namespace Kestrava.Game.Ai;

/// <summary>What a computer country wants to do for its economy next.</summary>
public enum EconomyIntent : byte
{
    DoNothing,
    StabilizeBudget,
    RaiseIncome,
    RisePower,
    RiseRecruit,
    IncreaseStability,
    BuildInfrastructure,
    SupportWarEconomy,
}

public enum EconomyMode : byte
{
    Peace,
    War,
}
