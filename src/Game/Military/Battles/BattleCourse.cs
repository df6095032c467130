using Kestrava.Engine;

namespace Kestrava.Game.Military;

/// <summary>How a battle goes from day to day. It changes nothing but the two armies, so it can also be played with copies.</summary>
internal sealed class BattleCourse
{
    private const int LongestBattle = 16;
    private const float SmallestArmy = 0.5f;

    private readonly IBattleArmy _armyA;
    private readonly IBattleArmy _armyB;
    private readonly BattleScores _scores;
    private readonly RandomSource _dice;
    private readonly int _battleDurationDays;
    private int _currentBattleDay;
    private BattleLineStats _lineA;
    private BattleLineStats _lineB;

    public BattleCourse(IBattleArmy armyA, IBattleArmy armyB, BattleTerms terms, RandomSource dice)
    {
        (_armyA, _armyB, _dice) = (armyA, armyB, dice);
        _scores = new BattleScores(armyA, armyB, terms);
        _battleDurationDays = CalculateBattleDuration(armyA.armyBaseUnits.Count, armyB.armyBaseUnits.Count, dice);
    }

    /// <summary>The first army's share of the last day's strength: above a half, it is winning.</summary>
    public float Advantage { get; private set; } = 0.5f;

    /// <summary>Whose the last day was.</summary>
    public bool IsWonByA { get; private set; }

    /// <summary>How long a battle of so many units is meant to last: longer the larger and the more equal they are.</summary>
    public static int CalculateBattleDuration(int armyAUnitCount, int armyBUnitCount, RandomSource dice)
    {
        var days = (armyAUnitCount + armyBUnitCount) switch
        {
            < 5 => 4,
            <= 8 => 5,
            <= 12 => 7,
            <= 20 => 9,
            <= 30 => 11,
            _ => 12,
        };
        var balance = ((float)Math.Min(armyAUnitCount, armyBUnitCount) / Math.Max(armyAUnitCount, armyBUnitCount)) switch
        {
            >= 0.8f => 1.2f,
            >= 0.6f => 1,
            >= 0.4f => 0.8f,
            >= 0.2f => 0.6f,
            _ => 0.5f,
        };
        return Math.Clamp((int)MathF.Round(days * balance + dice.Range(-1, 2)), 3, 12);
    }

    /// <summary>Draws both armies up for the day, and tells which of them can fight it.</summary>
    public (bool CanA, bool CanB) DrawUp()
    {
        var isNaval = AutoBattleCombatMatrix.IsNavalBattle(_armyA, _armyB);
        (_lineA, _lineB) = (BattleLineStats.Of(_armyA, isNaval), BattleLineStats.Of(_armyB, isNaval));
        return (CanGoOn(_armyA, _lineA), CanGoOn(_armyB, _lineB));
    }

    /// <summary>Fights the day for which both have been drawn up.</summary>
    public BattleDayEnd FightDay()
    {
        _currentBattleDay++;
        var (luckA, luckB) = (_dice.Range(0, BattleScores.MostLuck), _dice.Range(0, BattleScores.MostLuck));
        var (dayA, dayB) = _scores.Rate(_lineA, _lineB, luckA, luckB);
        Advantage = BattleScores.ShareOf(dayA, dayB);
        IsWonByA = dayA.Score > dayB.Score;
        var remainingDays = Math.Max(1, _battleDurationDays - _currentBattleDay + 1);
        return IsWonByA
            ? AdjustAttributesNew(_armyA, _armyB, BattleDayLossPlan.Make(dayA, dayB, remainingDays, _dice))
            : AdjustAttributesNew(_armyB, _armyA, BattleDayLossPlan.Make(dayB, dayA, remainingDays, _dice));
    }

    private BattleDayEnd AdjustAttributesNew(IBattleArmy winner, IBattleArmy loser, BattleDayLossPlan loss)
    {
        loser.AttackedDamageSpirit(loss.LoserSpiritLoss);
        loser.AttackedDamageUnitAutoBattle(loss.LoserUnitLoss);
        winner.AttackedDamageSpirit(loss.WinnerSpiritLoss);
        if (IsFit(loser) && winner.GetArmyUnitNumber() - loss.WinnerUnitLoss > SmallestArmy)
            winner.AttackedDamageUnitAutoBattle(loss.WinnerUnitLoss);

        if (IsFit(winner))
            return !IsFit(loser) || _currentBattleDay >= LongestBattle ? BattleDayEnd.LoserIsBeaten : BattleDayEnd.GoesOn;
        return loser.GetArmyFightSpirit() <= 0 ? BattleDayEnd.BothLoseHeart : BattleDayEnd.WinnerLosesHeart;
    }

    private static bool CanGoOn(IBattleArmy army, BattleLineStats line) => army.GetArmyUnitHp() > 0 && line.Spirit > 0;

    private static bool IsFit(IBattleArmy army) => army.GetArmyUnitHp() > 0 && army.GetArmyFightSpirit() > 0;
}

/// <summary>What a day of battle leads to.</summary>
internal enum BattleDayEnd
{
    GoesOn,
    LoserIsBeaten,

    /// <summary>The day's winner has won the battle, but its loser may get away.</summary>
    BothLoseHeart,

    /// <summary>The loser is lost, and the winner with it unless it gets away.</summary>
    WinnerLosesHeart,
}
