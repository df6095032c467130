using Kestrava.Engine;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Military;

/// <summary>How far a battle on the board has come.</summary>
public enum TurnBaseState
{
    Load,
    TurnBaseGameLoop,
    Finish,
}

/// <summary>The battle on the map that the player leads himself, or has led last.</summary>
public interface ITurnBaseService : IPlayedService
{
    bool IsWin { get; set; }

    /// <summary>The player has led a battle in this game.</summary>
    bool IsCombatState { get; set; }

    GameStateMachine GameStateM { get; }

    TurnBaseState TurnBaseState { get; set; }

    ArmyBase? PlayerArmyBase { get; set; }

    ArmyBase? EnemyArmyBase { get; set; }

    /// <summary>Raised when both armies are on the map again, with their losses.</summary>
    EventList OnFinishTurnBaseCombat { get; }

    /// <summary>The units of the player's army when the battle began.</summary>
    int PlayerStartUnitCount { get; set; }

    /// <summary>The units of the enemy when the battle began.</summary>
    int PlayerEnemyUnitCount { get; set; }

    /// <summary>Takes the result over to the map. The losses stand in the armies already: units without strength go.</summary>
    void SetFightResult();
}

public sealed class TurnBaseService(GameStateMachine gameStateMachine) : ITurnBaseService
{
    public bool IsWin { get; set; }

    public bool IsCombatState { get; set; }

    public GameStateMachine GameStateM => gameStateMachine;

    public TurnBaseState TurnBaseState { get; set; }

    public ArmyBase? PlayerArmyBase { get; set; }

    public ArmyBase? EnemyArmyBase { get; set; }

    public EventList OnFinishTurnBaseCombat { get; } = new();

    public int PlayerStartUnitCount { get; set; }

    public int PlayerEnemyUnitCount { get; set; }

    public void SetFightResult()
    {
        ArmyBase[] armies = [.. new[] { PlayerArmyBase, EnemyArmyBase }.OfType<ArmyBase>()];
        foreach (var army in armies)
            army.CountLossesOfBoard();
        if (IsWin && PlayerArmyBase is { armyState: ArmyState.Fight } winner)
            winner.GoOnAfterVictory();
        foreach (var army in armies)
        {
            if (army.armyState == ArmyState.Fight)
                army.SetBehaviourIdle();
        }
        OnFinishTurnBaseCombat.Raise();
    }

    public void Clear()
    {
        (PlayerArmyBase, EnemyArmyBase) = (null, null);
        (PlayerStartUnitCount, PlayerEnemyUnitCount) = (0, 0);
        (IsWin, IsCombatState, TurnBaseState) = (false, false, TurnBaseState.Load);
    }
}
