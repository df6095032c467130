namespace Kestrava.Game.Tactical;

/// <summary>What clicks and the pointer mean at the moment. In its plain form, clicks do nothing.</summary>
public abstract class CellGridState(CellGrid grid)
{
    protected CellGrid Grid { get; } = grid;

    /// <summary>The state that follows when another one is asked for.</summary>
    public virtual CellGridState MakeTransition(CellGridState next) => next;

    public virtual void OnStateEnter()
    {
        foreach (var cell in Grid.Cells)
            cell.UnMark();
    }

    public virtual void OnStateExit()
    {
    }

    public virtual void OnUnitClicked(Unit unit)
    {
    }

    public virtual void OnCellClicked(Cell cell)
    {
    }

    public virtual void OnCellSelected(Cell cell) => cell.MarkAsHighlighted();

    public virtual void OnCellDeselected(Cell cell) => cell.UnMark();
}

/// <summary>Somebody acts, or it is the computer's turn.</summary>
public sealed class CellGridStateBlockInput(CellGrid grid) : CellGridState(grid);

/// <summary>The battle is over, and nothing changes that.</summary>
public sealed class CellGridStateGameOver(CellGrid grid) : CellGridState(grid)
{
    public override CellGridState MakeTransition(CellGridState next) => this;
}

/// <summary>The player has not selected anybody.</summary>
public sealed class CellGridStateWaitingForInput(CellGrid grid) : CellGridState(grid)
{
    public override void OnUnitClicked(Unit unit) => Grid.Select(unit);
}
