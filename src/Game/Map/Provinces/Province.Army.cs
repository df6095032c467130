using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Military;

namespace Kestrava.Game.Map;

/// <summary>The army slots of the province. One unit at a time is raised, the others queue.</summary>
public sealed partial class Province
{
    private List<ProvinceArmySlot> _provinceArmySlots = [];

    public ProvinceType provinceType { get; private set; }

    /// <summary>Empty in the provinces of computer countries until somebody asks for them or the player gets the land.</summary>
    public IReadOnlyList<ProvinceArmySlot> provinceArmySlots => _provinceArmySlots;

    internal Queue<ProvinceArmySlot> provinceArmiesQueue { get; private set; } = [];

    /// <summary>Makes the army slots that a province of the type has.</summary>
    public void InitProvinceArmySlots(ProvinceType provinceType)
    {
        this.provinceType = provinceType;
        var (count, free) = provinceType switch
        {
            ProvinceType.Plato => (6, 2),
            ProvinceType.Mountain => (3, 1),
            _ => (5, 1),
        };
        _provinceArmySlots = [];
        for (var i = 0; i < count; i++)
        {
            var slot = new ProvinceArmySlot(this);
            if (i < free)
                slot.SetFreeState();
            else
                slot.UnLockSlot();
            _provinceArmySlots.Add(slot);
        }
    }

    /// <summary>Raises a unit, now or when the slots before it are done. Without a free slot nothing happens.</summary>
    /// <param name="paid">What the unit has cost, its recruit among it.</param>
    public void BuildArmy(ArmyStaticData armyStaticData, params List<ResourceValueSimple> paid)
    {
        if (GetFreeProvinceArmySlot() is not { } slot)
            return;
        slot.Paid = paid;
        if (_provinceArmySlots.Exists(other => other.BuildingSlotState == BuildingSlotState.BuildingConstructionState))
            slot.AddToBuildQueue(armyStaticData);
        else
            slot.StartArmyBuild(armyStaticData);
    }

    /// <summary>Begins an army at the building that raises it. Nothing for a missile, or for a ship without a port.</summary>
    public ArmyBase? RaiseArmy(ICountry owner, ArmyStaticData model)
    {
        if (model.armyUnitType == ArmyUnitType.Missiles || Game is not { } game || SpawnPoints.FindForNew(game, this, model.armyBaseUnit) is not { } place)
            return null;
        var army = game.GameFactory.DropArmy(owner, model, place, isNew: true);
        army.provinceWereCreated = Index;
        return army;
    }

    /// <summary>An army of a saved game was still being raised here: it finds its slot again, unless it was a gift that had none.</summary>
    internal void GoOnRaising(ArmyBase army) => _provinceArmySlots.Find(slot => slot.IsFor(army))?.Take(army);

    public ProvinceArmySlot? GetFreeProvinceArmySlot() => _provinceArmySlots.Find(slot => isBot
        ? slot.BuildingSlotState is not (BuildingSlotState.Builded or BuildingSlotState.BuildingConstructionState)
        : slot.BuildingSlotState == BuildingSlotState.Free);

    /// <summary>Starts the next unit that waits, and puts the slots into order.</summary>
    internal void CheckIsArmyQueue()
    {
        if (!provinceArmiesQueue.TryDequeue(out var slot))
            return;
        slot.DequeArmy();
        _provinceArmySlots = [.. _provinceArmySlots.OrderBy(GetSlotPriority)];
    }

    internal void DeleteArmySlotFromQueue(ProvinceArmySlot slot) =>
        provinceArmiesQueue = new Queue<ProvinceArmySlot>(provinceArmiesQueue.Where(other => other != slot));

    private static int GetSlotPriority(ProvinceArmySlot slot) => slot.BuildingSlotState switch
    {
        BuildingSlotState.BuildingConstructionState => 0,
        BuildingSlotState.BuildQueue => 1,
        BuildingSlotState.Free => 2,
        _ => 3,
    };
}
