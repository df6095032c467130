using Kestrava.Engine;
using Kestrava.Engine.Geography;
using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Military;
using Kestrava.Game.Speech;
using Kestrava.Ui.Country;
using Kestrava.Ui.Framework;

namespace Kestrava.Ui.Map;

/// <summary>Selects armies and sends them: the click that selects never orders, the next one always does.</summary>
public sealed partial class PointerObserver
{
    private static readonly LocalizedText _overWater = new("army.overWater");

    private ArmyBase? _selectedArmy;

    /// <summary>Raised with the army that the player has selected.</summary>
    public EventList<ArmyBase> OnArmySelected { get; } = new();

    /// <summary>Raised with the army that has accepted an order.</summary>
    public EventList<ArmyBase> OnOrder { get; } = new();

    private static ItemActionWindow? ActionWindow => FindWindow(WindowId.ItemAction) as ItemActionWindow;

    /// <summary>The army that waits for the player's order.</summary>
    public ArmyBase? SelectedArmy
    {
        get => IsAtHand(_selectedArmy) ? _selectedArmy : null;
        set
        {
            if (_selectedArmy == value)
                return;
            if (_selectedArmy is { IsAlive: true } before)
                before.EnableSelectedEffect(false);
            _selectedArmy = value;
            value?.EnableSelectedEffect(true);
            if (value is not null)
                OnArmySelected.Raise(value);
        }
    }

    /// <summary>It has not been lost, gone aboard or over to another country.</summary>
    private bool IsAtHand(ArmyBase? army) => army is { IsAlive: true, IsAboard: false } && army.Country == _mapGameController;

    /// <summary>Lets go of the selected army, and of a missile that was aimed.</summary>
    public void PutDown()
    {
        SelectedArmy = null;
        Disarm();
    }

    public bool TryPutDown()
    {
        var isHolding = SelectedArmy is not null || IsAiming;
        PutDown();
        return isHolding;
    }

    private void ClickOnArmy(ArmyBase army)
    {
        if (TryLaunchSRBM(army))
            return;
        if (army.Country == _mapGameController)
        {
            Select(army);
            return;
        }
        // Whoever is neither an enemy nor lawless is left alone.
        if (SelectedArmy is { } own && own.Attack.IsAbleToAttack(army) && own.Obeys())
            Attack(own, army);
        PutDown();
        CloseAllActionWindows();
    }

    public void Select(ArmyBase army)
    {
        // Closing its window puts an army down.
        var isTurningFromAnother = SelectedArmy is { } before && before != army;
        CloseAllActionWindows();
        Disarm();
        SelectedArmy = army;
        if ((army.TakesOrders || army.armyState == ArmyState.Fight && !isTurningFromAnother) && ActionWindow is { } window)
        {
            window.Open();
            window.ShowArmyInfo(army);
        }
    }

    private void Attack(ArmyBase own, ArmyBase enemy)
    {
        switch (own.armyTypeId)
        {
            case ArmyTypeId.Ship:
                own.Attack.ShipAttack(enemy);
                break;
            case ArmyTypeId.Plane:
                own.Attack.AirplaneAttack(enemy);
                break;
            case ArmyTypeId.Land when enemy.Battlefield is { } province:
                own.MoveTankWithPathFinding(province.Index, enemy.Position);
                break;
            default:
                UIPopupController.ShowToast(_overWater[Languages.OfPlayer], 3);
                break;
        }
        OnOrder.Raise(own);
    }

    /// <summary>Sends the selected army to the province. False if there is none that goes over land or through the air.</summary>
    private bool TrySendArmy(Province province)
    {
        if (SelectedArmy is not { armyTypeId: not ArmyTypeId.Ship } army)
            return false;
        if (army.Obeys())
        {
            Blink(province);
            army.MoveAtPlayer(province.Index);
            OnOrder.Raise(army);
        }
        PutDown();
        CloseAllActionWindows();
        return true;
    }

    /// <summary>Fleets alone go there: whatever else is selected or open stays so.</summary>
    private void ClickOnSea(MapPoint point)
    {
        if (SelectedArmy is not ShipBase fleet)
            return;
        if (fleet.Obeys() && fleet.MoveShipWithPathFinding(point))
            OnOrder.Raise(fleet);
        PutDown();
        CloseAllActionWindows();
    }
}
