/*
 * Carries out what the game rules ask of the screen by finding the right window, HUD or scene
 * object and passing the call on. CreateRoot comes first, since the methods that fill a root take
 * it for granted; CreateMenuWindows then fills the menu root, CreateMapWindows or
 * CreateBattleWindows the game root. Begin ties pointer, HUD and player together for a game, and
 * End takes that apart again. Most later calls look their window up afresh and do nothing where it
 * is missing, but those for battles require it.
 */
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Map;
using Kestrava.Game.Military;
using Kestrava.Game.Startup;
using Kestrava.Game.Store;
using Kestrava.Game.Tactical;
using Kestrava.Ui.Country;
using Kestrava.Ui.Diplomacy;
using Kestrava.Ui.Hud;
using Kestrava.Ui.Lessons;
using Kestrava.Ui.Map;
using Kestrava.Ui.Menu;
using Kestrava.Ui.Store;
using Kestrava.Ui.Tactical;

namespace Kestrava.Ui.Framework;

/// <summary>What the rules ask of the screen, handed on to the windows that do it. A window made later lies above the earlier ones.</summary>
public sealed partial class UIFactory
{
    /// <summary>
    /// Null without a live game root, which is why the methods below reach it through a null check.
    /// </summary>
    private TimeWindow? Clock => windowsGameHolder?.GetWindow<TimeWindow>();

    public void CreateRoot(LoadingCurtain curtain, bool isMenu = false)
    {
        LoadingCurtain = curtain;
        if (isMenu)
            CreateMenuUIRoot();
        else
            CreateUIRoot();
    }

    /// <summary>
    /// Needs the menu root from CreateRoot. The order of the calls is the order of the layers, so
    /// the home window, made first, lies beneath the others. It is opened only when they all exist,
    /// and after a battle it goes straight on to the direct battles.
    /// </summary>
    public void CreateMenuWindows(bool isAfterBattle)
    {
        var root = windowsMenuHolder!;
        var home = Create<GameRegimeWindow>(root);
        Create<CountrySelectionWindow>(root).Close();
        Create<CountrySelectShortInfoWindow>(root).Close();
        // Called at this place for its layer: above the country windows, below those that follow.
        CreateGlobalSettingWindow();
        Create<LoadGameWindow>(root).Close();
        Create<RankWindow>(root).Close();
        Create<DailyRewardWindow>(root).Close();
        Create<WikiWindow>(root).Close();
        Create<LanguageWindow>(root).Close();
        Create<NameWindow>(root).Close();
        Create<ScenarioWindow>(root).Owner.SetActive(false);
        var battles = Create<DirectBattleWindow>(root);
        Create<CardWindow>(root).Close();
        Create<ShopMenuWindow>(root).Owner.SetActive(false);
        Create<ShopPersonInfoWindow>(root).Close();
        root.Owner.AddComponent<PatientAdviser>();
        home.Open();
        battles.Owner.SetActive(isAfterBattle);
        if (isAfterBattle)
            home.OpenDirectBattleWindow();
    }

    public void CreateMapWindows()
    {
        // CreateRoot must have run with isMenu false, or there is no root to fill. The clock is
        // made first, so it lies lowest, and it is the one window here that is not closed at once.
        var root = windowsGameHolder!;
        Create<TimeWindow>(root);
        Create<MessegesWindow>(root).Close();
        Create<TaskWindow>(root).Close();
        Create<TechTreeWindow>(root).Close();
        Create<ProvinceWindow>(root).Close();
        Create<ItemActionWindow>(root).Close();
        Create<BuildingsWindow>(root).Close();
        Create<CreateWindow>(root).Close();
        Create<PlayerCountryWindow>(root).Close();
        Create<SettingWindow>(root).Close();
        Create<LoadGameWindow>(root).Close();
        Create<WikiWindow>(root).Close();
        Create<OtherCountryInfoWindow>(root).Close();
        Create<DiplomacyWindow>(root).Close();
        Create<PiecePropositionWindow>(root).Close();
        Create<PlayerUltimatumWindow>(root).Close();
        Create<CreateCountryWindow>(root).Close();
        Create<CountryListWindow>(root).Close();
        Create<ShopWindow>(root).Close();
        Create<ShopPersonInfoWindow>(root).Close();
        Create<CountrySelectShortInfoWindow>(root).Close();
        Create<GovernmentTypeWindow>(root).Close();
        Create<FlagSelectWindow>(root).Close();
        Create<NameWindow>(root).Close();
        Create<TurnBaseGUIWindow>(root).Close();
        Create<FinishCombatWindow>(root).Close();
        root.Owner.AddComponent<PatientBoxes>();
    }

    /// <summary>
    /// TurnBaseSelectionWindow is made only here, so ChooseUnits depends on this set. Lead and
    /// ShowOutcome also find their windows in the set for the map.
    /// </summary>
    public void CreateBattleWindows()
    {
        var root = windowsGameHolder!;
        Create<TurnBaseGUIWindow>(root).Close();
        Create<TurnBaseSelectionWindow>(root).Close();
        Create<FinishCombatWindow>(root).Close();
    }

    public void Begin(MapGameController player)
    {
        // The scene must already hold a pointer observer; unlike End, this method cannot do
        // without one.
        var pointer = Scenes.Find<IPointerObserver>()!;
        pointer.InitPlayerData(player.map, player);
        pointer.HudUI = CreateHud(pointer);
        // Init waits until the HUD knows the pointer and the pointer knows the HUD.
        HudUI!.Init(player);
        if (services.Tutorial.IsTutorial)
            SceneObject.With<Teacher>().Begin(services);
    }

    /// <summary>
    /// Undoes Begin. Each lookup may come back empty, so it also runs where no pointer, teacher or
    /// HUD is left. The pointer is cleared while the HUD still stands.
    /// </summary>
    public void End()
    {
        if (Scenes.Find<IPointerObserver>() is { } pointer)
        {
            pointer.CloseAllActionWindows();
            pointer.Clear();
        }
        Scenes.Find<Teacher>()?.Owner.Destroy();
        HudUI?.Owner.Destroy();
        _hud = null;
    }

    public void ShowMap(bool isShown)
    {
        // Only hiding closes the windows; showing the map again switches HUD and clock back on but
        // reopens none of the others.
        if (!isShown)
            windowsGameHolder?.CloseAllWindow();
        HudUI?.Owner.SetActive(isShown);
        Clock?.Owner.SetActive(isShown);
    }

    public void OpenClock() => Clock?.Open();

    public void CloseClock() => Clock?.Close();

    public void Pause() => Clock?.Hold();

    public void TimeOn() => Clock?.TimeOn();

    public void OpenShop(bool isForMoney = false)
    {
        // A game root with a ShopWindow wins. Otherwise the shop of the menu opens, where
        // isForMoney has no influence.
        if (windowsGameHolder?.GetWindow<ShopWindow>() is { } shop)
            shop.OpenAt(isForMoney ? StoreSection.Money : StoreSection.Packs);
        else
            windowsMenuHolder?.GetWindow(WindowId.ShopMenu)?.Open();
    }

    public void OfferGold()
    {
        // Comparing with true makes a missing purchase manager count as unable to pay, which leads
        // to the break instead of the shop.
        if (ShopPurchaseManager.Instance?.CanPay(Product.GoldAmounts[0]) == true)
            OpenShop();
        else
            Scenes.Find<CountdownTimer>()?.OfferBreak();
    }

    public void OpenBattles()
    {
        windowsMenuHolder?.GetWindow(WindowId.ShopMenu)?.Close();
        windowsMenuHolder?.GetWindow<GameRegimeWindow>()?.OpenDirectBattleWindow();
    }

    public void AskForLanguage()
    {
        if (windowsMenuHolder?.GetWindow<LanguageWindow>() is not { } languages)
            return;
        languages.Open();
        languages.SetFirstTimeBeheviour();
    }

    public void OpenCountryList() => windowsMenuHolder?.GetWindow<CountrySelectionWindow>()?.Open();

    public void Select(ArmyBase army) => Scenes.Find<IPointerObserver>()?.Select(army);

    public void MeetWith(ICountry country)
    {
        if (windowsGameHolder?.GetWindow<DiplomacyWindow>() is not { } diplomacy)
            return;
        diplomacy.Open();
        diplomacy.SelectedOtherCountry(country);
    }

    /// <summary>
    /// Throws without a game root or its selection window, so CreateBattleWindows must have run.
    /// </summary>
    public void ChooseUnits(DirectBattle battle) => windowsGameHolder!.GetWindow<TurnBaseSelectionWindow>()!.Show(battle);

    public void Lead(CellGrid grid, params IReadOnlyList<BattleParty> parties) => windowsGameHolder!.GetWindow<TurnBaseGUIWindow>()!.Show(grid, parties);

    public void ShowOutcome(bool isWin, DirectBattleResult? result, Action leave)
    {
        var root = windowsGameHolder!;
        // The battle window stays open behind the outcome until the callback runs, and is closed
        // before leave takes over. The callback keeps the root found now, and does not look for
        // the current one later.
        root.GetWindow<FinishCombatWindow>()!.Show(isWin, result, () =>
        {
            root.GetWindow<TurnBaseGUIWindow>()!.Close();
            leave();
        });
    }
}
