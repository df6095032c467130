using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Ui.Framework;

namespace Kestrava.Game.Country;

/// <summary>What the player orders.</summary>
public sealed partial class BuildingsService
{
    private static readonly LocalizedText _cantBuildHasSameBuilding = new("buildings.refused.same");
    private static readonly LocalizedText _cantBuildNoSlotsString = new("buildings.refused.noSlot");
    private static readonly LocalizedText _cantBuildArmyOccupatedString = new("buildings.refused.occupied");
    private static readonly LocalizedText _cantUpgradeNowString = new("buildings.refused.underConstruction");
    private static readonly LocalizedText _noMoneyString = new("resource.notEnough.Money");

    public bool BuildBuildingPlayer(
        int proviceIndex,
        BuildingType buildingType,
        int level,
        float buildingPrice,
        bool isMission,
        bool isUpgrade,
        ProvinceBuildingSlot? targetSlot)
    {
        if (_world?.Map.GetProvince(proviceIndex) is not { } province || GetLevel(buildingType, level) is not { } buildingConfig)
        {
            Log.Error($"The player cannot build {buildingType} of level {level} in province {proviceIndex}: one of them does not exist.");
            return false;
        }
        if (isUpgrade ? !CanUpgrade(buildingType, targetSlot) : !CanBuild(province, buildingType, isMission))
            return false;
        if (buildingPrice > _world.Player.countryEconomy.Money.Value)
        {
            Refuse(_noMoneyString, 2);
            _world.Player.OpenShop();
            return false;
        }

        if (isMission)
            MakeRoom(province);
        _world.Player.countryEconomy.ChangeMoney(buildingPrice, false);
        province.BuildBuilding(buildingConfig, CreateMarker(province, buildingConfig, isNew: true), isUpgrade, targetSlot);
        return true;
    }

    private bool CanUpgrade(BuildingType buildingType, ProvinceBuildingSlot? slot)
    {
        if (slot?.CurrentBuiltConfig?.buildingType != buildingType)
        {
            Log.Error($"The player cannot improve {buildingType}: the slot holds {slot?.CurrentBuiltConfig?.buildingType.ToString() ?? "nothing"}.");
            return false;
        }
        return !slot.IsOrdered || Refuse(_cantUpgradeNowString, 3);
    }

    private bool CanBuild(Province province, BuildingType buildingType, bool isMission)
    {
        if (isMission)
            return province.GetFreeProvinceBuildingSlot() is not null || FirstSlotWithBuilding(province) is not null;
        if (province.IsHasTypeBuilding(buildingType))
            return Refuse(_cantBuildHasSameBuilding, 3);
        if (province.ProvinceOccupation.isOccupied)
            return Refuse(_cantBuildArmyOccupatedString, 3);
        return province.GetFreeProvinceBuildingSlot() is not null || Refuse(_cantBuildNoSlotsString, 3);
    }

    /// <summary>A mission may take the place of the province's first building.</summary>
    private static void MakeRoom(Province province)
    {
        if (province.GetFreeProvinceBuildingSlot() is null)
            FirstSlotWithBuilding(province)?.DelBuilding();
    }

    private static ProvinceBuildingSlot? FirstSlotWithBuilding(Province province) =>
        province.provinceBuildingSlots is [{ BuildingSlotState: BuildingSlotState.Builded } first, ..] ? first : null;

    private BuildingConfig? GetLevel(BuildingType buildingType, int level)
    {
        var first = GetBuildingConfig(buildingType);
        return level < 1 ? first : first?.upgradesAllLevels.ElementAtOrDefault(level);
    }

    private bool Refuse(LocalizedText reason, float seconds)
    {
        UIPopupController.ShowToast(reason[_world!.GameData.gameLanguage], seconds);
        return false;
    }
}
