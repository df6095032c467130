namespace Kestrava.Game.Ai;

/// <summary>What a war asks for first.</summary>
public static partial class AIWarTactics
{
    /// <summary>The first trouble that there is decides; a country without any attacks as hard as it can.</summary>
    public static WarPosture ChooseWarPosture(WarRuntimeContext war) => war switch
    {
        { hasRebels: true } or { hasRebelOccupied: true } or { internalRisk01: >= 0.75f } => WarPosture.InternalSecurity,
        { mustRetakeIndustryProvince: true } => WarPosture.ReclaimIndustry,
        { occupiedOwnRatio01: >= 0.35f } => WarPosture.DesperateDefense,
        { occupiedOwnProvinceCount: > 0 } => WarPosture.ReclaimTerritory,
        { shouldSeekPeace: true } => WarPosture.DefensiveRecovery,
        { defensiveNeed01: >= 0.65f } => WarPosture.HoldFront,
        { offensivePotential01: >= 0.75f, warFatigue01: < 0.55f } => WarPosture.TotalOffensive,
        { offensivePotential01: >= 0.55f } => WarPosture.LimitedOffensive,
        _ => WarPosture.HoldFront,
    };

    /// <summary>What it asks of armies that can do nothing about rebels and lost land, because others see to it or it is out of reach.</summary>
    public static WarPosture ChoosePostureBesidesHome(WarRuntimeContext war) =>
        ChooseWarPosture(war with { hasRebels = false, hasRebelOccupied = false, mustRetakeIndustryProvince = false, occupiedOwnProvinceCount = 0 });
}
