using Kestrava.Engine;
using Kestrava.Game.Tactical;

namespace Kestrava.Workshop.Board;

/// <summary>What the watched computer waits for.</summary>
public enum PlanStep
{
    None,
    NextUnit,
    NextAction,
}

/// <summary>The computer of the game, which lets itself be watched: it tells what it thinks of and waits before each unit and each action.</summary>
public sealed class WatchedAIPlayer : AIPlayer
{
    private PlanStep _awaited;

    /// <summary>Without it, the computer plays as it does in the game.</summary>
    public bool DebugMode { get; set; } = true;

    public PlanStep Awaited => DebugMode ? _awaited : PlanStep.None;

    /// <summary>The unit that it is about.</summary>
    public Unit? Unit { get; private set; }

    public ScoreTable<Cell> CellScores { get; } = new();

    public ScoreTable<Unit> UnitScores { get; } = new();

    /// <summary>What the unit is going to do: nothing if it had better not.</summary>
    public Ability? Plan { get; private set; }

    /// <summary>Goes on if this is what the computer waits for.</summary>
    public void GoOn(PlanStep step)
    {
        if (step == Awaited)
            _awaited = PlanStep.None;
    }

    protected override CellEvaluator[] CreateCellEvaluators() =>
        Array.ConvertAll<CellEvaluator, CellEvaluator>(base.CreateCellEvaluators(), evaluator => new WatchedCellEvaluator(evaluator, CellScores));

    protected override UnitEvaluator[] CreateUnitEvaluators() =>
        Array.ConvertAll<UnitEvaluator, UnitEvaluator>(base.CreateUnitEvaluators(), evaluator => new WatchedUnitEvaluator(evaluator, UnitScores));

    protected override IEnumerator<Wait> Play(Unit unit)
    {
        Unit = unit;
        yield return Await(PlanStep.NextUnit);
        var turn = base.Play(unit);
        while (turn.MoveNext())
            yield return turn.Current;
        Unit = null;
    }

    protected override IEnumerator<Wait> CarryOut(Ability? plan)
    {
        Plan = plan;
        if (DebugMode)
            TellTimes();
        yield return Await(PlanStep.NextAction);
        var action = base.CarryOut(plan);
        while (action.MoveNext())
            yield return action.Current;
        Plan = null;
        CellScores.Clear();
        UnitScores.Clear();
    }

    private void TellTimes()
    {
        if (CellScores.Candidates.Count > 0)
            Log.Info($"Evaluation of the cells:\n{CellScores.TellTimes()}");
        if (UnitScores.Candidates.Count > 0)
            Log.Info($"Evaluation of the enemies:\n{UnitScores.TellTimes()}");
    }

    private Wait Await(PlanStep step)
    {
        _awaited = step;
        return Wait.While(() => Awaited == step);
    }
}
