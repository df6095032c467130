using Kestrava.Engine;

namespace Kestrava.Game.Tactical;

/// <summary>Whose turn it is.</summary>
public sealed partial class CellGrid
{
    private TurnResolver _turnResolver = null!;
    private List<Unit> _playableUnits = [];

    public Player CurrentPlayer { get; private set; } = null!;

    public int CurrentPlayerNumber => CurrentPlayer.PlayerNumber;

    /// <summary>The turns begun so far.</summary>
    public int TurnCount { get; private set; }

    public EventList GameStarted { get; } = new();

    public EventList TurnEnded { get; } = new();

    /// <summary>Raised when the turn comes to the player.</summary>
    public EventList OnFinishEnemyTurn { get; } = new();

    /// <summary>The units that may act in this turn.</summary>
    public List<Unit> GetCurrentPlayerUnits() => _playableUnits.FindAll(unit => !unit.IsDead);

    /// <summary>Whether anybody could still do something in this turn.</summary>
    public bool CanAnybodyAct => GetCurrentPlayerUnits().Exists(unit => unit.CanAct);

    /// <summary>Begins the battle, unless one side has nobody to fight from the start.</summary>
    public void StartGame()
    {
        CreateEndConditions();
        _turnResolver = TurnResolver.Create(Board.turnResolver);
        Take(_turnResolver.ResolveStart(this));
        GameStarted.Raise();
        if (!CheckGameFinished())
            BeginTurn();
    }

    /// <summary>Ends the turn of the side that has it.</summary>
    public void EndTurn()
    {
        CellGridState = new CellGridStateBlockInput(this);
        if (!GameFinished)
            StartRoutine(PassTurn());
    }

    private IEnumerator<Wait> PassTurn()
    {
        yield return Wait.Frame;
        foreach (var unit in GetCurrentPlayerUnits())
            unit.OnTurnEnd();
        Take(_turnResolver.ResolveTurn(this));
        TurnEnded.Raise();
        if (CheckGameFinished())
            yield break;
        if (CurrentPlayerNumber == 0)
            OnFinishEnemyTurn.Raise();
        BeginTurn();
    }

    private void Take(TransitionResult turn) => (CurrentPlayer, _playableUnits) = (turn.NextPlayer, turn.PlayableUnits);

    private void BeginTurn()
    {
        TurnCount++;
        foreach (var unit in GetCurrentPlayerUnits())
            unit.OnTurnStart();
        CurrentPlayer.Play();
    }
}
