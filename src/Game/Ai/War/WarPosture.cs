namespace Kestrava.Game.Ai;

/// <summary>What a country at war is mostly about.</summary>
public enum WarPosture : byte
{
    None,
    InternalSecurity,
    DesperateDefense,
    ReclaimIndustry,
    ReclaimTerritory,
    HoldFront,
    DefensiveRecovery,
    LimitedOffensive,
    TotalOffensive,
}
