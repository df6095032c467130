using Kestrava.Game.Core;
using Kestrava.Game.Country;

namespace Kestrava.Game.Military;

/// <summary>Measures two armies against each other, as each day of battle does: whoever has the higher score wins it.</summary>
public sealed class BattleScores(IBattleArmy armyA, IBattleArmy armyB, BattleTerms terms)
{
    /// <summary>Luck decides up to a quarter of a score.</summary>
    public const float MostLuck = 0.25f;

    private const float PaidStrength = 1.4f;
    private const float StrengthPerGeneralStar = 0.05f;

    /// <summary>The first side's share of both scores.</summary>
    public static float ShareOf(BattleDaySide sideA, BattleDaySide sideB) => sideA.Score / MathF.Max(0.01f, sideA.Score + sideB.Score);

    public (BattleDaySide A, BattleDaySide B) Rate(BattleLineStats lineA, BattleLineStats lineB, float luckA, float luckB)
    {
        lineA = lineA with { Attack = lineA.Attack * AutoBattleCombatMatrix.GetArmyInteractionCoef(armyA, armyB, TerrainType.Plains, useTerrainModifiers: false) };
        lineB = lineB with { Attack = lineB.Attack * AutoBattleCombatMatrix.GetArmyInteractionCoef(armyB, armyA, TerrainType.Plains, useTerrainModifiers: false) };
        return (
            new BattleDaySide(lineA, armyA.GetArmyUnitNumber(), Weigh(armyA, luckA + CalculateBattleScoreNew(armyA, lineA, terms.HasAirSupportA, armyB, lineB))),
            new BattleDaySide(lineB, armyB.GetArmyUnitNumber(), Weigh(armyB, luckB + CalculateBattleScoreNew(armyB, lineB, terms.HasAirSupportB, armyA, lineA))));
    }

    /// <summary>Everything is measured against the better of both sides.</summary>
    private static float CalculateBattleScoreNew(IBattleArmy army, BattleLineStats own, bool hasAirSupport, IBattleArmy other, BattleLineStats enemy) =>
        (hasAirSupport ? 0.1f : 0)
        + 0.35f * Share(own.Attack, enemy.Attack, 1)
        + 0.2f * Share(own.Defence, enemy.Defence, 1)
        + 0.15f * Share(own.EffectivePresence, enemy.EffectivePresence, 1)
        + 0.2f * Share(own.Spirit, enemy.Spirit, 0.01f)
        + 0.05f * Share(army.armyExperience, other.armyExperience, 0.01f)
        + 0.05f * Share(army.ExperienceOfGeneral, other.ExperienceOfGeneral, 0.01f);

    /// <summary>The difficulty helps or hinders computers; the player's general and gold help him.</summary>
    private float Weigh(IBattleArmy army, float score)
    {
        if (army.isBot)
            return score * terms.StrengthOfComputers;
        return score * ((terms.IsPlayerUpDamage ? PaidStrength : 1) + StrengthPerGeneralStar * army.StarsOfGeneral);
    }

    private static float Share(float own, float enemy, float least) => own / MathF.Max(least, MathF.Max(own, enemy));
}

/// <summary>What a battle takes from the world around it, for as long as it lasts.</summary>
/// <param name="StrengthOfComputers">The difficulty helps or hinders them by this factor.</param>
/// <param name="IsPlayerUpDamage">The player pays for a harder battle.</param>
public readonly record struct BattleTerms(bool HasAirSupportA, bool HasAirSupportB, float StrengthOfComputers, bool IsPlayerUpDamage)
{
    public static BattleTerms Of(GameWorld world, ArmyBase armyA, ArmyBase armyB, bool isPlayerUpDamage) =>
        new(armyA.IsAirSupport(), armyB.IsAirSupport(), world.GameData.GetFinalComplaxity(), isPlayerUpDamage);
}
