using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Military;
using Kestrava.Game.Online;
using Kestrava.Game.Speech;
using Kestrava.Game.Startup;
using Kestrava.Ui.Framework;

namespace Kestrava.Ui.Country;

/// <summary>
/// Explains a building or a unit, as a panel over the window that makes it:
/// <c>SceneObject.With&lt;BuildingInfoWindow&gt;(Owner)</c>. It shows itself
/// when it is asked for something; the window's view binds it as content, over its whole layer.
/// </summary>
public sealed partial class BuildingInfoWindow : Component
{
    private ProvinceBuildingSlot? _provinceBuildingSlot;
    private BuildingConfig? _building;
    private Action? _onDestroyed;

    public BuildingInfoWindow()
    {
        Modificators = new RowList<ModificatorSlotUI>(this);
        CloseButton = new AnimatedButton(this, CloseWindow);
        DestroyButton = new AnimatedButton(this, DestroyBuilding);
    }

    [ObservableProperty]
    public partial string Title { get; private set; } = "";

    [ObservableProperty]
    public partial string Description { get; private set; } = "";

    /// <summary>0 where nobody builds it.</summary>
    [ObservableProperty]
    public partial int BuildDays { get; private set; }

    [ObservableProperty]
    public partial Sprite? Picture { get; private set; }

    /// <summary>What a building changes; empty for a unit.</summary>
    public RowList<ModificatorSlotUI> Modificators { get; }

    /// <summary>Nothing for a building.</summary>
    [ObservableProperty]
    public partial UnitFigures? Unit { get; private set; }

    public AnimatedButton CloseButton { get; }

    public AnimatedButton DestroyButton { get; }

    /// <summary>Explains a building that can be built in the given time.</summary>
    public void ShowInfoAboutBuinding(BuildingConfig building, int days) => Show(building, days, null, null);

    /// <summary>
    /// Explains the building that stands in the slot and lets the player destroy it. There is no question and nothing
    /// is paid back; the slot is free at once.
    /// </summary>
    public void ShowInfoAboutBuinding(ProvinceBuildingSlot slot, Action onDestroyed)
    {
        if (slot.CurrentBuiltConfig is { } building)
            Show(building, slot.Province.GetDaysToBuild(building), slot, onDestroyed);
    }

    /// <summary>Explains a unit with what the country's research makes of it.</summary>
    /// <param name="isShowCostSlot">Tells the price, too.</param>
    public void ShowAllArmyInfoAboutUnit(MapGameController country, ArmyStaticData unit, bool isShowCostSlot) =>
        Show(unit, UnitFigures.Of(country, unit.armyBaseUnit, isShowCostSlot), unit.armyBaseUnit.dayBuild);

    /// <summary>Explains a unit as it fights on a battle board, without a country behind it.</summary>
    public void ShowInfoAboutUnitInBattle(ArmyStaticData unit) => Show(unit, UnitFigures.OfBattle(unit.armyBaseUnit), days: 0);

    public void CloseWindow() => Owner.SetActive(false);

    private void Show(ArmyStaticData unit, UnitFigures figures, int days)
    {
        Present(null, null, null);
        Title = unit.armyBaseUnit.unitNameArray[Languages.OfPlayer];
        Description = unit.unitInfoArray[Languages.OfPlayer];
        BuildDays = days;
        Picture = AllServices.Container.Get<IStaticDataService>().GetImage(SpriteCategory.Unit, unit.imageKey);
        Modificators.Clear();
        Unit = figures;
    }

    private void Show(BuildingConfig building, int days, ProvinceBuildingSlot? slot, Action? onDestroyed)
    {
        Present(building, slot, onDestroyed);
        Title = building.buildingNameArray[Languages.OfPlayer];
        Description = building.buildingInfoArray[Languages.OfPlayer];
        BuildDays = days;
        Picture = building.buildingImg2 ?? building.buildingImg;
        ModificatorSlotUI.ShowAll(Modificators, building.modificatorElements, isBuildingInfo: true);
        Unit = null;
    }

    private void Present(BuildingConfig? building, ProvinceBuildingSlot? slot, Action? onDestroyed)
    {
        (_building, _provinceBuildingSlot, _onDestroyed) = (building, slot, onDestroyed);
        DestroyButton.IsVisible = slot is { BuildingSlotState: BuildingSlotState.Builded };
        Owner.SetActive(true);
    }

    private void DestroyBuilding()
    {
        CloseWindow();
        // The slot may hold something else by now: the game goes on while the player reads.
        if (_provinceBuildingSlot is not { BuildingSlotState: BuildingSlotState.Builded } slot || slot.CurrentBuiltConfig != _building)
            return;
        FirebaseInit.DestroyBuildingEvent($"{_building!.buildingType}");
        slot.DelBuilding();
        _onDestroyed?.Invoke();
    }
}
