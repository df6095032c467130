using Kestrava.Engine;

namespace Kestrava.Game.Tactical;

/// <summary>Something that a unit can do. While the unit is selected, the player's clicks go through its abilities.</summary>
public abstract class Ability : Component
{
    public Unit UnitReference { get; private set; } = null!;

    protected CellGrid Grid => UnitReference.cellGrid;

    protected override void OnCreated() => UnitReference = Owner.GetComponent<Unit>()!;

    /// <summary>Whether the unit could do it now.</summary>
    public virtual bool CanPerform() => false;

    /// <summary>Does it, if it is possible; ends when the unit is free again.</summary>
    public virtual IEnumerator<Wait> Act()
    {
        yield break;
    }

    /// <summary>A turn begins in which the unit may act.</summary>
    public virtual void OnTurnStart()
    {
    }

    /// <summary>The unit was selected, or its computer thinks of it now.</summary>
    public virtual void OnAbilitySelected()
    {
    }

    /// <summary>Marks what the ability offers.</summary>
    public virtual void Display()
    {
    }

    /// <summary>Takes all marks back.</summary>
    public virtual void CleanUp()
    {
    }

    /// <summary>Returns whether the ability takes the click.</summary>
    public virtual bool OnUnitClicked(Unit unit) => false;

    /// <inheritdoc cref="OnUnitClicked"/>
    public virtual bool OnCellClicked(Cell cell) => false;

    /// <summary>The pointer has come to a cell.</summary>
    public virtual void OnCellSelected(Cell cell)
    {
    }

    public virtual void OnCellDeselected(Cell cell)
    {
    }

    /// <summary>Acts for the player: nothing else can be done meanwhile, then the unit is selected again.</summary>
    protected void HumanExecute() => StartRoutine(ActAndSelectAgain());

    private IEnumerator<Wait> ActAndSelectAgain()
    {
        Grid.BeginAction();
        var action = Act();
        while (action.MoveNext())
            yield return action.Current;
        yield return Wait.Frame;
        Grid.EndAction(UnitReference);
    }
}
