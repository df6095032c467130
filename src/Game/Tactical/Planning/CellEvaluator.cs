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

    /// <summary>What weighs nothing is left out.</summary>
    public static CellEvaluator[] Create(IEnumerable<CellEvaluatorConfig> configs) =>
        [.. configs.Where(config => config.Weight != 0).Select(config => Create(config.evaluator, config.Weight))];

    private static CellEvaluator Create(CellEvaluatorType type, float weight) => type switch
    {
        CellEvaluatorType.AlliesNerbyEvaluator => new AlliesNerbyEvaluator { Weight = weight },
        CellEvaluatorType.DamageCellEvaluator => new DamageCellEvaluator { Weight = weight },
        CellEvaluatorType.DamageRecievedCellEvaluator => new DamageRecievedCellEvaluator { Weight = weight },
        CellEvaluatorType.DistanceCellEvaluator => new DistanceCellEvaluator { Weight = weight },
        CellEvaluatorType.PositionProximityCellEvaluator => new PositionProximityCellEvaluator { Weight = weight },
        CellEvaluatorType.RandomCellEvaluator => new RandomCellEvaluator { Weight = weight },
        _ => new UnitProximityCellEvaluator { Weight = weight },
    };
}
