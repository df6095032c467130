using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Map;
using Kestrava.Ui.Country;
using static Kestrava.Desktop.Ui.Gallery.SampleGame;

namespace Kestrava.Desktop.Ui.Gallery;

/// <summary>A province of the player at work.</summary>
internal static class ProvinceExhibits
{
    private const string Place = "Nordland";

    private static readonly BuildingType[] _given = [BuildingType.Trade, BuildingType.Education, BuildingType.Cultural];
    private static readonly BuildingType[] _ordered = [BuildingType.NuclearWeaponFactory, BuildingType.RecruitCenter];

    /// <summary>The province that can raise most.</summary>
    private static Province Arsenal => Player.provinces.MaxBy(
        province => Player.army.landArmyAvailableUnit.Count(model => Player.UnitOrders.CanCreateUnit(province, model).IsGiven))!;

    /// <summary>Buildings that stand, one under construction, one that waits, and room for another.</summary>
    public static void ShowBuildings()
    {
        var province = OpenProvince();
        foreach (var slot in province.provinceBuildingSlots.Where(slot => _given.Contains(slot.CurrentBuiltConfig?.buildingType ?? default)).ToList())
            slot.DelBuilding();
        foreach (var type in _ordered)
            province.BuildBuilding(Services.Buildings.GetBuildingConfig(type)!, null, isUpgrade: false);
        Pass(6);
    }

    public static void ShowOccupied()
    {
        var province = OpenProvince();
        Services.Countries.GetCountry(Sweden)!.occupiedProvinces.Take(province, Player.map.Game!);
        Pass(0.5f);
    }

    public static void ShowMenu(BuildingFocus focus)
    {
        ShowBuildings();
        Find<ProvinceWindow>().OpenBuildingMenu(focus);
    }

    /// <summary>What a building that stands is good for, and the way to be rid of it.</summary>
    public static void ShowBuildingInfo()
    {
        ShowBuildings();
        Find<ProvinceWindow>().BuildingSlots[0].Button.Press();
        Pass(0.5f);
    }

    public static void ShowUpgrade()
    {
        ShowBuildings();
        var window = Find<ProvinceWindow>();
        window.OpenUpgrateBuildingMenu(window.BuildingSlots[0].Slot);
    }

    public static void ShowArmies()
    {
        var province = OpenProvince();
        var unit = Services.StaticData.GetUnitConfigByType(ArmyUnit.Leopard2A7)!;
        province.provinceArmySlots[1].BuySlot();
        province.BuildArmy(unit);
        province.BuildArmy(unit);
        Find<ProvinceWindow>().SelectArmyTab();
        Pass(6);
    }

    /// <summary>All models. The country knows some of them, and cannot pay each of these.</summary>
    public static void ShowUnits()
    {
        StartGame();
        Player.countryEconomy.ChangeMoney(180, false);
        Find<BuildingsWindow>().Open(ArmyTypeId.Land, Arsenal);
    }

    /// <summary>The small menu over a province.</summary>
    public static void ShowNewestUnits()
    {
        StartGame();
        Find<CreateWindow>().Open(Arsenal);
    }

    private static Province OpenProvince()
    {
        StartGame();
        var province = Player.provinces.Single(province => province.name == Place);
        Find<ProvinceWindow>().OpenAndUpdateSlotInfo(province.Index);
        return province;
    }
}
