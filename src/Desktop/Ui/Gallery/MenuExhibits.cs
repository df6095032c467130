using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Menu;
using Kestrava.Game.Ui.Framework;
using Kestrava.Game.Ui.Menu;

namespace Kestrava.Desktop.Ui.Gallery;

/// <summary>Windows of the main menu, opened over the menu as the player finds it.</summary>
internal static class MenuExhibits
{
    public static void ShowLanguages()
    {
        StartToMenu();
        Open(WindowId.Language);
    }

    public static void ShowSettings()
    {
        Preferences.SetInt(GlobalSettingWindow.SounfEffectString, 0);
        StartToMenu();
        Scenes.Find<GlobalSettingWindow>(includeInactive: true)!.Owner.SetActive(true);
    }

    public static void ShowRank()
    {
        var player = StartToMenu();
        player.playerName = "Ada Lovelace";
        player.xP.Value = 730;
        player.RegisterConquireCountries();
        for (var province = 0; province < 17; province++)
            player.RegisterConquireProvinces();
        Open(WindowId.Rank);
        Pass(0.5f);
    }

    public static void ShowNewRank()
    {
        var player = StartToMenu();
        player.xP.Value = 120;
        var services = AllServices.Container;
        player.InitGame(services.Get<IResourceCalculator>(), services.Get<ISaveLoadService>(), services.Get<IStaticDataService>(), null, null);
        player.xP.Value = 250;
        player.AddGameSessionXP(XPType.CreateUnit);
    }

    public static IGameData StartToMenu()
    {
        GameScenes.Begin();
        GameLoop.StepUntil(() => Scenes.ActiveName == "MenuScene");
        Pass(1);
        return AllServices.Container.Get<IGameData>();
    }

    private static void Open(WindowId id) => AllServices.Container.Get<IUIFactory>().windowsMenuHolder!.GetWindow(id)!.Open();

    public static void Pass(float seconds) => GameLoop.StepUntil(() => false, seconds);
}
