using Kestrava.Engine;

namespace Kestrava.Game.Military;

/// <summary>What a day of battle costs both sides, in strength and in spirit.</summary>
public readonly record struct BattleDayLossPlan(float WinnerUnitLoss, float LoserUnitLoss, float WinnerSpiritLoss, float LoserSpiritLoss)
{
    /// <summary>The clearer the day was won, the more of its losses fall on the loser; a close day costs both more.</summary>
    public static BattleDayLossPlan Make(BattleDaySide winner, BattleDaySide loser, int remainingDays, RandomSource dice)
    {
        var (winnerScore, loserScore) = (MathF.Max(0.01f, winner.Score), MathF.Max(0.01f, loser.Score));
        var dominance = Math.Clamp((winnerScore - loserScore) / winnerScore, 0, 1);
        var closeness = Math.Clamp(loserScore / winnerScore, 0, 1);
        var presence = Math.Clamp(winner.Line.EffectivePresence / MathF.Max(1, loser.Line.EffectivePresence), 0.85f, 1.25f);

        var (winnerStrength, loserStrength) = (MathF.Max(0.1f, winner.Strength), MathF.Max(0.1f, loser.Strength));
        var budget = MathF.Max(0.75f, (winnerStrength + loserStrength) / (remainingDays + 2)) * float.Lerp(0.95f, 1.2f, closeness);
        var loserShare = float.Lerp(0.58f, 0.82f, dominance);
        var spirit = MathF.Max(0.1f, float.Lerp(0.95f, 1.25f, closeness) / remainingDays);
        var loserSpiritShare = float.Lerp(0.62f, 0.88f, dominance);

        var loserUnitLoss = budget * loserShare * presence * dice.Range(0.9f, 1.15f);
        var winnerUnitLoss = budget * (1 - loserShare) * float.Lerp(1.05f, 0.7f, dominance) * dice.Range(0.9f, 1.1f);
        var loserSpiritLoss = spirit * loserSpiritShare * presence * dice.Range(0.95f, 1.1f);
        var winnerSpiritLoss = spirit * (1 - loserSpiritShare) * float.Lerp(1, 0.65f, dominance) * dice.Range(0.95f, 1.1f);
        return new BattleDayLossPlan(
            ClampBattleDayUnitLoss(winnerUnitLoss, winnerStrength, isWinner: true),
            ClampBattleDayUnitLoss(loserUnitLoss, loserStrength, isWinner: false),
            ClampBattleDaySpiritLoss(winnerSpiritLoss, isWinner: true),
            ClampBattleDaySpiritLoss(loserSpiritLoss, isWinner: false));
    }

    private static float ClampBattleDayUnitLoss(float loss, float currentUnits, bool isWinner) =>
        Math.Clamp(loss, 0.05f, MathF.Max(0.05f, (isWinner ? 0.35f : 0.55f) * currentUnits));

    private static float ClampBattleDaySpiritLoss(float loss, bool isWinner) => Math.Clamp(loss, 0.02f, isWinner ? 0.2f : 0.32f);
}

/// <summary>One side on one day of battle.</summary>
public readonly record struct BattleDaySide(BattleLineStats Line, float Strength, float Score);
