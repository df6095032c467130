using Kestrava.Engine;
using Kestrava.Game.Core;

namespace Kestrava.Game.Map;

/// <summary>A province as saved games keep it.</summary>
[Sparse]
public sealed class ProvinceEconomyData
{
    public int provinceIndex;
    public float gdp;
    public float population;
    public float stability;
    public int taxLevel;
    public float taxLevelDevelop;
    public ProvinceType provinceType;
    public List<BuildingSlotData> buildingListSlotsData = [];

    /// <summary>Empty for the provinces of computer countries.</summary>
    public List<ArmySlotData> armyListSlotsData = [];
}

[Sparse]
public sealed class BuildingSlotData
{
    // Most slots are free to build in.
    public BuildingSlotState buildingSlotState = BuildingSlotState.Free;
    public BuildingType buildingType;
    public int buildingLevel;
    public bool isPurchased = true;

    // For a building that is not finished yet: the days of work that are left or, while other work comes first, its turn
    // from 1 on; and whether the level below it stands there
    public int daysLeft;
    public int turn;
    public bool isUpgrade;

    /// <summary>What a building that waits has cost.</summary>
    public List<ResourceValueSimple> paid = [];
}

[Sparse]
public sealed class ArmySlotData
{
    /// <summary>Only <see cref="BuildingSlotState.Selling"/> and <see cref="BuildingSlotState.Free"/> occur.</summary>
    public BuildingSlotState buildingSlotState;

    // For a slot with an order: the unit, and the days until it has been raised or, while others come first, its turn from 1 on
    public ArmyUnit armyUnit;
    public int daysLeft;
    public int turn;

    /// <summary>What a unit that waits has cost.</summary>
    public List<ResourceValueSimple> paid = [];
}
