using Kestrava.Engine;
using Kestrava.Engine.Geography;
using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Menu;
using Kestrava.Game.Military;
using Kestrava.Game.Online;
using Kestrava.Game.Speech;
using Kestrava.Game.Startup;
using Kestrava.Game.Store;
using Kestrava.Game.Tactical;
using Kestrava.Ui.Framework;
using Kestrava.Ui.Map;
using Templates = Kestrava.Game.Startup.Templates;

namespace Kestrava.Ui;

/// <summary>What stands in each scene before the states of the game build on it.</summary>
public static class GameScenes
{
    /// <summary>Starts the program: its first scene leads through sign-in to the menu.</summary>
    public static void Begin()
    {
        RegisterTemplates();
        Scenes.Define("Authentification", BuildSignIn);
        Scenes.Define("MenuScene", MenuMap.Create);
        Scenes.Define("GameScene", BuildMap);
        Scenes.Define("TurnBaseScene", () => { });

        SceneObject.With<CoroutineGameRunner>();
        SceneObject.With<ClientMusicPlayer>();
        SceneObject.With<UIPopupController>();
        SceneObject.With<CoinCollector>();
        SceneObject.With<TenjinAnalitics>();
        SceneObject.With<LevelPlayAds>();
        SceneObject.With<CASAds>();
        SceneObject.With<ShopPurchaseManager>();
        SceneObject.With<AchievementManager>();
        AllServices.Container.Clear();
        var states = new GameStateMachine();
        states.Add(new BootstrapState(states, SceneObject.With<LoadingCurtain>(), MakeScreen));
        states.Enter<BootstrapState>();
    }

    private static UIFactory MakeScreen(GameServices services)
    {
        var screen = new UIFactory(services);
        AllServices.Container.RegisterSingle<IUIFactory>(screen);
        AllServices.Container.RegisterSingle<IWindowService>(new WindowService());
        // The board speaks to its own windows, which the states of the game do not know.
        AllServices.Container.RegisterSingle<IBattleBoard>(new BattleBoard(services, screen));
        return screen;
    }

    private static void BuildSignIn()
    {
        SceneObject.With<FirebaseInit>();
        SceneObject.With<FirebaseRemoteConfigChecker>();
        SceneObject.With<FirebaseEmailRegistration>();
    }

    private static void BuildMap()
    {
        WorldMap.Create(World.Shared, CountryEntry.ReadAll());
        SceneObject.With<PointerObserver>();
    }

    private static void RegisterTemplates()
    {
        Framework.Templates.Register();
        Templates.Add("PlayerCountry/MapGameController", () => SceneObject.With<MapGameController>().Owner);
        Templates.Add("UI/MenuSceneController", () => SceneObject.With<MenuSceneController>().Owner);
        foreach (var building in Enum.GetNames<BuildingType>())
            Templates.Add($"Buildings/{building}", () => SceneObject.With<GameMarker>().Owner);
    }
}
