namespace Kestrava.Game.Tactical;

/// <summary>Shows whom the unit could attack from the cell under the pointer.</summary>
public sealed class AttackRangeHighlightAbility : Ability
{
    public override void OnCellSelected(Cell cell)
    {
        if (UnitReference.MoveAbility.availableDestinations.Contains(cell))
            MarkTargetsFrom(cell);
    }

    public override void OnCellDeselected(Cell cell)
    {
        foreach (var unit in Grid.Units)
            unit.UnMark();
        MarkTargetsFrom(UnitReference.Cell);
    }

    private void MarkTargetsFrom(Cell cell)
    {
        foreach (var enemy in Grid.GetEnemyUnits(UnitReference.PlayerNumber))
        {
            if (UnitReference.IsUnitAttackable(enemy, cell))
                enemy.MarkAsReachableEnemy();
        }
    }
}
