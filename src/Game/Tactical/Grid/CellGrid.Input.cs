using Kestrava.Engine;
using Kestrava.Game.Speech;

namespace Kestrava.Game.Tactical;

/// <summary>What the player does with pointer and buttons. The present state decides what a click means.</summary>
public sealed partial class CellGrid
{
    private CellGridState? _state;
    private Action? _afterAction;

    public EventList<Unit> UnitSelected { get; } = new();

    public EventList<Unit> UnitHighlighted { get; } = new();

    public EventList<Unit> UnitDehighlighted { get; } = new();

    public EventList<Cell> CellHighlighted { get; } = new();

    public EventList<Cell> CellDehighlighted { get; } = new();

    public Cell? CellUnderPointer { get; private set; }

    public Unit? UnitUnderPointer { get; private set; }

    /// <summary>Whom a click would attack.</summary>
    public Unit? TargetUnderPointer => SelectedUnit is { } unit && UnitUnderPointer is { } other && unit.IsUnitAttackable(other, unit.Cell) ? other : null;

    /// <summary>A unit of the player is on its way or aims.</summary>
    public bool IsActing { get; private set; }

    public Unit? SelectedUnit => (CellGridState as CellGridStateAbilitySelected)?.Unit;

    public CellGridState? CellGridState
    {
        get => _state;
        set
        {
            var next = value!;
            if (_state is { } old)
            {
                old.OnStateExit();
                next = old.MakeTransition(next);
            }
            _state = next;
            next.OnStateEnter();
        }
    }

    public void Click(Cell cell) => _state?.OnCellClicked(cell);

    /// <summary>Wrecks can be clicked, but there is nobody left in them.</summary>
    public void Click(Unit unit)
    {
        if (unit.IsDead)
            return;
        var selected = SelectedUnit;
        _state?.OnUnitClicked(unit);
        // Whoever is sent or fires is heard himself.
        if (SelectedUnit == unit && selected != unit)
            ClientMusicPlayer.PlayClickSound();
    }

    /// <summary>The pointer is over this cell and unit now, or over nothing.</summary>
    public void Point(Cell? cell, Unit? unit)
    {
        var (leftCell, leftUnit) = (CellUnderPointer, UnitUnderPointer);
        (CellUnderPointer, UnitUnderPointer) = (cell, unit);
        if (cell != leftCell)
        {
            if (leftCell is not null)
            {
                _state?.OnCellDeselected(leftCell);
                CellDehighlighted.Raise(leftCell);
            }
            if (cell is not null)
            {
                _state?.OnCellSelected(cell);
                CellHighlighted.Raise(cell);
            }
        }
        if (unit != leftUnit)
        {
            if (leftUnit is not null)
                UnitDehighlighted.Raise(leftUnit);
            if (unit is not null)
                UnitHighlighted.Raise(unit);
        }
    }

    /// <summary>Selects a unit that may act in this turn; others are refused.</summary>
    public bool Select(Unit unit)
    {
        if (!GetCurrentPlayerUnits().Contains(unit))
            return false;
        CellGridState = new CellGridStateAbilitySelected(this, unit);
        return true;
    }

    public void DropSelection()
    {
        if (SelectedUnit is not null)
            CellGridState = new CellGridStateWaitingForInput(this);
    }

    /// <summary>The player ends his turn. While a unit acts, this waits for it.</summary>
    public void NextTurn() => WhenFree(EndTurn);

    internal void BeginAction()
    {
        IsActing = true;
        CellGridState = new CellGridStateBlockInput(this);
    }

    internal void EndAction(Unit unit)
    {
        IsActing = false;
        if (_afterAction is { } action)
        {
            _afterAction = null;
            action();
        }
        else if (!Select(unit))
        {
            CellGridState = new CellGridStateWaitingForInput(this);
        }
    }

    private void WhenFree(Action action)
    {
        if (CurrentPlayer is not HumanPlayer || GameFinished)
            return;
        if (IsActing)
            _afterAction ??= action;
        else if (_state is not CellGridStateBlockInput)
            action();
    }
}
