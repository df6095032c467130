using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Map.Provinces;
using Kestrava.Game.Ui.Country.Provinces;

namespace Kestrava.Desktop.Ui.Gallery;

/// <summary>A province of the player at work.</summary>
internal static class ProvinceExhibits
{
    private static readonly BuildingType[] _ordered = [BuildingType.Road, BuildingType.Court];

    /// <summary>Every kind of slot: standing, under construction, waiting, free, for sale and out of reach.</summary>
    public static void ShowBuildings()
    {
        var (window, province) = Open();
        foreach (var slot in province.provinceBuildingSlots.Where(slot => slot.BuildingSlotState == BuildingSlotState.Selling).Take(3))
            slot.PurchaseSlot();
        foreach (var type in _ordered)
            province.BuildBuilding(AllServices.Container.Get<IBuildingsService>().GetBuildingConfig(type)!, null, isUpgrade: false);
        MenuExhibits.Pass(8);
        window.SelectBuildTab();
    }

    public static void ShowMenu(BuildingFocus focus)
    {
        ShowBuildings();
        GameExhibits.Find<ProvinceWindow>().OpenBuildingMenu(focus);
    }

    public static void ShowArmies() => Open().Window.SelectArmyTab();

    private static (ProvinceWindow Window, Province Province) Open()
    {
        GameExhibits.Start();
        var province = AllServices.Container.Get<IGameFactory>().MapGameController!.provinces.MaxBy(province => province.Population.Value)!;
        var window = GameExhibits.Find<ProvinceWindow>();
        window.OpenAndUpdateSlotInfo(province.Index);
        return (window, province);
    }
}
