using Kestrava.Game.Core;

namespace Kestrava.Game.Tactical;

/// <summary>One thing that makes an enemy worth a shot.</summary>
public abstract class UnitEvaluator
{
    public float Weight { get; init; } = 1;

    /// <summary>Finds out once what the evaluation of all targets needs.</summary>
    public virtual void Precalculate(Unit unit)
    {
    }

    public abstract float Evaluate(Unit target, Unit unit);

    /// <summary>What weighs nothing is left out.</summary>
    public static UnitEvaluator[] Create(IEnumerable<UnitEvaluatorConfig> configs) =>
        [.. configs.Where(config => config.Weight != 0).Select(Create)];

    private static UnitEvaluator Create(UnitEvaluatorConfig config) => config.evaluator == UnitEvaluatorType.HPUnitEvaluator
        ? new HPUnitEvaluator { Weight = config.Weight }
        : new DamageUnitEvaluator { Weight = config.Weight };
}

/// <summary>The damage, as a share of the most that the unit could do to anybody in range. Each guess rolls the dice anew.</summary>
public sealed class DamageUnitEvaluator : UnitEvaluator
{
    private float _topDamage;

    public override void Precalculate(Unit unit)
    {
        _topDamage = 0;
        foreach (var enemy in unit.cellGrid.GetEnemyUnits(unit.PlayerNumber))
        {
            if (unit.IsUnitAttackable(enemy, unit.Cell))
                _topDamage = Math.Max(_topDamage, unit.DryAttack(enemy));
        }
    }

    public override float Evaluate(Unit target, Unit unit) => unit.DryAttack(target) / _topDamage;
}

/// <summary>The share of its strength that the target has lost.</summary>
public sealed class HPUnitEvaluator : UnitEvaluator
{
    public override float Evaluate(Unit target, Unit unit) => (float)(target.TotalHitPoints - target.HitPoints) / target.TotalHitPoints;
}
