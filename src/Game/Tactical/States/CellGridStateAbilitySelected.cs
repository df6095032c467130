namespace Kestrava.Game.Tactical;

/// <summary>A unit of the player is selected: clicks go to its abilities, or choose another one.</summary>
public sealed class CellGridStateAbilitySelected(CellGrid grid, Unit unit) : CellGridState(grid)
{
    private readonly List<Ability> _abilities = [.. unit.Owner.Components.OfType<Ability>()];

    public Unit Unit { get; } = unit;

    public override void OnStateEnter()
    {
        Unit.OnUnitSelected();
        foreach (var ability in _abilities)
            ability.OnAbilitySelected();
        foreach (var ability in _abilities)
            ability.Display();
        if (!_abilities.Any(ability => ability.CanPerform()))
            Unit.SetState(UnitState.Finished);
    }

    public override void OnStateExit()
    {
        Unit.OnUnitDeselected();
        foreach (var ability in _abilities)
            ability.CleanUp();
    }

    public override void OnUnitClicked(Unit unit)
    {
        if (!Grid.Select(unit))
            _ = _abilities.Any(ability => ability.OnUnitClicked(unit));
    }

    public override void OnCellClicked(Cell cell)
    {
        if (!_abilities.Any(ability => ability.OnCellClicked(cell)))
            Grid.DropSelection();
    }

    public override void OnCellSelected(Cell cell)
    {
        base.OnCellSelected(cell);
        foreach (var ability in _abilities)
            ability.OnCellSelected(cell);
    }

    public override void OnCellDeselected(Cell cell)
    {
        base.OnCellDeselected(cell);
        foreach (var ability in _abilities)
            ability.OnCellDeselected(cell);
    }
}
