using Avalonia;
using Avalonia.Controls;
using Avalonia.Data;
using Kestrava.Desktop.Map;
using Kestrava.Desktop.Tactical;
using Kestrava.Desktop.Ui.Country;
using Kestrava.Desktop.Ui.Diplomacy;
using Kestrava.Desktop.Ui.Framework;
using Kestrava.Desktop.Ui.Gallery;
using Kestrava.Desktop.Ui.Hud;
using Kestrava.Desktop.Ui.Lessons;
using Kestrava.Desktop.Ui.Menu;
using Kestrava.Desktop.Ui.Online;
using Kestrava.Desktop.Ui.Startup;
using Kestrava.Desktop.Ui.Store;
using Kestrava.Desktop.Ui.Tactical;
using Kestrava.Engine;
using Kestrava.Game.Map;
using Kestrava.Game.Speech;
using Kestrava.Game.Startup;
using Kestrava.Game.Tactical;
using Kestrava.Ui.Country;
using Kestrava.Ui.Diplomacy;
using Kestrava.Ui.Framework;
using Kestrava.Ui.Hud;
using Kestrava.Ui.Lessons;
using Kestrava.Ui.Menu;
using Kestrava.Ui.Store;
using Kestrava.Ui.Tactical;

namespace Kestrava.Desktop.Ui;

/// <summary>
/// Leads from a component of the game to the view that shows it. A new window takes four things:
/// its logic, a <see cref="Component"/> with observable properties and methods, in src/Ui;
/// its look, a UserControl with <c>x:DataType</c> set to that component, in the folder of the same name in src/Desktop/Ui;
/// its line below; and the one in UIFactory.Screen.cs that makes it. <see cref="LanguageWindow"/> is a short example.
/// </summary>
/// <remarks>
/// A view is made when its component is first switched on, and is seen as long as the component is on.
/// Components below one that has a view belong to that view: it shows them itself, by binding them as
/// content or as items. Those are the parts.
/// </remarks>
public static class ViewTable
{
    private static readonly Dictionary<Type, Entry?> _entries = [];

    static ViewTable()
    {
        // Core
        Show<LoadingCurtain, LoadingCurtainView>(ViewLayer.Curtain);
        Show<StartProblem, StartProblemView>(ViewLayer.Curtain);

        // Map
        Show<WorldMap, WorldMapView>(ViewLayer.Ground);

        // Tactical
        Show<CellGrid, BoardView>(ViewLayer.Ground);
        Show<TurnBaseGUIWindow, TurnBaseGUIWindowView>(ViewLayer.Hud);
        Show<TurnBaseSelectionWindow, TurnBaseSelectionWindowView>(ViewLayer.Hud);
        Show<FinishCombatWindow, FinishCombatWindowView>(ViewLayer.Windows);
        Show<DirectBattleWindow, DirectBattleWindowView>(ViewLayer.Windows);
        Show<CardWindow, CardWindowView>(ViewLayer.Windows);
        Part<CombatModelUI, CombatModelView>();

        // Hud
        Show<TapRipple, TapRippleView>(ViewLayer.Pins);
        Show<UpSpeedPin, UpSpeedPinView>(ViewLayer.Pins);
        Show<TimeWindow, TimeWindowView>(ViewLayer.Hud);
        Show<HudUI, HudView>(ViewLayer.Hud);
        Part<HudWindowButton, HudWindowButtonView>();
        Part<AlarmSlotUI, AlarmSlotView>();
        Part<MessegeSlotForMPanelUI, UltimatumSlotView>();
        Show<MessegesWindow, MessegesWindowView>(ViewLayer.Windows);
        Part<MessegeSlotUI, MessegeSlotView>();
        Show<TaskWindow, TaskWindowView>(ViewLayer.Windows);
        Part<TaskSlotUI, TaskSlotView>();
        Show<WikiWindow, WikiWindowView>(ViewLayer.Windows);
        Show<SettingWindow, SettingWindowView>(ViewLayer.Windows);
        Part<MapSettingUI, MapSettingView>();

        // Lessons
        Show<LessonPanel, LessonPanelView>(ViewLayer.Lessons);
        Show<LessonPointer, LessonPointerView>(ViewLayer.Lessons);

        // Country
        Part<GovernmentWindow, GovernmentWindowView>();
        Part<MinistrySlotUI, MinistrySlotView>();
        Part<PersonalSelectionWindow, PersonalSelectionWindowView>();
        Part<PersonCollectionWindow, PersonCollectionWindowView>();
        Part<PersonSlotUI, PersonSlotView>();
        Show<ProvinceWindow, ProvinceWindowView>(ViewLayer.Windows);
        Show<ItemActionWindow, ItemActionWindowView>(ViewLayer.Windows);
        Part<ArmyUnitSlotUI, ArmyUnitSlotView>();
        Show<ArmyInfoWindow, ArmyInfoWindowView>(ViewLayer.Windows);
        Show<CreateWindow, CreateWindowView>(ViewLayer.Pins);
        Part<QuickUnitUI, QuickUnitView>();
        Part<ArmyMenu, ArmyMenuView>();
        Part<ArmyMenuSlotUI, ArmyMenuSlotView>();
        Show<BuildingsWindow, BuildingsWindowView>(ViewLayer.Windows);
        Part<GeneralSlotUI, GeneralSlotView>();
        Part<ProvinceSlotUI, ProvinceSlotView>();
        Part<BuildingMenuSlotUI, BuildingMenuSlotView>();
        Show<PlayerCountryWindow, PlayerCountryWindowView>(ViewLayer.Windows);
        Part<PlayerCountryInfoWindow, PlayerCountryInfoView>();
        Part<PlayerCountryStatWindow, PlayerCountryStatView>();
        Part<BuildingInfoWindow, BuildingInfoWindowView>();
        Part<ProvinceInfoWindow, ProvinceInfoWindowView>();
        Show<FlagSelectWindow, FlagSelectWindowView>(ViewLayer.Windows);
        Show<NameWindow, NameWindowView>(ViewLayer.Windows);
        Show<GovernmentTypeWindow, GovernmentTypeWindowView>(ViewLayer.Windows);
        Show<TechTreeWindow, TechTreeWindowView>(ViewLayer.Windows);
        Part<TechBranchSlotUI, TechBranchSlotView>();
        Part<Tech, TechView>();

        // Diplomacy
        Show<OtherCountryInfoWindow, OtherCountryInfoWindowView>(ViewLayer.Windows);
        Show<DiplomacyWindow, DiplomacyWindowView>(ViewLayer.Windows);
        Show<CountryListWindow, CountryListWindowView>(ViewLayer.Windows);
        Show<PiecePropositionWindow, PiecePropositionWindowView>(ViewLayer.Windows);
        Show<PlayerUltimatumWindow, PlayerUltimatumWindowView>(ViewLayer.Windows);
        Show<CreateCountryWindow, CreateCountryWindowView>(ViewLayer.Windows);
        Part<ProvinceSlotUIForDiplomatic, ProvinceChoiceSlotView>();

        // Menu
        Show<GameRegimeWindow, GameRegimeWindowView>(ViewLayer.Windows);
        Show<CountrySelectionWindow, CountrySelectionWindowView>(ViewLayer.Windows);
        Show<ScenarioWindow, ScenarioWindowView>(ViewLayer.Windows);
        Part<CountrySelectSlotUI, CountrySelectSlotView>();
        Show<CountrySelectShortInfoWindow, CountrySelectShortInfoWindowView>(ViewLayer.Windows);
        Show<GlobalSettingWindow, GlobalSettingWindowView>(ViewLayer.Windows);
        Show<LoadGameWindow, LoadGameWindowView>(ViewLayer.Windows);
        Part<SaveSlotUI, SaveSlotView>();
        Show<RankWindow, RankWindowView>(ViewLayer.Windows);
        Show<DailyRewardWindow, DailyRewardWindowView>(ViewLayer.Windows);
        Part<DailyRewardUISlot, DailyRewardSlotView>();
        Show<LanguageWindow, LanguageWindowView>(ViewLayer.Windows);
        Part<NameAndRankSlotUI, NameAndRankSlotView>();

        // Online
        Show<LevelPlayConsentDialog, LevelPlayConsentDialogView>(ViewLayer.PopUps);
        Show<ShortBreak, ShortBreakView>(ViewLayer.Curtain);
        Show<CoinCollector, CoinCollectorView>(ViewLayer.PopUps);

        // Store
        Show<StoreWindow, StoreWindowView>(ViewLayer.Windows);
        Show<ShopPersonInfoWindow, PersonInfoWindowView>(ViewLayer.Windows);

        // Shared pieces
        Show<SmallPopUp, SmallPopUpView>(ViewLayer.PopUps);
        Show<SidePopUp, SidePopUpView>(ViewLayer.Hints);
        Show<LowSidePopUp, LowSidePopUpView>(ViewLayer.Hints);
        Show<PackPopUp, PackPopUpView>(ViewLayer.PopUps);
        Show<ImagePopUp, ImagePopUpView>(ViewLayer.PopUps);
        Show<CenterImagePopUp, CenterImagePopUpView>(ViewLayer.PopUps);
        Show<BtnTextPopUp, BtnTextPopUpView>(ViewLayer.PopUps);
        Show<BattlePopUp, BattlePopUpView>(ViewLayer.PopUps);
        Show<BattleFinishPopUp, BattleFinishPopUpView>(ViewLayer.PopUps);
        Show<BankruptPopUp, BankruptPopUpView>(ViewLayer.PopUps);
        Show<AskChoiceImagePopUp, AskChoiceImagePopUpView>(ViewLayer.PopUps);
        Show<TaskPopUp, TaskPopUpView>(ViewLayer.PopUps);
        Show<MissionWonPopUp, MissionWonPopUpView>(ViewLayer.PopUps);
        Show<MediumPopUp, MediumPopUpView>(ViewLayer.PopUps);
        Show<BigPopUp, BigPopUpView>(ViewLayer.PopUps);
        Show<UIAprroveRejectPopup, BtnTextPopUpView>(ViewLayer.PopUps);
        Show<UIContentPopup, ContentPopupView>(ViewLayer.PopUps);
        Show<ToastPopUp, ToastPopUpView>(ViewLayer.Toasts);
        Show<ToastInfoPopUp, ToastInfoPopUpView>(ViewLayer.PopUps);
        Part<ChoiceSlotUI, ChoiceSlotView>();
        Show<ResourceInfoWindowUI, ResourceInfoWindowView>(ViewLayer.PopUps);
        Part<ProgressSlot, ProgressSlotView>();
        Part<ModificatorSlotUI, ModificatorSlotView>();
        Part<BaseIconView, IconView>();
        Part<FlagSlotUI, FlagSlotView>();
        Part<ClickalbeFlagSlotUI, ClickableFlagView>();

        // For developers
        Show<ThemeSheet, ThemeSheetView>(ViewLayer.Windows);
        Show<WidgetSheet, WidgetSheetView>(ViewLayer.Windows);
        Part<WidgetRow, WidgetRowView>();
    }

    /// <summary>The layer of a component that stands in the window by itself; nothing for all others.</summary>
    public static ViewLayer? LayerOf(Component component) => Find(component.GetType())?.Layer;

    public static bool HasView(Component component) => Find(component.GetType()) is not null;

    public static Control MakeView(Component component)
    {
        var entry = Find(component.GetType()) ?? throw new ArgumentException($"{component.GetType().Name} has no view.");
        var view = entry.Make();
        view.DataContext = component;
        view.Bind(Visual.IsVisibleProperty, CompiledBinding.Create<Component, bool>(shown => shown.IsActiveAndEnabled, component));
        return view;
    }

    /// <summary>A component that the window itself shows, in the given layer.</summary>
    internal static void Show<TComponent, TView>(ViewLayer layer)
        where TComponent : Component
        where TView : Control, new() => _entries[typeof(TComponent)] = new Entry(layer, () => new TView());

    /// <summary>A component that stands inside the view of another, such as the row of a list.</summary>
    internal static void Part<TComponent, TView>()
        where TComponent : Component
        where TView : Control, new() => _entries[typeof(TComponent)] = new Entry(null, () => new TView());

    // A component without an entry of its own is shown like the one it derives from.
    private static Entry? Find(Type type)
    {
        if (!_entries.TryGetValue(type, out var entry))
        {
            entry = type.BaseType is { } parent ? Find(parent) : null;
            _entries[type] = entry;
        }
        return entry;
    }

    private sealed record Entry(ViewLayer? Layer, Func<Control> Make);
}
