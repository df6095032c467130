using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Menu;
using Kestrava.Game.Online;
using Kestrava.Game.Ui.Framework;

namespace Kestrava.Game.Ui.Country;

/// <summary>What can be built: new buildings by category, or the next level of one that stands.</summary>
public sealed partial class ProvinceWindow
{
    /// <summary>By so much each province with such a building raises the price of the next.</summary>
    private const float SAMETYPEKOEF = 0.02f;

    private static readonly LocalizedText _present = new("province.present");
    private static readonly LocalizedText _needs = new("province.needs");
    private static readonly LocalizedText _cantBuildArmyNeedTechString = new("province.needTechnology");

    private BuildingFocus _activeBuildingFocus = BuildingFocus.Economy;

    [ObservableProperty]
    public partial bool IsMenuOpen { get; private set; }

    /// <summary>The menu offers the next level of one building; else it has categories.</summary>
    [ObservableProperty]
    public partial bool IsUpgradeMenu { get; private set; }

    public RowList<BuildingMenuSlotUI> BuildingMenu { get; }

    public IReadOnlyList<BuildingCategory> Categories { get; }

    public AnimatedButton CloseMenuButton { get; }

    /// <summary>Offers new buildings of a category.</summary>
    public void OpenBuildingMenu(BuildingFocus buildingFocus)
    {
        _activeBuildingFocus = buildingFocus;
        foreach (var category in Categories)
            category.IsChosen = category.Focus == buildingFocus;
        IsUpgradeMenu = false;
        IsMenuOpen = true;
        BuildingMenu.Fill(
            Services.StaticData.BuildinConfigs.Where(building => building.buildingFocus == buildingFocus && IsListed(building)),
            (entry, building) => Offer(entry, building, null));
    }

    /// <summary>Offers new buildings of the category that was shown last.</summary>
    public void OpenBuildingMenuFromSlot() => OpenBuildingMenu(_activeBuildingFocus);

    /// <summary>Offers the next level of the building that stands in the slot.</summary>
    public void OpenUpgrateBuildingMenu(ProvinceBuildingSlot slot)
    {
        if (slot is not { BuildingSlotState: BuildingSlotState.Builded, CurrentBuiltConfig: { upgrades: [var next, ..] } building })
            return;
        _activeBuildingFocus = building.buildingFocus;
        IsUpgradeMenu = true;
        IsMenuOpen = true;
        BuildingMenu.Fill([next], (entry, upgrade) => Offer(entry, upgrade, slot));
    }

    public void CloseBuildingMenu()
    {
        IsMenuOpen = false;
        BuildingMenu.Clear();
        BuildingInfo.CloseWindow();
        ArmyMenu.Hide();
    }

    internal void ShowBuildingInfo(BuildingMenuSlotUI entry)
    {
        FirebaseInit.LogEvent(AnalyticsEvents.ClickInformationBuildingBtnEvent);
        BuildingInfo.ShowInfoAboutBuinding(entry.Building, entry.Days);
    }

    /// <summary>Orders what an entry offers, for the price that it shows.</summary>
    internal void Build(BuildingMenuSlotUI entry)
    {
        if (!IsOwnProvince)
            return;
        if (!IsTechUnlocked(entry.Building))
        {
            UIPopupController.ShowToast(_cantBuildArmyNeedTechString[Services.GameData.gameLanguage], 3);
            return;
        }
        if (!IsMoney(entry.BuildingPrice))
        {
            OpenShop(_noMoneyString);
            return;
        }
        var (type, level) = (entry.Building.buildingType, entry.Building.upgradeLevel);
        if (Services.Buildings.BuildBuildingPlayer(_province.Index, type, level, entry.BuildingPrice, isMission: false, entry.SlotToUpgrade is not null, entry.SlotToUpgrade))
        {
            FirebaseInit.BuildEvent($"{type}");
            ClientMusicPlayer.PlayStartBuildingConstructionSound();
            Services.GameData.AddGameSessionXP(XPType.BuildBuilding);
        }
        SelectBuildTab();
    }

    internal bool IsTechUnlocked(BuildingConfig building) =>
        building.needUnlockTechId == 0 || Player.techTree.IsTechResearched(building.needUnlockTechId);

    private bool IsMoney(float price) => Player.countryEconomy.Money.Value >= price;

    /// <summary>What the land or the state of research rules out is not even named.</summary>
    private bool IsListed(BuildingConfig building) => building.buildingType switch
    {
        BuildingType.Shipyard => _province!.Shape.CanHavePort,
        BuildingType.UraniumPlant => Player.techTree.IsAbleBuildUraniumEnrichment(),
        BuildingType.NuclearWeaponFactory => Player.techTree.IsAbleBuildNuclearWarheadDesign(),
        BuildingType.MissileSilo => Player.techTree.IsAbleBuildNuclearLaunchInfrastructure(),
        _ => true,
    };

    private void Offer(BuildingMenuSlotUI entry, BuildingConfig building, ProvinceBuildingSlot? slotToUpgrade)
    {
        entry.Init(building, PriceOf(building), _province!.GetDaysToBuild(building), slotToUpgrade, this);
        entry.Price = entry.Price with { IsShort = !IsMoney(entry.BuildingPrice) };
        entry.Obstacle = FindObstacle(entry);
    }

    /// <summary>What stands against an order; empty if nothing does.</summary>
    private string FindObstacle(BuildingMenuSlotUI entry)
    {
        var language = Services.GameData.gameLanguage;
        if (entry.SlotToUpgrade is null && _province!.IsHasTypeBuilding(entry.Building.buildingType))
            return _present[language];
        if (!IsTechUnlocked(entry.Building))
            return string.Format(_needs[language], NameOfTechnology(entry.Building.needUnlockTechId));
        return IsMoney(entry.BuildingPrice) ? "" : _noMoneyString[language];
    }

    private string NameOfTechnology(int id) =>
        Services.StaticData.TechTreeConfigList.FirstOrDefault(technology => technology.techId == id)?.techNameArray[Services.GameData.gameLanguage] ?? "";

    private float PriceOf(BuildingConfig building)
    {
        var economy = Player.countryEconomy;
        var others = Services.Buildings.GetCountryBuildingsInfo(Player.CountryIndex).GetBuindingsCountInCountryByType(building.buildingType);
        return economy.Inflation.Value * ((1 + economy.buildingCostKumulativeModificator) * ((1 + others * SAMETYPEKOEF) * building.buildingPrice));
    }

    private BuildingCategory Category(BuildingFocus focus, string picture, string title) =>
        new(focus, new Sprite(SpriteCategory.UI, picture), new LocalizedText(title), new AnimatedButton(this, () => OpenBuildingMenu(focus)));
}

/// <summary>A kind of buildings that the menu can show.</summary>
public sealed class BuildingCategory(BuildingFocus focus, Sprite picture, LocalizedText title, AnimatedButton button) : PictureOption(picture, title, button)
{
    public BuildingFocus Focus { get; } = focus;
}
