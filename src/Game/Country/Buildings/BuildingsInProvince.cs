using Kestrava.Game.Core;
using Kestrava.Game.Map;

namespace Kestrava.Game.Country;

/// <summary>What the buildings of a province bring and cost at one moment. It never changes: ask for a new one.</summary>
public sealed class BuildingsInProvince
{
    public BuildingsInProvince(IReadOnlyList<ProvinceBuildingSlot> slots)
    {
        var development = 0f;
        foreach (var slot in slots)
        {
            // An upgrade counts for the development as soon as the work begins.
            var isUpgraded = slot is { BuildingSlotState: BuildingSlotState.BuildingConstructionState, isUpgrading: true };
            development += (isUpgraded ? slot.PendingConfig : slot.CurrentBuiltConfig)?.GetFirst(ModificatorType.UpProvinceDevelopment) ?? 0;
            if (slot.WorkingConfig is { } building)
                Add(building);
        }
        Development = (int)development;
    }

    /// <summary>Money a month, of economic buildings only.</summary>
    public float Income { get; private set; }

    /// <summary>Money a month.</summary>
    public float Upkeep { get; private set; }

    /// <summary>The share by which the people grow faster.</summary>
    public float PopulationGrowth { get; private set; }

    public int Development { get; }

    private void Add(BuildingConfig building)
    {
        if (building.buildingFocus == BuildingFocus.Economy)
            Income += building.GetSum(ModificatorType.UpIncomeBuilding);
        Upkeep += building.GetSum(ModificatorType.DownIncomeBuilding);
        PopulationGrowth += building.GetSum(ModificatorType.UpPopulation) - building.GetSum(ModificatorType.DownPopulation);
    }
}
