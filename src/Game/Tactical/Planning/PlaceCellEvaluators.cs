using Kestrava.Engine;

namespace Kestrava.Game.Tactical;

/// <summary>The share of the cells around that hold allies.</summary>
public sealed class AlliesNerbyEvaluator : CellEvaluator
{
    public override float Evaluate(Cell cell, Unit unit)
    {
        var allies = cell.Neighbours.Count(neighbour =>
            neighbour.CurrentUnit is { } other && other != unit && other.PlayerNumber == unit.PlayerNumber);
        return allies == 0 ? 0 : (float)allies / cell.Neighbours.Count;
    }
}

/// <summary>The turns that it takes to get there, beyond this one.</summary>
public sealed class DistanceCellEvaluator : CellEvaluator
{
    public int maxTurnsToGetThere { get; init; } = 3;

    public override float Evaluate(Cell cell, Unit unit)
    {
        if (cell == unit.Cell)
            return 0;
        if (unit.GetPathCost(cell) is not (> 0 and var cost))
            return -1;
        var turns = MathF.Ceiling(cost / unit.MovementPoints);
        return turns > maxTurnsToGetThere ? -1 : -(turns - 1) / maxTurnsToGetThere;
    }
}

/// <summary>Nearness to a place that is worth holding.</summary>
public sealed class PositionProximityCellEvaluator : CellEvaluator
{
    public Cell? Position { get; init; }

    public float score { get; init; }

    public float decayFactor { get; init; } = 0.9f;

    public int cutoff { get; init; } = 4;

    public override float Evaluate(Cell cell, Unit unit) =>
        Position is not null && cell.GetDistance(Position) is var distance && distance <= cutoff ? score * MathF.Pow(1 - decayFactor, distance) : 0;
}

/// <summary>Nearness to a unit that must be caught or kept safe.</summary>
public sealed class UnitProximityCellEvaluator : CellEvaluator
{
    public Unit? TargetUnit { get; init; }

    public float decayFactor { get; init; } = 0.9f;

    public int cutoff { get; init; } = 4;

    public override float Evaluate(Cell cell, Unit unit) =>
        TargetUnit is { IsDead: false } && cell.GetDistance(TargetUnit.Cell) is > 0 and var distance && distance <= cutoff
            ? MathF.Pow(1 - decayFactor, distance - 1)
            : 0;
}

/// <summary>Makes the computer less predictable.</summary>
public sealed class RandomCellEvaluator : CellEvaluator
{
    public override float Evaluate(Cell cell, Unit unit) => Dice.Rules.Range(-1f, 1f);
}
