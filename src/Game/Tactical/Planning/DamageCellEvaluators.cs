namespace Kestrava.Game.Tactical;

/// <summary>The damage that the unit could deal from there, as a share of the most it could deal to anybody.</summary>
public sealed class DamageCellEvaluator : CellEvaluator
{
    private readonly List<(Unit Enemy, int Damage)> _damage = [];
    private float _maxPossibleDamage;

    public override void Precalculate(Unit unit)
    {
        _damage.Clear();
        foreach (var enemy in unit.cellGrid.GetEnemyUnits(unit.PlayerNumber))
            _damage.Add((enemy, unit.DryAttack(enemy)));
        _maxPossibleDamage = _damage.Count > 0 ? _damage.Max(entry => entry.Damage) : 0;
    }

    public override float Evaluate(Cell cell, Unit unit)
    {
        var most = 0;
        foreach (var (enemy, damage) in _damage)
        {
            if (damage > most && unit.IsUnitAttackable(enemy, cell))
                most = damage;
        }
        return most == 0 ? 0 : most / _maxPossibleDamage;
    }
}

/// <summary>The damage that the unit would take there from all enemies who can come near enough; -1 is its end.</summary>
public sealed class DamageRecievedCellEvaluator : CellEvaluator
{
    private float[] _totalDamagePerCell = [];

    public override void Precalculate(Unit unit)
    {
        var cells = unit.cellGrid.Cells;
        _totalDamagePerCell = new float[cells.Count];
        foreach (var enemy in unit.cellGrid.GetEnemyUnits(unit.PlayerNumber))
        {
            var damage = enemy.DryAttack(unit);
            var reach = enemy.MovementPoints + enemy.AttackRange;
            foreach (var cell in cells)
            {
                if (unit.IsCellMovableTo(cell) && cell.GetDistance(enemy.Cell) <= reach)
                    _totalDamagePerCell[cell.Index] += damage;
            }
        }
    }

    public override float Evaluate(Cell cell, Unit unit) => Math.Max(-1, -_totalDamagePerCell[cell.Index] / unit.HitPoints);
}
