using Kestrava.Engine;
using Kestrava.Game.Core;

namespace Kestrava.Game.Map;

/// <summary>The way into a saved game and back. A building is stored as what it will be, with the work that is left.</summary>
public sealed partial class Province
{
    public ProvinceEconomyData ToSaveData() => new()
    {
        provinceIndex = Index,
        gdp = Gdp.Value,
        population = Population.Value,
        stability = Stability.Value,
        provinceType = provinceType,
        buildingListSlotsData = _provinceBuildingSlots.ConvertAll(Store),
        armyListSlotsData = isBot ? [] : _provinceArmySlots.ConvertAll(slot => new ArmySlotData
        {
            buildingSlotState = slot.BuildingSlotState == BuildingSlotState.Selling ? BuildingSlotState.Selling : BuildingSlotState.Free,
            armyUnit = slot is { IsOrdered: true, armyStaticData: { } unit } ? unit.armyUnit : default,
            daysLeft = slot.DaysLeft,
            turn = TurnOf(slot, provinceArmiesQueue),
            paid = PaidToWait(slot),
        }),
    };

    /// <summary>Puts back what a saved game tells. Slots that it does not know open with the development of the province.</summary>
    public void InitProvinceCountryLinksSaveData(ProvinceEconomyData provinceEconomyData)
    {
        Gdp.Value = provinceEconomyData.gdp;
        Population.Value = provinceEconomyData.population;
        Stability.Value = provinceEconomyData.stability;
        InitProvinceArmySlots(provinceEconomyData.provinceType);
        InitProvinceBuildingSlots();
        foreach (var (slot, stored) in _provinceBuildingSlots.Zip(provinceEconomyData.buildingListSlotsData).OrderBy(pair => pair.Second.turn))
            Restore(slot, stored);
        // Nobody else would begin what waits.
        if (!IsConstractiongBuildingInProvince())
            CheckIsBildingQueue();
        if (provinceEconomyData.buildingListSlotsData.Count < DEFAULSLOTCOUNT)
            OpenBuildingSlots(isBot ? 0 : CurrentPDL);
        foreach (var (slot, stored) in _provinceArmySlots.Zip(provinceEconomyData.armyListSlotsData).OrderBy(pair => pair.Second.turn))
        {
            if (stored.buildingSlotState == BuildingSlotState.Selling)
                slot.UnLockSlot();
            else
                slot.SetFreeState();
            if ((stored.daysLeft > 0 || stored.turn > 0) && Game!.StaticData.GetUnitConfigByType(stored.armyUnit) is { } unit)
            {
                slot.Paid = stored.paid;
                slot.GoOnRaising(unit, stored.daysLeft);
            }
        }
    }

    /// <summary>The place of a slot among those that wait, from 1 on; 0 if it does not.</summary>
    private static int TurnOf<T>(T slot, Queue<T> waiting) => waiting.Count == 0 ? 0 : waiting.ToList().IndexOf(slot) + 1;

    private static List<ResourceValueSimple> PaidToWait(ProvinceSlot slot) => slot.BuildingSlotState == BuildingSlotState.BuildQueue ? slot.Paid : [];

    private BuildingSlotData Store(ProvinceBuildingSlot slot) => slot.CountedConfig is { } building
        ? new BuildingSlotData
        {
            buildingSlotState = BuildingSlotState.Builded,
            buildingType = building.buildingType,
            buildingLevel = building.upgradeLevel,
            isPurchased = slot.isPurchased,
            daysLeft = slot.DaysLeft,
            turn = TurnOf(slot, provinceBuildingQueue),
            paid = PaidToWait(slot),
            isUpgrade = slot.isUpgrading,
        }
        : new BuildingSlotData { buildingSlotState = slot.BuildingSlotState, isPurchased = slot.isPurchased };

    private void Restore(ProvinceBuildingSlot slot, BuildingSlotData stored)
    {
        switch (stored.buildingSlotState)
        {
            case BuildingSlotState.Builded when Game!.Buildings.GetBuildingConfig(stored.buildingType) is { } config:
                Game.Buildings.BuildBuildingInSlot(this, slot, config.upgradesAllLevels.ElementAtOrDefault(stored.buildingLevel) ?? config);
                slot.Paid = stored.paid;
                if (stored.daysLeft > 0 || stored.turn > 0)
                    slot.GoOnBuilding(stored.isUpgrade ? config.upgradesAllLevels.ElementAtOrDefault(stored.buildingLevel - 1) : null, stored.daysLeft);
                break;
            case BuildingSlotState.Builded:
                Log.Warning($"Province {name}: there is no building {stored.buildingType}.");
                if (stored.isPurchased)
                    slot.SetBuildSlotFreeState();
                break;
            case BuildingSlotState.Selling:
                slot.SetBuildSlotSellState();
                break;
            case BuildingSlotState.Developing:
                slot.SetDevelopingState(GetDevelopingSlotFill(CurrentPDL));
                break;
            case BuildingSlotState.Locked:
                slot.SetLockedState();
                break;
            default:
                slot.SetBuildSlotFreeState();
                break;
        }
    }
}
