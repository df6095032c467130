using Kestrava.Game.Core;
using Kestrava.Game.Country;

namespace Kestrava.Game.Military;

/// <summary>Measures two armies against each other, as each day of battle does: whoever has the higher score wins it.</summary>
public sealed class BattleScores(GameWorld world, ArmyBase armyA, ArmyBase armyB, bool isPlayerUpDamage)
{
    /// <summary>Luck decides up to a quarter of a score.</summary>
    public const float MostLuck = 0.25f;

    private const float PaidStrength = 1.4f;
    private const float StrengthPerGeneralStar = 0.05f;

    private readonly float _complaxityAIBattleCoef = world.GameData.GetFinalComplaxity();
    private readonly bool _hasAirSupportA = armyA.IsAirSupport();
    private readonly bool _hasAirSupportB = armyB.IsAirSupport();

    /// <summary>The first army's share of both scores on the first day if nobody has any luck: above a half, it leads.</summary>
    /// <param name="isPlayerUpDamage">The player pays for a harder battle.</param>
    public static float Foresee(GameWorld world, ArmyBase armyA, ArmyBase armyB, bool isPlayerUpDamage)
    {
        var isNaval = AutoBattleCombatMatrix.IsNavalBattle(armyA, armyB);
        var (dayA, dayB) = new BattleScores(world, armyA, armyB, isPlayerUpDamage)
            .Rate(BattleLineStats.Of(armyA, isNaval), BattleLineStats.Of(armyB, isNaval), 0, 0);
        return ShareOf(dayA, dayB);
    }

    /// <summary>The first side's share of both scores.</summary>
    public static float ShareOf(BattleDaySide sideA, BattleDaySide sideB) => sideA.Score / MathF.Max(0.01f, sideA.Score + sideB.Score);

    public (BattleDaySide A, BattleDaySide B) Rate(BattleLineStats lineA, BattleLineStats lineB, float luckA, float luckB)
    {
        lineA = lineA with { Attack = lineA.Attack * AutoBattleCombatMatrix.GetArmyInteractionCoef(armyA, armyB, TerrainType.Plains, useTerrainModifiers: false) };
        lineB = lineB with { Attack = lineB.Attack * AutoBattleCombatMatrix.GetArmyInteractionCoef(armyB, armyA, TerrainType.Plains, useTerrainModifiers: false) };
        return (
            new BattleDaySide(lineA, armyA.GetArmyUnitNumber(), Weigh(armyA, luckA + CalculateBattleScoreNew(armyA, lineA, _hasAirSupportA, armyB, lineB))),
            new BattleDaySide(lineB, armyB.GetArmyUnitNumber(), Weigh(armyB, luckB + CalculateBattleScoreNew(armyB, lineB, _hasAirSupportB, armyA, lineA))));
    }

    /// <summary>Everything is measured against the better of both sides.</summary>
    private static float CalculateBattleScoreNew(ArmyBase army, BattleLineStats own, bool hasAirSupport, ArmyBase other, BattleLineStats enemy) =>
        (hasAirSupport ? 0.1f : 0)
        + 0.35f * Share(own.Attack, enemy.Attack, 1)
        + 0.2f * Share(own.Defence, enemy.Defence, 1)
        + 0.15f * Share(own.EffectivePresence, enemy.EffectivePresence, 1)
        + 0.2f * Share(own.Spirit, enemy.Spirit, 0.01f)
        + 0.05f * Share(army.armyExperience, other.armyExperience, 0.01f)
        + 0.05f * Share(army.general.experience, other.general.experience, 0.01f);

    /// <summary>The difficulty helps or hinders computers; the player's general and gold help him.</summary>
    private float Weigh(ArmyBase army, float score)
    {
        if (army.isBot)
            return score * _complaxityAIBattleCoef;
        var stars = army.Commander?.GetStarsCount() ?? 0;
        return score * ((isPlayerUpDamage ? PaidStrength : 1) + StrengthPerGeneralStar * stars);
    }

    private static float Share(float own, float enemy, float least) => own / MathF.Max(least, MathF.Max(own, enemy));
}
