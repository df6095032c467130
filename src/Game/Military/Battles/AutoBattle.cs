using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Country;

namespace Kestrava.Game.Military;

/// <summary>
/// A battle between two armies, fought one day after the other until a side is destroyed or has lost heart. Each day
/// has a winner; both sides pay for it, the loser more.
/// </summary>
public sealed partial class AutoBattle
{
    private const int LongestBattle = 16;

    private readonly GameWorld _world;
    private readonly BattleScores _scores;
    private readonly int _battleDurationDays;
    private readonly Side _sideA;
    private readonly Side _sideB;
    private int _currentBattleDay;
    private bool _isDestroyService;

    public AutoBattle(GameWorld world, ArmyBase armyA, ArmyBase armyB, bool isPlayerUpDamage)
    {
        _world = world;
        _scores = new BattleScores(world, armyA, armyB, isPlayerUpDamage);
        (_sideA, _sideB) = (new Side(armyA), new Side(armyB));
        _battleDurationDays = CalculateBattleDuration(_sideA.StartUnits, _sideB.StartUnits);
        armyA.SetBehaviourFight();
        armyB.SetBehaviourFight();
        armyA.Battle = armyB.Battle = this;
        world.Time.NewDayEvent.Add(NewDayAction);
    }

    public ArmyBase armyA => _sideA.Army;

    public ArmyBase armyB => _sideB.Army;

    public ArmyBase FoeOf(ArmyBase army) => army == armyA ? armyB : armyA;

    /// <summary>The share of the last day's strength that was <see cref="armyA"/>'s: above a half, it is winning.</summary>
    public float Advantage { get; private set; } = 0.5f;

    internal Action? Ended { get; set; }

    /// <summary>How long a battle of so many units is meant to last: longer the larger and the more equal they are.</summary>
    public static int CalculateBattleDuration(int armyAUnitCount, int armyBUnitCount)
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
        return Math.Clamp((int)MathF.Round(days * balance + Dice.Rules.Range(-1, 2)), 3, 12);
    }

    /// <summary>Takes the battle out of the calendar, whatever has become of its armies.</summary>
    public void DestroyService()
    {
        if (_isDestroyService)
            return;
        _isDestroyService = true;
        _world.Time.NewDayEvent.Remove(NewDayAction);
        armyA.Battle = armyB.Battle = null;
        Ended?.Invoke();
    }

    private void NewDayAction()
    {
        if (!_sideA.IsFighting || !_sideB.IsFighting)
        {
            // One of them has been lost since yesterday, such as to bombs, or has left.
            EndWithoutFight(!_sideA.IsLost, !_sideB.IsLost);
        }
        else if (armyA.Attack.IsAbleToAttack(armyB) || armyB.Attack.IsAbleToAttack(armyA))
        {
            SimulateBattleNew();
        }
        else
        {
            // Peace has come.
            Part();
        }
        if (!_sideA.IsFighting || !_sideB.IsFighting)
            DestroyService();
    }

    /// <summary>Fights one day of the battle.</summary>
    private void SimulateBattleNew()
    {
        var isNaval = AutoBattleCombatMatrix.IsNavalBattle(armyA, armyB);
        var (lineA, lineB) = (BattleLineStats.Of(armyA, isNaval), BattleLineStats.Of(armyB, isNaval));
        var (canA, canB) = (CanGoOn(armyA, lineA), CanGoOn(armyB, lineB));
        if (!canA || !canB)
        {
            EndWithoutFight(canA, canB);
            return;
        }

        _currentBattleDay++;
        armyA.ShowFire();
        armyB.ShowFire();
        var (luckA, luckB) = (Dice.Rules.Range(0, BattleScores.MostLuck), Dice.Rules.Range(0, BattleScores.MostLuck));
        var (dayA, dayB) = _scores.Rate(lineA, lineB, luckA, luckB);
        Advantage = BattleScores.ShareOf(dayA, dayB);
        var remainingDays = Math.Max(1, _battleDurationDays - _currentBattleDay + 1);
        if (dayA.Score > dayB.Score)
            AdjustAttributesNew(_sideA, _sideB, BattleDayLossPlan.Make(dayA, dayB, remainingDays));
        else
            AdjustAttributesNew(_sideB, _sideA, BattleDayLossPlan.Make(dayB, dayA, remainingDays));
    }

    private static bool CanGoOn(ArmyBase army, BattleLineStats line) => army.GetArmyUnitHp() > 0 && line.Spirit > 0;

    /// <summary>An army and what it was when the battle began.</summary>
    private sealed class Side(ArmyBase army)
    {
        public ArmyBase Army { get; } = army;

        public ArmyState StartState { get; } = army.armyState;

        public int StartUnits { get; } = army.armyBaseUnits.Count;

        public bool IsLost => Army is { IsAlive: false } or { armyState: ArmyState.Dead };

        public bool IsFighting => !IsLost && Army.armyState == ArmyState.Fight;
    }
}
