using System.Globalization;
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Menu;
using Kestrava.Game.Speech;
using Kestrava.Game.Startup;
using Kestrava.Ui;
using Kestrava.Ui.Framework;
using Kestrava.Ui.Hud;

namespace Kestrava.Desktop.Ui.Gallery;

/// <summary>The program as the player finds it, in its menu or in a game, for exhibits that open something there.</summary>
internal static class SampleGame
{
    public const int Norway = 152;
    public const int Sweden = 73;
    public const int Finland = 71;

    public static GameServices Services => new(AllServices.Container);

    public static MapGameController Player => Services.GameFactory.MapGameController!;

    /// <summary>Starts the program and waits for the main menu.</summary>
    public static IGameData StartToMenu()
    {
        // A new player would be welcomed and asked for his language, over everything else.
        Preferences.SetInt("FirstTimeUser", 1);
        if (!Preferences.Has("Language"))
            Preferences.SetInt("Language", Languages.English);
        GameScenes.Begin();
        GameLoop.StepUntil(() => Scenes.ActiveName == "MenuScene");
        Pass(3);
        UIPopupController.CloseAllPopUp();
        return Services.GameData;
    }

    /// <summary>Starts a game of Norway.</summary>
    public static void StartGame()
    {
        StartToMenu().PlayerCountryConfig = Services.StaticData.GetCountryConfigStatic(Norway);
        var factory = Services.GameFactory;
        factory.StateMachine.GetState<GameLoopState>().gameRegime = GameRegime.Sandbox;
        factory.StateMachine.Enter<LoadMapState>();
        GameLoop.StepUntil(() => factory.MapGameController is { isGamePlaying: true });
        // Until beginners have heard and been offered all that comes at first.
        Pass(11);
        UIPopupController.CloseAllPopUp();
        // The adviser waits for an offer of the store to go.
        Pass(0.1f);
        UIPopupController.CloseAllPopUp();
    }

    /// <summary>A text of the game in the player's language. Places that are given no part stay open.</summary>
    public static string Say(string key, params string[] parts)
    {
        var text = new LocalizedText(key)[Languages.OfPlayer];
        return parts.Length == 0 ? text : string.Format(CultureInfo.InvariantCulture, text, parts);
    }

    /// <summary>A component of the running scene, open or not.</summary>
    public static T Find<T>() where T : Component => Scenes.Find<T>(includeInactive: true)!;

    /// <summary>Opens a window of the game or, without one, of the menu.</summary>
    public static void Open(WindowId id) => (Services.UIFactory.windowsGameHolder ?? Services.UIFactory.windowsMenuHolder)!.GetWindow(id)!.Open();

    public static void Pass(float seconds) => GameLoop.StepUntil(() => false, seconds);
}
