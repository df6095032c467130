namespace Kestrava.Game.Tactical;

/// <summary>Something that the computer considers for each unit.</summary>
public abstract class AIAction
{
    /// <summary>Prepares the ability that the unit should use now, or returns nothing if it should not act.</summary>
    public abstract Ability? Plan(Unit unit);
}

/// <summary>Goes towards the cell that promises most.</summary>
public sealed class MoveToPositionAIAction(CellGrid grid, CellEvaluator[] evaluators) : AIAction
{
    public override Ability? Plan(Unit unit)
    {
        var ability = unit.MoveAbility;
        ability.OnAbilitySelected();
        ability.Destination = GetTopDestination(unit) is { } goal ? GetEndOfMove(unit, goal) : null;
        return ability.Destination is null ? null : ability;
    }

    /// <summary>The free cell with the best score, if it is better than where the unit stands. It may lie many turns away.</summary>
    private Cell? GetTopDestination(Unit unit)
    {
        foreach (var evaluator in evaluators)
            evaluator.Precalculate(unit);
        Cell? best = null;
        var bestScore = Score(unit.Cell, unit);
        foreach (var cell in grid.Cells)
        {
            if (!unit.IsCellMovableTo(cell) || unit.GetPathCost(cell) == 0 || Score(cell, unit) is var score && score <= bestScore)
                continue;
            (best, bestScore) = (cell, score);
        }
        return best;
    }

    private float Score(Cell cell, Unit unit)
    {
        var score = 0f;
        foreach (var evaluator in evaluators)
            score += evaluator.Weight * evaluator.Evaluate(cell, unit);
        return score;
    }

    /// <summary>How far the unit goes on its way in this turn.</summary>
    private Cell? GetEndOfMove(Unit unit, Cell goal)
    {
        var inReach = unit.FindPath(goal).Where(cell => unit.GetPathCost(cell) <= unit.MovementPoints);
        return grid.Rules.ShouldMoveAllTheWay ? inReach.FirstOrDefault() : inReach.MaxBy(cell => Score(cell, unit));
    }
}

/// <summary>Fires at the enemy in range that is most worth it.</summary>
public sealed class AttackAIAction(UnitEvaluator[] evaluators) : AIAction
{
    public override Ability? Plan(Unit unit)
    {
        var targets = unit.cellGrid.GetEnemyUnits(unit.PlayerNumber).FindAll(enemy => unit.IsUnitAttackable(enemy, unit.Cell));
        if (targets.Count == 0)
            return null;
        foreach (var evaluator in evaluators)
            evaluator.Precalculate(unit);
        unit.AttackAbility.UnitToAttack = targets.MaxBy(target => evaluators.Sum(evaluator => evaluator.Weight * evaluator.Evaluate(target, unit)));
        return unit.AttackAbility;
    }
}
