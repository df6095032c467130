using Kestrava.Engine;
using Kestrava.Game.Country;

namespace Kestrava.Game.Military;

/// <summary>
/// How likely the staff is to win a battle that has not begun. It is played out many times with copies of both armies and
/// dice of its own, so it can go on while the game does, and gives the same answer for the same armies.
/// </summary>
public sealed class BattleForecast
{
    private const int Battles = 200;

    private readonly ArmyOnPaper _player;
    private readonly ArmyOnPaper _enemy;
    private readonly BattleTerms _terms;

    public BattleForecast(GameWorld world, ArmyBase player, ArmyBase enemy)
    {
        _terms = BattleTerms.Of(world, player, enemy, isPlayerUpDamage: false);
        var dice = new RandomSource(Battles);
        (_player, _enemy) = (new ArmyOnPaper(player, dice), new ArmyOnPaper(enemy, dice));
    }

    /// <summary>The share of battles that the player's side wins, from 0 to 1. It takes some time, on any thread.</summary>
    /// <param name="isPlayerUpDamage">The player pays for a harder battle.</param>
    public float CountVictories(bool isPlayerUpDamage)
    {
        var terms = _terms with { IsPlayerUpDamage = isPlayerUpDamage };
        var dice = new RandomSource(Battles);
        return Enumerable.Range(0, Battles).Count(_ => IsWon(terms, dice)) / (float)Battles;
    }

    private bool IsWon(BattleTerms terms, RandomSource dice)
    {
        var (player, enemy) = (new ArmyOnPaper(_player, dice), new ArmyOnPaper(_enemy, dice));
        var course = new BattleCourse(player, enemy, terms, dice);
        while (true)
        {
            var (canPlayer, canEnemy) = course.DrawUp();
            if (!canPlayer || !canEnemy)
                return canPlayer;
            if (course.FightDay() is var end && end != BattleDayEnd.GoesOn)
                return course.IsWonByA && end != BattleDayEnd.WinnerLosesHeart;
        }
    }

    /// <summary>A copy of an army that can be beaten without harm.</summary>
    private sealed class ArmyOnPaper(IBattleArmy army, RandomSource dice) : IBattleArmy
    {
        public List<ArmyBaseUnit> armyBaseUnits { get; } = army.armyBaseUnits.ConvertAll(unit => unit.CopyForRehearsal());

        public bool isBot { get; } = army.isBot;

        public float armyExperience { get; } = army.armyExperience;

        public float ExperienceOfGeneral { get; } = army.ExperienceOfGeneral;

        public int StarsOfGeneral { get; } = army.StarsOfGeneral;

        public void AttackedDamageUnitAutoBattle(float damage)
        {
            BattleLosses.Spread(damage, armyBaseUnits, dice);
            armyBaseUnits.RemoveAll(unit => unit.IsDestroyed);
        }

        public void AttackedDamageSpirit(float damage) => BattleLosses.Dishearten(damage, armyBaseUnits);
    }
}
