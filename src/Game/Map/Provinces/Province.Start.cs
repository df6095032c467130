using Kestrava.Engine;

namespace Kestrava.Game.Map;

/// <summary>How the province enters a game, new or saved, and leaves it.</summary>
public sealed partial class Province
{
    /// <summary>The state in which a province begins a new game under the player or under the computer.</summary>
    public void InitProvinceCountryLinks()
    {
        var difficulty = Game!.GameData.GameComplicationData;
        Stability.Value = isBot ? difficulty.enemyStartStability : difficulty.playerStartStability;
        if (!isBot)
            InitProvinceArmySlots(ProvinceType.Econimical);
    }

    /// <summary>Puts back what a saved game tells. Slots that it does not know stay as the development of the province has them.</summary>
    public void InitProvinceCountryLinksSaveData(ProvinceEconomyData provinceEconomyData)
    {
        Gdp.Value = provinceEconomyData.gdp;
        Population.Value = provinceEconomyData.population;
        Stability.Value = provinceEconomyData.stability;
        InitProvinceArmySlots(provinceEconomyData.provinceType);
        InitProvinceBuildingSlots();
        foreach (var (slot, stored) in _provinceBuildingSlots.Zip(provinceEconomyData.buildingListSlotsData))
            Restore(slot, stored);
        if (isBot)
            OpenBuildingSlots(0);
        else
            UpdateProvinceBuildingSlotsStatusAfterConquier();
        foreach (var (slot, stored) in _provinceArmySlots.Zip(provinceEconomyData.armyListSlotsData))
        {
            if (stored.buildingSlotState == BuildingSlotState.Selling)
                slot.UnLockSlot();
            else
                slot.SetFreeState();
        }
    }

    /// <summary>Ends all work with the game. The calendar outlives it and would go on counting.</summary>
    internal void Clear()
    {
        foreach (var slot in _provinceBuildingSlots)
            slot.StopCounting();
        foreach (var slot in _provinceArmySlots)
            slot.StopCounting();
        _provinceBuildingSlots = [];
        _provinceArmySlots = [];
        provinceBuildingQueue.Clear();
        provinceArmiesQueue.Clear();
    }

    private void Restore(ProvinceBuildingSlot slot, BuildingSlotData stored)
    {
        if (stored.buildingSlotState != BuildingSlotState.Builded)
        {
            if (stored.isPurchased)
                slot.SetBuildSlotFreeState();
            return;
        }
        if (Game!.Buildings.GetBuildingConfig(stored.buildingType) is { } config)
            Game.Buildings.BuildBuildingInSlot(this, slot, config.upgradesAllLevels.ElementAtOrDefault(stored.buildingLevel) ?? config);
        else
            Log.Warning($"Province {name}: there is no building {stored.buildingType}.");
    }
}
