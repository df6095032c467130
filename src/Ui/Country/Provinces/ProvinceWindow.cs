/*
 * Shows one province of the player, with a tab for its buildings and one for its army, and lets
 * the player rename it. OpenAndUpdateSlotInfo stores the province in _province, tells the map
 * which one is open, opens the window and fills the tab that IsArmyTabActive names. From then on
 * OnFrame compares what is shown with the game, refreshes what differs and closes the window once
 * the province is no longer the player's. OnAwake has to run before the window is closed for the
 * first time, since Close uses ProvinceInfo, which is made there.
 */
using System.Diagnostics.CodeAnalysis;
using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Speech;
using Kestrava.Game.Startup;
using Kestrava.Ui.Framework;

namespace Kestrava.Ui.Country;

/// <summary>
/// A province of the player: what it is worth, and on two tabs what it builds and raises. The game goes on while it is
/// open, so it follows the province frame by frame.
/// </summary>
public sealed partial class ProvinceWindow : WindowBase
{
    private static readonly LocalizedText _provinceLabalString = new("province.title");
    private static readonly LocalizedText _sameNameExistString = new("province.nameTaken");

    /// <summary>
    /// Set on opening and left as it is by Close, so a value here does not mean that the window is
    /// open or that the province still belongs to the player. Check IsOwnProvince before changing
    /// anything through it.
    /// </summary>
    private Province? _province;

    public ProvinceWindow() : base(WindowId.Province)
    {
        BuildTabButton = new AnimatedButton(this, SelectBuildTab);
        ArmyTabButton = new AnimatedButton(this, SelectArmyTab);
        ChangeNameButton = new AnimatedButton(this, OpenNameWindow);
        ProvinceInfoButton = new AnimatedButton(this, OpenProvinceInfo);

        Development = new ProvinceFigure("modifier_province_development", new("province.development"), new AnimatedButton(this, ShowPDLInfo));
        Population = new ProvinceFigure("resource_population", _populationString, HintButton.Create(this, new LocalizedText("province.populationHint"), 3));
        Stability = Figure("resource_stability", new("resource.Stability"), new("province.stabilityHint"));
        TaxIncome = Figure("modifier_tax_income", new("province.taxes"), new("province.taxesHint"));
        BuildingIncome = Figure("modifier_building_income", _buildingsString, new("province.buildingsHint"));

        TacticalStrike = Silo("icon_nuclear", new("strike.tactical"), NuclearMissileType.TacticalMissile);
        IntercontinentalStrike = Silo("icon_missile", new("strike.intercontinental"), NuclearMissileType.IntercontinentalMissile);

        BuildingSlots = new RowList<BuildingSlotUINew>(this);
        ArmySlots = new RowList<ArmySlotUI>(this);
        BuildingMenu = new RowList<BuildingMenuSlotUI>(this);
        CloseMenuButton = new AnimatedButton(this, CloseBuildingMenu);
        Categories =
        [
            Category(BuildingFocus.Economy, "icon_economy", "province.menuEconomy"),
            Category(BuildingFocus.Military, "icon_army", "province.menuMilitary"),
            Category(BuildingFocus.Politic, "icon_country", "province.menuPolitic"),
        ];
    }

    /// <summary>Raised whenever the window closes.</summary>
    public EventList OnCloseWindowEvent { get; } = new();

    [ObservableProperty]
    public partial string ProvinceName { get; private set; } = "";

    /// <summary>Else the buildings are shown. The tab stays between openings.</summary>
    [ObservableProperty]
    public partial bool IsArmyTabActive { get; private set; }

    public AnimatedButton BuildTabButton { get; }

    public AnimatedButton ArmyTabButton { get; }

    public AnimatedButton ChangeNameButton { get; }

    public AnimatedButton ProvinceInfoButton { get; }

    public BuildingInfoWindow BuildingInfo { get; private set; } = null!;

    public ProvinceInfoWindow ProvinceInfo { get; private set; } = null!;

    /// <summary>It may have changed hands since the window was opened.</summary>
    [MemberNotNullWhen(true, nameof(_province))]
    private bool IsOwnProvince => _province is { isBot: false };

    /// <summary>
    /// Needs a running game: the controller is taken to be there, without a check for null.
    /// </summary>
    private MapGameController Player => Services.GameFactory.MapGameController!;

    /// <summary>Shows a province of the player, on the tab that was shown last.</summary>
    public void OpenAndUpdateSlotInfo(int provinceIndex)
    {
        // The index is the position in Provinces, the same number that OpenOnArmyTab takes from
        // Province.Index. The field has to be set before the window runs, because OnFrame closes a
        // window without a province of the player.
        _province = WorldMap.Current!.Provinces[provinceIndex];
        ProvinceName = _province.name;
        WorldMap.Current.OpenProvince = provinceIndex;
        Open();
        CloseBuildingMenu();
        ShowTab();
    }

    /// <summary>Shows where units are raised and places for them sold.</summary>
    public void OpenOnArmyTab(Province province)
    {
        // Has to come before the opening, which ends in ShowTab and there reads this flag to
        // choose the tab.
        IsArmyTabActive = true;
        OpenAndUpdateSlotInfo(province.Index);
    }

    public override void Open()
    {
        base.Open();
        // What people believe and where they come from is known of our own time only.
        ProvinceInfoButton.IsVisible = Services.GameData.selectedPeriodType == PeriodType.Period2025;
    }

    public override void Close()
    {
        BuildingSlots.Clear();
        ArmySlots.Clear();
        CloseBuildingMenu();
        ProvinceInfo.Close();
        // The map may be gone by the time the window closes; then nothing is written and the rest
        // of the closing still runs.
        WorldMap.Current?.OpenProvince = 0;
        // Raised before base.Close, so listeners run after the slots have been emptied but before
        // the base class has done its part.
        OnCloseWindowEvent.Raise();
        base.Close();
    }

    /// <summary>
    /// The menu is closed first, so that it does not stay open beside the newly filled tab.
    /// SelectArmyTab keeps the same order.
    /// </summary>
    public void SelectBuildTab()
    {
        CloseBuildingMenu();
        OpenProvinceBuildingWindow();
    }

    public void SelectArmyTab()
    {
        CloseBuildingMenu();
        OpenProvinceArmyWindow();
    }

    public void OpenNameWindow() => Services.UIFactory.windowsGameHolder?.GetWindow<NameWindow>()?.OpenFromProvinceWindow();

    /// <summary>Gives the province a name that no other bears.</summary>
    public void SetProvinceName(string name)
    {
        // The province may have been lost while the player was typing, in which case the name is
        // dropped without a message.
        if (!IsOwnProvince)
            return;
        // An empty name gets the same message as a taken one. The comparison is exact and includes
        // this province too: with Alba and Borea on the map, "alba" is accepted, while "Alba" is
        // refused even for Alba itself.
        if (string.IsNullOrEmpty(name) || WorldMap.Current!.Provinces.Any(province => province.name == name))
        {
            UIPopupController.ShowLowSidePopUp(PopUpMessage.Info(_sameNameExistString[Services.GameData.gameLanguage]));
            return;
        }
        _province.name = name;
        // ProvinceName is a copy made on opening, so it has to be set along with the province for
        // the window to show the new name.
        ProvinceName = name;
    }

    protected override void OnAwake()
    {
        // Made before ArmyMenu, which is handed this same window for its explanations. Both
        // information windows are closed right after they are made, so that they stay hidden until
        // asked for.
        BuildingInfo = SceneObject.With<BuildingInfoWindow>(Owner);
        BuildingInfo.CloseWindow();
        ArmyMenu = Owner.AddComponent<ArmyMenu>();
        ArmyMenu.Information = BuildingInfo;
        ProvinceInfo = SceneObject.With<ProvinceInfoWindow>(Owner);
        ProvinceInfo.Close();
    }

    protected override void OnFrame()
    {
        if (!IsOwnProvince)
        {
            Close();
            return;
        }
        // Only the slots of the visible tab are compared. If they differ, the whole tab is filled
        // again; otherwise the figures are renewed when the month or the holder is not the one
        // last shown. A frame without changes therefore only compares. If slots and month change
        // together, the tab comes first and the month is compared again in the next frame.
        if (IsArmyTabActive ? !AreArmySlotsUpToDate() : !AreBuildingSlotsUpToDate())
            ShowTab();
        else if (_shownMonth != Services.Time.Month || _shownHolder != _province.HolderIndex)
            ShowFigures();
    }

    private void ShowTab()
    {
        if (IsArmyTabActive)
            OpenProvinceArmyWindow();
        else
            OpenProvinceBuildingWindow();
    }

    private void OpenProvinceInfo() => ProvinceInfo.ShowProvinceInfo(_province!);

    /// <summary>Pays for a slot that is still for sale what the player has read.</summary>
    private bool TryPay(ProvinceSlot slot, int openSlotCost, ResourceType resource)
    {
        // The offer may be out of date by the time it is accepted: a slot that is no longer for
        // sale, or a lost province, ends this without a message and without payment.
        if (slot.BuildingSlotState != BuildingSlotState.Selling || !IsOwnProvince)
            return false;
        var permission = Player.countryEconomy.MayPay(ResourceValueSimple.Of(resource, openSlotCost));
        if (!permission.IsGiven)
        {
            Player.Refuse(permission, isMoneyOffered: true);
            return false;
        }
        ClientMusicPlayer.PlayBuySlotSound();
        // Takes the price that MayPay has just approved, so check and payment cannot differ. The
        // slot itself is not changed here; true tells the caller that it is paid for.
        Player.countryEconomy.Pay(permission.Price);
        return true;
    }
}
