/*
 * Passes clicks and pointer moves on to the abilities of one selected unit. Entering the state
 * tells the unit and its abilities of the selection and lets them display; leaving it reverses
 * this. A clicked unit is first offered to the grid as a new selection and only then to the
 * abilities, while a cell that no ability takes ends the selection.
 */
using Kestrava.Game.Core;
using Kestrava.Game.Speech;

namespace Kestrava.Game.Tactical;

/// <summary>A unit of the player is selected: clicks go to its abilities, or choose another one.</summary>
public sealed class CellGridStateAbilitySelected(CellGrid grid, Unit unit) : CellGridState(grid)
{
    private const float SecondsToRead = 2;

    private static readonly LocalizedText _outOfReach = new("battle.outOfReach");

    public Unit Unit { get; } = unit;

    public override void OnStateEnter()
    {
        Unit.OnUnitSelected();
        foreach (var ability in Unit.Abilities)
            ability.OnAbilitySelected();
        // A second pass, so that every ability has heard of the selection before the first one
        // displays.
        foreach (var ability in Unit.Abilities)
            ability.Display();
        if (!Unit.CanAct)
            Unit.SetState(UnitState.Finished);
    }

    public override void OnStateExit()
    {
        Unit.OnUnitDeselected();
        foreach (var ability in Unit.Abilities)
            ability.CleanUp();
    }

    public override void OnUnitClicked(Unit unit)
    {
        if (Grid.Select(unit) || Unit.Abilities.Any(ability => ability.OnUnitClicked(unit)))
            return;
        // Without an action point no attack is possible at any distance, so the text about reach
        // is held back.
        if (unit.PlayerNumber != Unit.PlayerNumber && Unit.ActionPoints >= 1)
            UIPopupController.ShowToast(_outOfReach[Languages.OfPlayer], SecondsToRead);
    }

    public override void OnCellClicked(Cell cell)
    {
        if (!Unit.Abilities.Any(ability => ability.OnCellClicked(cell)))
            Grid.DropSelection();
    }

    public override void OnCellSelected(Cell cell)
    {
        base.OnCellSelected(cell);
        foreach (var ability in Unit.Abilities)
            ability.OnCellSelected(cell);
    }

    public override void OnCellDeselected(Cell cell)
    {
        base.OnCellDeselected(cell);
        foreach (var ability in Unit.Abilities)
            ability.OnCellDeselected(cell);
    }
}
