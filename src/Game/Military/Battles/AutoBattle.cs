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
    private readonly GameWorld _world;
    private readonly BattleCourse _course;
    private readonly Side _sideA;
    private readonly Side _sideB;
    private bool _isDestroyService;

    public AutoBattle(GameWorld world, ArmyBase armyA, ArmyBase armyB, bool isPlayerUpDamage)
    {
        _world = world;
        _course = new BattleCourse(armyA, armyB, BattleTerms.Of(world, armyA, armyB, isPlayerUpDamage), Dice.Rules);
        (_sideA, _sideB) = (new Side(armyA), new Side(armyB));
        armyA.SetBehaviourFight();
        armyB.SetBehaviourFight();
        armyA.Battle = armyB.Battle = this;
        world.Time.NewDayEvent.Add(NewDayAction);
    }

    public ArmyBase armyA => _sideA.Army;

    public ArmyBase armyB => _sideB.Army;

    public ArmyBase FoeOf(ArmyBase army) => army == armyA ? armyB : armyA;

    /// <summary>The share of the last day's strength that was <see cref="armyA"/>'s: above a half, it is winning.</summary>
    public float Advantage => _course.Advantage;

    internal Action? Ended { get; set; }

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
        var (canA, canB) = _course.DrawUp();
        if (!canA || !canB)
        {
            EndWithoutFight(canA, canB);
            return;
        }
        armyA.ShowFire();
        armyB.ShowFire();
        var end = _course.FightDay();
        Conclude(end, _course.IsWonByA ? _sideA : _sideB, _course.IsWonByA ? _sideB : _sideA);
    }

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
