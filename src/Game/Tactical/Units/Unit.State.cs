using Kestrava.Engine;
using Kestrava.Game.Speech;

namespace Kestrava.Game.Tactical;

public enum UnitState
{
    /// <summary>It is not the unit's turn.</summary>
    Normal,

    /// <summary>The unit may act.</summary>
    Available,
    Selected,

    /// <summary>The unit has nothing left to do in this turn.</summary>
    Finished,
}

/// <summary>What a unit goes through in a turn.</summary>
public partial class Unit
{
    /// <summary>How long the wreck of a fallen unit stays.</summary>
    public const float SecondsOfBurning = 5;

    public UnitState UnitState { get; private set; }

    /// <summary>The unit can be attacked by the selected one, or could be from the cell under the pointer.</summary>
    public bool IsReachableEnemy { get; private set; }

    /// <summary>Whether there is anything that the unit could still do in this turn.</summary>
    public bool CanAct => Abilities.Any(ability => ability.CanPerform());

    /// <summary>Only the end of the turn wakes a finished unit.</summary>
    public void SetState(UnitState next)
    {
        if (UnitState != UnitState.Finished || next == UnitState.Normal)
            UnitState = next;
    }

    public void OnTurnStart()
    {
        ActionPoints = TotalActionPoints;
        _paths = null;
        EndBuffs(buff => buff.TurnsLeft == 0);
        foreach (var ability in Abilities)
            ability.OnTurnStart();
        SetState(UnitState.Available);
    }

    public void OnTurnEnd()
    {
        foreach (var buff in _buffs)
            buff.TurnsLeft--;
        MovementPoints = TotalMovementPoints;
        ActionPoints = TotalActionPoints;
        SetState(UnitState.Normal);
    }

    public void OnUnitSelected()
    {
        SetState(UnitState.Selected);
        cellGrid.UnitSelected.Raise(this);
    }

    public void OnUnitDeselected() => SetState(UnitState.Available);

    public void MarkAsReachableEnemy() => IsReachableEnemy = true;

    public void UnMark() => IsReachableEnemy = false;

    /// <summary>The unit is out of the fight at once; its wreck blocks the cell for a while.</summary>
    private void Die(AttackEventArgs attack)
    {
        IsDead = true;
        // They suffered alike, but the freshest may still have had some strength, and would live on in its army.
        foreach (var unit in armyBaseUnits)
            unit.unitNumber = Math.Min(unit.unitNumber, 0);
        UnMark();
        (Cell.CurrentUnit, Cell.Wreck) = (null, this);
        ClientMusicPlayer.PlayTankExplosionSound();
        StartRoutine(BurnOut());
        cellGrid.OnUnitDestroyed(attack);
    }

    private IEnumerator<Wait> BurnOut()
    {
        yield return Wait.Seconds(SecondsOfBurning);
        Owner.Destroy();
    }

    protected override void OnDestroyed()
    {
        if (Cell.Wreck == this)
            Cell.Wreck = null;
        if (Cell.CurrentUnit == this)
            Cell.CurrentUnit = null;
    }
}
