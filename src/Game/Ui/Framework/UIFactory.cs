/*
 * Creates the interface roots, the windows below them and the main screen of the game. Init comes
 * first, then one of the two root methods, then the windows, which need their root's holder.
 * Nearly all windows go through Create, which builds the template for an id, hands it the services
 * and lists it in the holder. The settings of the main menu and the HUD are built separately.
 */
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Diplomacy;
using Kestrava.Game.Map;
using Kestrava.Game.Menu;
using Kestrava.Game.Saving;
using Kestrava.Game.Startup;
using Kestrava.Game.Ui.Country;
using Kestrava.Game.Ui.Hud;
using Kestrava.Game.Ui.Menu;

namespace Kestrava.Game.Ui.Framework;

public sealed class UIFactory(
    IAssetProvider assets,
    IStaticDataService staticData,
    ISaveLoadService saveLoadService,
    IGameData gameData,
    IDiplomacyService diplomacyService,
    IResourceCalculator resourceCalculator,
    IBuildingsService buildingsService,
    ITutorialService tutorialService,
    IMessegesService messegesService,
    ITimeService timeService) : IUIFactory
{
    /// <summary>
    /// Null until Init has run. The null-forgiving uses below don't check this, so a window created
    /// earlier would be given null.
    /// </summary>
    private IGameFactory? _gameFactory;
    private IGameSettingService? _gameSettingsFactory;

    /// <summary>
    /// At most one of the two holders is set: creating either root clears both before the new one
    /// is stored.
    /// </summary>
    public WindowsHolder? windowsGameHolder { get; private set; }

    public WindowsHolder? windowsMenuHolder { get; private set; }

    public LoadingCurtain? LoadingCurtain { get; set; }

    /// <summary>
    /// Null from the creation of a root until CreateHud.
    /// </summary>
    public HudUI? HudUI { get; private set; }

    public void Init()
    {
        _gameFactory = AllServices.Container.Single<IGameFactory>();
        _gameSettingsFactory = AllServices.Container.Single<IGameSettingService>();
    }

    public void CreateUIRoot() => windowsGameHolder = CreateRoot("UI/UIRoot");

    public void CreateMenuUIRoot() => windowsMenuHolder = CreateRoot("UI/MenuUIRoot");

    /// <summary>
    /// Bypasses Create, so this window gets no services through Construct and is not listed in the
    /// holder's windows.
    /// </summary>
    public GlobalSettingWindow CreateGlobalSettingWindow()
    {
        var panel = new SceneObject(nameof(GlobalSettingWindow), windowsMenuHolder!.Owner);
        // Switched off before the component is added, so the window is never on an active panel in
        // here.
        panel.SetActive(false);
        return panel.AddComponent<GlobalSettingWindow>();
    }

    /// <summary>
    /// The menu controller is read from the game factory at the moment of creation, so it has to
    /// exist by then.
    /// </summary>
    public GameRegimeWindow CreateGameRegimeWindow() =>
        Create<GameRegimeWindow>(WindowId.GameRegime, windowsMenuHolder, window => window.menuSceneController = _gameFactory!.MenuSceneController!);

    public CountrySelectionWindow CreateCountrySelectWindow() =>
        Create<CountrySelectionWindow>(WindowId.CountrySelect, windowsMenuHolder, window => window.menuSceneController = _gameFactory!.MenuSceneController!);

    public WindowBase CreateCountrySelectShortWindowInMenu() =>
        Create<CountrySelectShortInfoWindow>(WindowId.CountrySelectShortInfo, windowsMenuHolder);

    public WindowBase CreateRankWindow() => Create<RankWindow>(WindowId.Rank, windowsMenuHolder);

    public WindowBase CreateLanguageWindowMenu() => Create<LanguageWindow>(WindowId.Language, windowsMenuHolder);

    /// <summary>
    /// The menu and the game share the window id and type here, as they do for the name window;
    /// only the root differs.
    /// </summary>
    public WindowBase CreateWikiWindowInMenu() => Create<WikiWindow>(WindowId.GameWiki, windowsMenuHolder);

    public WindowBase NameChangeWindowInMenu() => Create<NameWindow>(WindowId.NameChange, windowsMenuHolder);

    public void CreateTimeWindow() => Create<TimeWindow>(WindowId.Time, windowsGameHolder);

    public HudUI CreateHud(IPointerObserver pointerObserver)
    {
        // Stored before Constract, which receives this factory, so code called from there already
        // finds the new HUD in the property. The HUD isn't placed under the windows' root.
        HudUI = SceneObject.With<HudUI>();
        HudUI.Constract(
            resourceCalculator,
            gameData,
            this,
            pointerObserver,
            messegesService,
            staticData,
            buildingsService,
            diplomacyService,
            timeService,
            _gameSettingsFactory!);
        return HudUI;
    }

    public WindowBase CreateMessegesWindow() => Create<MessegesWindow>(WindowId.Messeges, windowsGameHolder);

    public WindowBase CreatePauseSettingWindow() => Create<SettingWindow>(WindowId.PauseSetting, windowsGameHolder);

    public WindowBase CreateWikiWindowInGame() => Create<WikiWindow>(WindowId.GameWiki, windowsGameHolder);

    public WindowBase CreateProvinceWindow() => Create<ProvinceWindow>(WindowId.Province, windowsGameHolder);

    public WindowBase CreatePlayerCountryWindow() => Create<PlayerCountryWindow>(WindowId.PlayerCountry, windowsGameHolder);

    public WindowBase FlagSelectionWindowInGame() => Create<FlagSelectWindow>(WindowId.FlagSelection, windowsGameHolder);

    public WindowBase NameChangeWindowInGame() => Create<NameWindow>(WindowId.NameChange, windowsGameHolder);

    public WindowBase GovernmentTypeWindowInGame() => Create<GovernmentTypeWindow>(WindowId.GovernmentType, windowsGameHolder);

    /// <summary>
    /// The controller comes from the caller here, unlike the menu windows, which take theirs from
    /// the game factory.
    /// </summary>
    public WindowBase CreateTechTreeWindow(MapGameController playerCountry) =>
        Create<TechTreeWindow>(WindowId.TechTree, windowsGameHolder, window => window.mapGameController = playerCountry);

    private WindowsHolder CreateRoot(string path)
    {
        // The root before it went with its scene.
        windowsGameHolder = windowsMenuHolder = null;
        // A HUD belongs to the root it was made with, so the old one must not be handed out after
        // a change of root.
        HudUI = null;
        // The template has to carry a WindowsHolder; nothing checks for it here.
        return assets.Instantiate(path).GetComponent<WindowsHolder>()!;
    }

    /// <summary>
    /// Builds a window under the given root, which must have been created before. The order
    /// matters: services first, then the window's own set-up, then the listing, so that a window
    /// found in the holder is complete.
    /// </summary>
    private TWindow Create<TWindow>(WindowId id, WindowsHolder? root, Action<TWindow>? setUp = null) where TWindow : WindowBase
    {
        // An id without a config stops here with its name in the message, before anything is
        // built.
        var config = staticData.ForWindow(id) ?? throw new InvalidOperationException($"The window {id} has no template.");
        // The template registered for the id must yield a TWindow, or the cast throws.
        var window = (TWindow)config.Template(root!.Owner);
        window.Construct(
            this,
            staticData,
            saveLoadService,
            gameData,
            diplomacyService,
            resourceCalculator,
            buildingsService,
            tutorialService,
            _gameFactory!,
            messegesService,
            timeService);
        // Runs after Construct, so the set-up can count on the services being handed over.
        setUp?.Invoke(window);
        root.windows.Add(window);
        return window;
    }
}
