using Kestrava.Game.Map;
using Kestrava.Game.Startup;
using Kestrava.Game.Ui.Country;
using Kestrava.Game.Ui.Hud;
using Kestrava.Game.Ui.Menu;

namespace Kestrava.Game.Ui.Framework;

/// <summary>Builds the roots of the interface and the windows below them.</summary>
public interface IUIFactory : IService
{
    WindowsHolder? windowsGameHolder { get; }

    WindowsHolder? windowsMenuHolder { get; }

    LoadingCurtain? LoadingCurtain { get; set; }

    /// <summary>The main screen of the running game.</summary>
    HudUI? HudUI { get; }

    /// <summary>Takes the services that are registered after the factory. Every loading state calls it before it makes windows.</summary>
    void Init();

    void CreateUIRoot();

    void CreateMenuUIRoot();

    /// <summary>The settings of the main menu, switched off. It lies above the windows made before it.</summary>
    GlobalSettingWindow CreateGlobalSettingWindow();

    /// <summary>The home screen of the menu.</summary>
    GameRegimeWindow CreateGameRegimeWindow();

    CountrySelectionWindow CreateCountrySelectWindow();

    WindowBase CreateCountrySelectShortWindowInMenu();

    WindowBase CreateRankWindow();

    WindowBase CreateLanguageWindowMenu();

    WindowBase CreateWikiWindowInMenu();

    WindowBase NameChangeWindowInMenu();

    void CreateTimeWindow();

    /// <summary>Makes the main screen of the game that begins. The windows it leads to must stand already.</summary>
    HudUI CreateHud(IPointerObserver pointerObserver);

    WindowBase CreateMessegesWindow();

    WindowBase CreatePauseSettingWindow();

    WindowBase CreateWikiWindowInGame();

    WindowBase CreateProvinceWindow();

    WindowBase CreatePlayerCountryWindow();

    /// <summary>The editors of flag, name and government lie above the windows that open them.</summary>
    WindowBase FlagSelectionWindowInGame();

    WindowBase NameChangeWindowInGame();

    WindowBase GovernmentTypeWindowInGame();

    WindowBase CreateTechTreeWindow(MapGameController playerCountry);
}
