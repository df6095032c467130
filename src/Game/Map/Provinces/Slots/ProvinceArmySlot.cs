using Kestrava.Game.Core;
using Kestrava.Game.Menu;
using Kestrava.Game.Military;
using Kestrava.Game.Tasks;

namespace Kestrava.Game.Map;

/// <summary>Raises one unit at a time in a province.</summary>
public sealed class ProvinceArmySlot(Province province) : ProvinceSlot(province)
{
    /// <summary>The unit ordered last.</summary>
    public ArmyStaticData? armyStaticData { get; private set; }

    /// <summary>The unit that is being raised: it stands on the map from the first day. Warheads do not.</summary>
    public ArmyBase? Army { get; private set; }

    public override LocalizedText NameOfOrder => armyStaticData?.armyBaseUnit.unitNameArray ?? default;

    /// <summary>A unit that has been sent home or has fallen holds up nobody.</summary>
    protected override bool IsDone => base.IsDone || Army is { armyState: ArmyState.Dead };

    /// <summary>Parks an order behind the unit that is being raised in the province.</summary>
    public void AddToBuildQueue(ArmyStaticData armyStaticData)
    {
        this.armyStaticData = armyStaticData;
        BuildingSlotState = BuildingSlotState.BuildQueue;
        Province.provinceArmiesQueue.Enqueue(this);
    }

    /// <summary>Begins the order that has waited.</summary>
    public void DequeArmy()
    {
        if (armyStaticData is { } unit)
            StartArmyBuild(unit);
    }

    public void StartArmyBuild(ArmyStaticData armyStaticData)
    {
        this.armyStaticData = armyStaticData;
        BuildingSlotState = BuildingSlotState.BuildingConstructionState;
        StartCounting(armyStaticData.armyBaseUnit.dayBuild);
        Army = Province.ownerCountry is { } owner ? Province.RaiseArmy(owner, armyStaticData) : null;
        if (Army is not { isBot: false })
            return;
        Province.Game!.GameData.AddGameSessionXP(XPType.CreateUnit);
        Province.Game.Tasks.NoteDeed(TaskType.ArmyCreation, (int)armyStaticData.armyUnit);
    }

    /// <summary>Goes on with an order of a saved game. What stands on the map already finds its slot later.</summary>
    /// <param name="daysLeft">0 if it waits.</param>
    internal void GoOnRaising(ArmyStaticData unit, int daysLeft)
    {
        if (daysLeft == 0)
        {
            AddToBuildQueue(unit);
            return;
        }
        armyStaticData = unit;
        BuildingSlotState = BuildingSlotState.BuildingConstructionState;
        GoOnCounting(unit.armyBaseUnit.dayBuild, daysLeft);
    }

    /// <summary>The slot raises such an army, and has not found it yet.</summary>
    internal bool IsFor(ArmyBase army) =>
        Army is null && BuildingSlotState == BuildingSlotState.BuildingConstructionState && armyStaticData?.armyUnit == army.armyBaseUnits[0].armyUnit;

    internal void Take(ArmyBase army) => Army = army;

    public void SetFreeState() => BuildingSlotState = BuildingSlotState.Free;

    /// <summary>Opens a slot that was for sale; any other one stays as it is.</summary>
    public void BuySlot()
    {
        if (BuildingSlotState == BuildingSlotState.Selling)
            SetFreeState();
    }

    /// <summary>Offers the slot for sale.</summary>
    public void UnLockSlot() => BuildingSlotState = BuildingSlotState.Selling;

    /// <summary>Calls the order off, whether it waits or is being carried out. Nothing is paid back.</summary>
    public void DelBuilding()
    {
        if (!IsOrdered)
            return;
        var wasWorking = BuildingSlotState == BuildingSlotState.BuildingConstructionState;
        if (BuildingSlotState == BuildingSlotState.BuildQueue)
            Province.DeleteArmySlotFromQueue(this);
        Army?.DestroyArmy();
        Army = null;
        StopCounting();
        SetFreeState();
        if (wasWorking)
            Province.CheckIsArmyQueue();
    }

    internal override void CallOff() => DelBuilding();

    /// <summary>The unit goes on without the slot.</summary>
    internal void LetGo()
    {
        if (Army is null)
            return;
        Army = null;
        StopCounting();
        SetFreeState();
    }

    protected override void FinishedBuilding()
    {
        Army = null;
        StopCounting();
        SetFreeState();
        Province.CheckIsArmyQueue();
        AddMissile(armyStaticData?.armyBaseUnit.nuclearMissileType ?? NuclearMissileType.None);
    }

    private void AddMissile(NuclearMissileType missile)
    {
        var arsenal = Province.ownerCountry?.army.nuclearArsenal;
        if (missile == NuclearMissileType.TacticalMissile)
            arsenal?.ChangeTacticalWarheads(1, true);
        else if (missile == NuclearMissileType.IntercontinentalMissile)
            arsenal?.ChangeIntercontinentalWarheads(1, true);
    }
}
