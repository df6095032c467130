using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Menu;
using Kestrava.Game.Online;
using Kestrava.Game.Speech;
using Kestrava.Ui.Framework;

namespace Kestrava.Ui.Country;

/// <summary>What can be built: new buildings by category, or the next level of one that stands.</summary>
public sealed partial class ProvinceWindow
{
    private static readonly LocalizedText _laterString = new("tutorial.later");

    private BuildingFocus _activeBuildingFocus = BuildingFocus.Economy;

    [ObservableProperty]
    public partial bool IsMenuOpen { get; private set; }

    /// <summary>The player puts up new buildings: the menu is open, or has closed only because he has ordered one.</summary>
    public bool IsBuilding { get; private set; }

    /// <summary>The menu offers the next level of one building; else it has categories.</summary>
    [ObservableProperty]
    public partial bool IsUpgradeMenu { get; private set; }

    public RowList<BuildingMenuSlotUI> BuildingMenu { get; }

    /// <summary>Why a beginner finds nothing in a category; else empty.</summary>
    [ObservableProperty]
    public partial string MenuNote { get; private set; } = "";

    public IReadOnlyList<BuildingCategory> Categories { get; }

    public AnimatedButton CloseMenuButton { get; }

    /// <summary>Offers new buildings of a category.</summary>
    public void OpenBuildingMenu(BuildingFocus buildingFocus)
    {
        _activeBuildingFocus = buildingFocus;
        foreach (var category in Categories)
            category.IsChosen = category.Focus == buildingFocus;
        IsUpgradeMenu = false;
        IsMenuOpen = IsBuilding = true;
        BuildingMenu.Fill(
            Services.StaticData.BuildinConfigs.Where(building => building.buildingFocus == buildingFocus && (Services.Tutorial.OnlyBuilding ?? building.buildingType) == building.buildingType && Services.Buildings.IsOpen(_province!, building.buildingType)),
            (entry, building) => Offer(entry, building, null));
        MenuNote = Services.Tutorial.OnlyBuilding is not null && BuildingMenu.Count == 0 ? _laterString[Languages.OfPlayer] : "";
    }

    /// <summary>Offers new buildings of the category that was shown last.</summary>
    public void OpenBuildingMenuFromSlot() => OpenBuildingMenu(_activeBuildingFocus);

    /// <summary>Offers new buildings as in the province before, if there is a site, or one to buy.</summary>
    public void GoOnBuilding()
    {
        if (!IsArmyTabActive && _province!.provinceBuildingSlots.Any(slot => slot.BuildingSlotState is BuildingSlotState.Free or BuildingSlotState.Selling))
            OpenBuildingMenuFromSlot();
        IsBuilding = true;
    }

    /// <summary>Offers the next level of the building that stands in the slot.</summary>
    public void OpenUpgrateBuildingMenu(ProvinceBuildingSlot slot)
    {
        if (slot is not { BuildingSlotState: BuildingSlotState.Builded, CurrentBuiltConfig: { upgrades: [var next, ..] } building })
            return;
        _activeBuildingFocus = building.buildingFocus;
        IsUpgradeMenu = true;
        MenuNote = "";
        IsMenuOpen = true;
        BuildingMenu.Fill([next], (entry, upgrade) => Offer(entry, upgrade, slot));
    }

    public void CloseBuildingMenu()
    {
        IsMenuOpen = IsBuilding = false;
        BuildingMenu.Clear();
        BuildingInfo.CloseWindow();
        ArmyMenu.Hide();
    }

    internal void ShowBuildingInfo(BuildingMenuSlotUI entry)
    {
        FirebaseInit.LogEvent(AnalyticsEvents.ClickInformationBuildingBtnEvent);
        BuildingInfo.ShowInfoAboutBuinding(entry.Building, entry.Days);
    }

    internal Permission CanBuild(BuildingMenuSlotUI entry) => Services.Buildings.CanBuildPlayer(_province!, entry.Building, entry.SlotToUpgrade);

    /// <summary>The province has such a building, or will have it.</summary>
    internal bool IsPresent(BuildingMenuSlotUI entry) => entry.SlotToUpgrade is null && _province!.IsHasTypeBuilding(entry.Building.buildingType);

    internal int GetProvincesWanted(BuildingMenuSlotUI entry) => Services.ResourceCalculator.GetProvincesWanted(Player, entry.Building.buildingType);

    /// <summary>Orders what an entry offers.</summary>
    internal void Build(BuildingMenuSlotUI entry)
    {
        if (!IsOwnProvince)
            return;
        var permission = Services.Buildings.TryBuildPlayer(_province, entry.Building, entry.SlotToUpgrade);
        if (permission.IsGiven)
        {
            FirebaseInit.BuildEvent($"{entry.Building.buildingType}");
            ClientMusicPlayer.PlayStartBuildingConstructionSound();
            Services.GameData.AddGameSessionXP(XPType.BuildBuilding);
        }
        // What only lacks money or research stays on offer.
        if (permission.Missing is null && Player.techTree.IsUnlocked(entry.Building))
            SelectBuildTab();
        IsBuilding = entry.SlotToUpgrade is null;
    }

    private void Offer(BuildingMenuSlotUI entry, BuildingConfig building, ProvinceBuildingSlot? slotToUpgrade) =>
        entry.Init(building, _province!.GetDaysToBuild(building), slotToUpgrade, this);

    private BuildingCategory Category(BuildingFocus focus, string picture, string title) =>
        new(focus, new Sprite(SpriteCategory.UI, picture), new LocalizedText(title), new AnimatedButton(this, () => OpenBuildingMenu(focus)));
}

/// <summary>A kind of buildings that the menu can show.</summary>
public sealed class BuildingCategory(BuildingFocus focus, Sprite picture, LocalizedText title, AnimatedButton button) : PictureOption(picture, title, button)
{
    public BuildingFocus Focus { get; } = focus;
}
