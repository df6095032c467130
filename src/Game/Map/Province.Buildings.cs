using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Map.Overlay;
using Kestrava.Game.Map.Provinces;

namespace Kestrava.Game.Map;

/// <summary>The building slots of the province. Work goes on in one at a time, the others queue.</summary>
public sealed partial class Province
{
    public const int DEFAULSLOTCOUNT = 10;
    public const int MINBUILDABLELOTCOUNT = 2;

    private readonly List<ProvinceBuildingSlot> _provinceBuildingSlots = [];

    /// <summary>The slots in the order in which the player sees them, which changes with their states: hold a slot, not its place.</summary>
    public IReadOnlyList<ProvinceBuildingSlot> provinceBuildingSlots => _provinceBuildingSlots;

    public Queue<ProvinceBuildingSlot> provinceBuildingQueue { get; private set; } = [];

    /// <summary>The slots that a level of development lets the player use or buy.</summary>
    public static int GetMaxBuildableSlots(int pdl) => (int)MathF.Floor(pdl / 10f) + 1;

    /// <summary>How near the next slot is, from 0 to 1.</summary>
    public static float GetDevelopingSlotFill(int pdl) => pdl % 10 / 10f;

    /// <summary>
    /// Starts a construction, or queues it behind the one that goes on. An upgrade goes to the given slot or to the
    /// first with a building of the type, anything else to the first free one. False if there is no such slot.
    /// </summary>
    public bool BuildBuilding(BuildingConfig buildingConfig, GameMarker? gameMarker, bool isUpgrade, ProvinceBuildingSlot? targetSlot = null)
    {
        var slot = isUpgrade ? targetSlot ?? FindSlotOf(buildingConfig.buildingType) : GetFreeProvinceBuildingSlot();
        if (slot is null)
        {
            Log.Warning($"{name} has no slot for {buildingConfig.buildingType} (upgrade: {isUpgrade}).");
            return false;
        }
        if (IsConstractiongBuildingInProvince())
            slot.AddToBuildQueue(buildingConfig, gameMarker, isUpgrade);
        else
            slot.StartConstruction(buildingConfig, gameMarker, isUpgrade);
        return true;
    }

    public ProvinceBuildingSlot? GetFreeProvinceBuildingSlot() =>
        _provinceBuildingSlots.Find(slot => slot.BuildingSlotState == BuildingSlotState.Free);

    /// <summary>A finished building stands in the province.</summary>
    public bool IsHasBuildings() => _provinceBuildingSlots.Exists(slot => slot.BuildingSlotState == BuildingSlotState.Builded);

    /// <summary>A building of the type stands in the province, is under construction or waits for it.</summary>
    public bool IsHasTypeBuilding(BuildingType buildingType)
    {
        foreach (var slot in _provinceBuildingSlots)
        {
            if (slot.CountedConfig?.buildingType == buildingType)
                return true;
        }
        return false;
    }

    public bool IsConstractiongBuildingInProvince() =>
        _provinceBuildingSlots.Exists(slot => slot.BuildingSlotState == BuildingSlotState.BuildingConstructionState);

    public bool IsBunker() => _provinceBuildingSlots.Exists(
        slot => slot.BuildingSlotState == BuildingSlotState.Builded && slot.CurrentBuiltConfig?.buildingType == BuildingType.Bunker);

    /// <summary>By how much longer or shorter the owner builds.</summary>
    public float GetConstructionBuildTimeCoef() => 1;

    /// <summary>Opens the player's slots that the development of the province allows by now.</summary>
    public void UpdateProvinceBuildingSlots(bool isAfterDel)
    {
    }

    /// <summary>Starts the next construction that waits.</summary>
    internal void CheckIsBildingQueue()
    {
        if (provinceBuildingQueue.TryDequeue(out var slot))
            slot.DequeBuilding();
    }

    internal void DeleteBuildSlotFromQueue(ProvinceBuildingSlot slot) =>
        provinceBuildingQueue = new Queue<ProvinceBuildingSlot>(provinceBuildingQueue.Where(other => other != slot));

    /// <summary>Calls off all work in the province; what is finished stays.</summary>
    internal void ChackBuildingsAndDestroy()
    {
        // Empty queues first: a slot that is cleared starts the next in line.
        provinceBuildingQueue.Clear();
        provinceArmiesQueue.Clear();
        foreach (var slot in _provinceBuildingSlots.Where(slot => slot.IsOrdered).ToList())
            slot.DelBuilding();
        foreach (var slot in _provinceArmySlots.Where(slot => slot.IsOrdered).ToList())
            slot.DelBuilding();
    }

    internal void ForgetBuildings()
    {
    }

    private ProvinceBuildingSlot? FindSlotOf(BuildingType type) =>
        _provinceBuildingSlots.Find(slot => slot.CurrentBuiltConfig?.buildingType == type);
}
