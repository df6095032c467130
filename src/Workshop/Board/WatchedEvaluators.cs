/*
 * Wraps each evaluator so that the computer decides as before while its scores and times land in a
 * ScoreTable. Each wrapper adds its own column when it is made, then passes every call on through
 * that column and hands back the value unchanged.
 */
using Kestrava.Game.Tactical;

namespace Kestrava.Workshop.Board;

/// <summary>Writes down what an evaluator says about cells.</summary>
internal sealed class WatchedCellEvaluator : CellEvaluator
{
    private readonly CellEvaluator _evaluator;
    private readonly ScoreColumn<Cell> _column;

    public WatchedCellEvaluator(CellEvaluator evaluator, ScoreTable<Cell> scores)
    {
        (_evaluator, Weight) = (evaluator, evaluator.Weight);
        // The column bears the name of the wrapped type, since the wrapper's own would be the same
        // for every evaluator.
        _column = scores.Add(evaluator.GetType().Name, Weight);
    }

    public override void Precalculate(Unit unit) => _column.Precalculate(() => _evaluator.Precalculate(unit));

    public override float Evaluate(Cell cell, Unit unit) => _column.Evaluate(cell, () => _evaluator.Evaluate(cell, unit));
}

/// <summary>Writes down what an evaluator says about enemies.</summary>
internal sealed class WatchedUnitEvaluator : UnitEvaluator
{
    private readonly UnitEvaluator _evaluator;
    private readonly ScoreColumn<Unit> _column;

    public WatchedUnitEvaluator(UnitEvaluator evaluator, ScoreTable<Unit> scores)
    {
        (_evaluator, Weight) = (evaluator, evaluator.Weight);
        // Weight is copied once, for this wrapper and its column alike, so a later change to the
        // wrapped evaluator reaches neither.
        _column = scores.Add(evaluator.GetType().Name, Weight);
    }

    public override void Precalculate(Unit unit) => _column.Precalculate(() => _evaluator.Precalculate(unit));

    public override float Evaluate(Unit target, Unit unit) => _column.Evaluate(target, () => _evaluator.Evaluate(target, unit));
}
