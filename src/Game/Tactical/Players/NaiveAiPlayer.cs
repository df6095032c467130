using Kestrava.Engine;

namespace Kestrava.Game.Tactical;

/// <summary>A simple opponent by which the real one is measured: goes to any cell from which it can fire at anybody.</summary>
public sealed class NaiveAiPlayer : ComputerPlayer
{
    protected override IEnumerable<Unit> SelectUnits() => Grid.GetCurrentPlayerUnits().OrderByDescending(UnitSelection.GetFreedom);

    protected override IEnumerator<Wait> Play(Unit unit)
    {
        if (PickTarget(unit) is { } near)
        {
            Attack(unit, near);
            yield return Wait.Seconds(3);
            yield break;
        }
        unit.MoveAbility.OnAbilitySelected();
        unit.MoveAbility.Destination = ChooseDestination(unit);
        var steps = unit.MoveAbility.Act();
        while (steps.MoveNext())
            yield return steps.Current;
        if (Grid.GetEnemyUnits(PlayerNumber).Find(enemy => unit.IsUnitAttackable(enemy, unit.Cell)) is { } target)
        {
            Attack(unit, target);
            yield return Wait.Seconds(0.5f);
        }
    }

    private void Attack(Unit unit, Unit target)
    {
        unit.AttackAbility.UnitToAttack = target;
        StartRoutine(unit.AttackAbility.Act());
    }

    private Unit? PickTarget(Unit unit)
    {
        var targets = Grid.GetEnemyUnits(PlayerNumber).FindAll(enemy => unit.IsUnitAttackable(enemy, unit.Cell));
        return targets.Count > 0 ? Dice.Rules.Pick(targets) : null;
    }

    /// <summary>Any cell in reach from which an enemy can be attacked; else as far as possible towards one that is near, or towards any.</summary>
    private Cell? ChooseDestination(Unit unit)
    {
        // A cell counts once for each enemy in range of it.
        var cells = Grid.GetEnemyUnits(PlayerNumber)
            .SelectMany(enemy => Grid.Cells.Where(cell => unit.IsCellMovableTo(cell) && unit.IsUnitAttackable(enemy, cell)))
            .ToList();
        if (cells.Count == 0)
            return null;
        var near = cells.Where(cell => unit.Cell.GetDistance(cell) <= unit.MovementPoints).Distinct().ToList();
        if (near.Count == 0)
            near.Add(Dice.Rules.Pick(cells));
        near.RemoveAll(cell => unit.GetPathCost(cell) == 0);
        var inReach = near.FindAll(cell => unit.GetPathCost(cell) <= unit.MovementPoints);
        if (inReach.Count > 0)
            return Dice.Rules.Pick(inReach);
        return near.MinBy(unit.GetPathCost) is { } goal
            ? unit.FindPath(goal).Where(cell => unit.GetPathCost(cell) <= unit.MovementPoints).MaxBy(unit.Cell.GetDistance)
            : null;
    }
}
