using Kestrava.Game.Core;

namespace Kestrava.Game.Tactical;

/// <summary>One thing that makes a cell good or bad for a unit of the computer. What repels is negative.</summary>
public abstract class CellEvaluator
{
    public float Weight { get; init; } = 1;

    /// <summary>Finds out once what all cells need to know.</summary>
    public virtual void Precalculate(Unit unit)
    {
    }

    public abstract float Evaluate(Cell cell, Unit unit);

    /// <summary>What the data name, once all units stand on the board. What weighs nothing is left out.</summary>
    public static CellEvaluator[] Create(IEnumerable<CellEvaluatorConfig> configs, CellGrid grid) =>
        [.. configs.Where(config => config.Weight != 0).Select(config => Create(config, grid))];

    private static CellEvaluator Create(CellEvaluatorConfig config, CellGrid grid) => config.evaluator switch
    {
        CellEvaluatorType.AlliesNerbyEvaluator => new AlliesNerbyEvaluator { Weight = config.Weight },
        CellEvaluatorType.DamageCellEvaluator => new DamageCellEvaluator { Weight = config.Weight },
        CellEvaluatorType.DamageRecievedCellEvaluator => new DamageRecievedCellEvaluator { Weight = config.Weight },
        CellEvaluatorType.DistanceCellEvaluator => new DistanceCellEvaluator { Weight = config.Weight, maxTurnsToGetThere = config.maxTurnsToGetThere },
        CellEvaluatorType.PositionProximityCellEvaluator => new PositionProximityCellEvaluator
        {
            Weight = config.Weight,
            Position = grid.GetCell(config.column, config.row),
            score = config.score,
            decayFactor = config.decayFactor,
            cutoff = config.cutoff,
        },
        CellEvaluatorType.RandomCellEvaluator => new RandomCellEvaluator { Weight = config.Weight },
        _ => new UnitProximityCellEvaluator
        {
            Weight = config.Weight,
            TargetUnit = grid.GetUnit(config.PlayerNo, config.TargetUnit),
            decayFactor = config.decayFactor,
            cutoff = config.cutoff,
        },
    };
}
