using Kestrava.Engine;
using Kestrava.Game.Country;
using static Kestrava.Game.Country.Share;

namespace Kestrava.Game.Ai;

/// <summary>What a country at war builds next.</summary>
public enum WarProductionIntent : byte
{
    DoNothing,
    BuildReplacementMilitaryFactory,
    BuildReplacementAirport,
    BuildReplacementShipyard,
    BuildLand,
    BuildAir,
    BuildNavy,
    BuildBunker,
}

public static partial class AIWarTactics
{
    /// <summary>The most urgent thing. The order of the list decides between equals.</summary>
    public static WarProductionIntent EvaluateWarProductionDecision(CountryAI country, WarRuntimeContext war, WarPosture posture)
    {
        var isAttacking = posture is WarPosture.LimitedOffensive or WarPosture.TotalOffensive;
        var isDefending = posture is WarPosture.DesperateDefense or WarPosture.HoldFront or WarPosture.DefensiveRecovery;
        var (front, threat, potential, need, occupied) =
            (war.frontPressure01, war.maxThreat01, war.offensivePotential01, war.defensiveNeed01, war.occupiedOwnRatio01);
        var army = country.army;
        (WarProductionIntent Intent, bool IsOpen, float Score)[] choices =
        [
            (WarProductionIntent.BuildReplacementMilitaryFactory, army.landArmyAvailableUnit.Count > 0 && !war.canBuildLandElsewhere,
                0.72f + 0.1f * front + 0.12f * occupied + (isDefending ? 0.1f : 0) + (war.ourArmyUnits < 2 ? 0.1f : 0)),
            (WarProductionIntent.BuildReplacementAirport, country.IsNeedBuildAviation() && !war.canBuildAirElsewhere && !war.hasOccupiedAirportProvince,
                0.62f + 0.08f * threat + 0.06f * potential + (isAttacking ? 0.08f : 0)),
            (WarProductionIntent.BuildReplacementShipyard, country.IsNeedBuildShip() && !war.canBuildNavyElsewhere && !war.hasOccupiedPortProvince,
                0.54f + 0.06f * threat + 0.05f * potential + (posture == WarPosture.TotalOffensive ? 0.08f : 0)),
            (WarProductionIntent.BuildLand, war.canBuildLandElsewhere,
                0.42f + 0.22f * front + 0.18f * need + 0.1f * occupied + 0.08f * war.recruitReserve01 + posture switch
                {
                    WarPosture.ReclaimTerritory or WarPosture.HoldFront or WarPosture.DesperateDefense => 0.12f,
                    WarPosture.TotalOffensive => 0.06f,
                    _ => 0,
                }),
            (WarProductionIntent.BuildAir, war.canBuildAirElsewhere,
                0.26f + 0.24f * potential + 0.14f * threat + 0.08f * (1 - war.warFatigue01)
                + (isAttacking ? 0.14f : posture == WarPosture.DesperateDefense ? -0.08f : 0)),
            (WarProductionIntent.BuildNavy, war.canBuildNavyElsewhere,
                0.18f + 0.2f * potential + 0.1f * threat + posture switch
                {
                    WarPosture.DesperateDefense or WarPosture.ReclaimTerritory => -0.1f,
                    WarPosture.TotalOffensive => 0.14f,
                    _ => 0,
                }),
            (WarProductionIntent.BuildBunker, country.IsNeedBuildBunker(),
                0.25f + 0.28f * need + 0.22f * front + 0.1f * occupied
                + (isDefending ? 0.15f : posture == WarPosture.TotalOffensive ? -0.1f : 0)),
        ];
        return choices.Where(choice => choice.IsOpen).DefaultIfEmpty().MaxBy(choice => Clamp01(choice.Score)).Intent;
    }

    /// <summary>What else a country puts its money into. Far from the player it keeps to land units, which do most of the fighting.</summary>
    public static WarProductionIntent ChooseBuildIntentV2(CountryAI country, GameWorld world, CountryDecisionContext context)
    {
        var settings = world.AISettings.CurrentAISettings;
        var intelligence = Clamp01(settings.intelligence / 2);
        var (risk, threat, stress) = (context.internalRisk01, GetEnemyThreat01(country, world), context.weakness01);
        var aggression = AIBrain.GetWarlikeness01(country, settings);
        var isHard = stress > 0.75f;
        var noise = (1 + 1.5f * Clamp01(settings.chaos)) * (0.18f - 0.15f * intelligence);

        var land = Weigh(country.army.landArmyAvailableUnit.Count > 0,
            (1 + 0.15f * risk) * (0.55f + 0.35f * threat + 0.25f * (1 - stress)), 0.9f);
        var air = Weigh(country.isCloseToPlayer && country.army.aviationAvailableUnit.Count > 0,
            (1 - 0.2f * risk) * (1 - 0.45f * stress) * (country.IsNeedBuildAviation() ? 0.65f : 0.15f) * (0.8f + 0.35f * intelligence), 0.55f);
        var navy = Weigh(country.isCloseToPlayer && country.army.fleetAvailableUnit.Count > 0,
            (1 - 0.25f * risk) * (1 - 0.55f * stress) * (country.IsNeedBuildShip() ? 0.6f : 0.1f) * (0.75f + 0.25f * intelligence), 0.45f);
        var bunkers = Weigh(country.isCloseToPlayer, (1 - 0.35f * risk) * (0.15f * stress + 0.55f * threat + 0.25f * (1 - aggression)), 0.85f);
        return land + air + navy + bunkers < 0.01f ? WarProductionIntent.DoNothing : WeightedChoice.PickWeighted(
        [
            (WarProductionIntent.BuildBunker, bunkers),
            (WarProductionIntent.BuildAir, air),
            (WarProductionIntent.BuildNavy, navy),
            (WarProductionIntent.BuildLand, land),
        ]);

        float Weigh(bool isOpen, float score, float ifHard)
        {
            var doubt = Dice.Rules.Range(-noise, noise);
            return isOpen ? Clamp01(Clamp01(score) * (isHard ? ifHard : 1) + doubt) : 0;
        }
    }

    /// <summary>How dangerous the worst enemy is.</summary>
    private static float GetEnemyThreat01(CountryAI country, GameWorld world)
    {
        var units = country.army.GetAllArmyUnitsCount();
        return country.diplomaticReletions.GetWarList().Select(enemy =>
        {
            var hostility = Clamp01((140 - country.diplomaticReletions.GetCountryRelationIndex(enemy)) / 80f);
            var ratio = units == 0 ? 1 : (world.Countries.GetCountry(enemy)?.army.GetAllArmyUnitsCount() ?? 0) / (float)units;
            return 0.6f * hostility + 0.4f * Clamp01(0.7f * (ratio - 1));
        }).DefaultIfEmpty().Max();
    }
}
