using Kestrava.Engine;
using Kestrava.Game.Speech;

namespace Kestrava.Game.Tactical;

/// <summary>Moving costs no action, but who has none left cannot move either.</summary>
public sealed class MoveAbility : Ability
{
    private IReadOnlyList<Cell> _currentPath = [];

    public Cell? Destination { get; set; }

    /// <summary>The cells in reach.</summary>
    public HashSet<Cell> availableDestinations { get; private set; } = [];

    /// <summary>The way to the cell under the pointer, its end first.</summary>
    public IReadOnlyList<Cell> currentPath => _currentPath;

    public bool CanReach(Cell cell) => UnitReference.ActionPoints > 0 && availableDestinations.Contains(cell);

    public override void OnAbilitySelected()
    {
        UnitReference.CachePaths();
        availableDestinations = UnitReference.GetAvailableDestinations();
    }

    public override bool CanPerform() => UnitReference.ActionPoints > 0
        && UnitReference.Cell.Neighbours.Any(cell => UnitReference.IsCellMovableTo(cell) && cell.MovementCost <= UnitReference.MovementPoints);

    public override void Display()
    {
        if (UnitReference.ActionPoints <= 0)
            return;
        foreach (var cell in availableDestinations)
            cell.MarkAsReachable();
    }

    public override void CleanUp()
    {
        _currentPath = [];
        foreach (var cell in availableDestinations)
            cell.UnMark();
    }

    public override void OnCellSelected(Cell cell)
    {
        if (!CanReach(cell))
            return;
        _currentPath = UnitReference.FindPath(cell);
        foreach (var step in _currentPath)
            step.MarkAsPath();
    }

    public override void OnCellDeselected(Cell cell)
    {
        foreach (var step in _currentPath)
            step.MarkAsReachable();
        _currentPath = [];
    }

    public override bool OnCellClicked(Cell cell)
    {
        if (!CanReach(cell))
            return false;
        Destination = cell;
        HumanExecute();
        return true;
    }

    public override IEnumerator<Wait> Act()
    {
        if (Destination is not { } destination || !CanReach(destination))
            yield break;
        UnitReference.Move(destination, UnitReference.FindPath(destination));
        ClientMusicPlayer.PlayMoveSound(UnitReference.armyUnitType, UnitReference.unitPeriod);
        yield return Wait.While(() => UnitReference.IsMoving);
    }
}
