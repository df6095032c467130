using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Speech;
using Kestrava.Game.Startup;
using Kestrava.Game.Tactical;
using Kestrava.Ui.Framework;

namespace Kestrava.Ui.Hud;

/// <summary>Asks where a game or a battle is left for: the main menu, or out of the program.</summary>
public static class QuitQuestion
{
    private static readonly LocalizedText _quitString = new("time.quit");
    private static readonly LocalizedText _quitSavedQuestionString = new("time.quitSavedQuestion");
    private static readonly LocalizedText _quitQuestionString = new("time.quitQuestion");
    private static readonly LocalizedText _mainMenuString = new("pause.mainMenu");

    private static Component? _askedIn;

    private static MapGameController? Game => Scenes.Find<MapGameController>() is { isGamePlaying: true } game ? game : null;

    /// <summary>Asks if something would be lost. Who tries again instead of answering means it: then this returns false.</summary>
    public static bool TryAsk()
    {
        // What lies behind the closed curtain has only just begun, and nobody would see the question.
        if (Scenes.Find<LoadingCurtain>() is { IsClosed: true })
            return false;
        Component? lost = Scenes.Find<CellGrid>();
        lost ??= Game is { IsSaved: false } game ? game : null;
        if (lost is null || lost == _askedIn)
            return false;
        _askedIn = lost;
        Ask();
        return true;
    }

    /// <summary>The program is ended from outside, and nobody can answer.</summary>
    public static void SaveUnasked()
    {
        if (Game is { } game)
            game.Services.SaveLoad.SaveUnasked(game);
    }

    /// <summary>The door of the running game, which leads to the menu as well as out.</summary>
    public static void Quit()
    {
        _askedIn = null;
        Ask();
    }

    private static void Ask()
    {
        // A battle has its own way back.
        var isOnMap = Scenes.Find<CellGrid>() is null;
        var question = isOnMap && Game is { IsSaved: true } ? _quitSavedQuestionString : _quitQuestionString;
        var message = new PopUpMessage(_quitString[Languages.OfPlayer], question[Languages.OfPlayer])
        {
            AcceptAction = Device.Quit,
            DeclineAction = Stay,
        };
        UIPopupController.AskFirst(!isOnMap ? message : message with
        {
            AcceptLabel = message.Title,
            DeclineLabel = _mainMenuString[Languages.OfPlayer],
            DeclineAction = GoToMainMenu,
            CloseAction = Stay,
        });
    }

    private static void Stay() => _askedIn = null;

    private static void GoToMainMenu()
    {
        Stay();
        AllServices.Container.Get<IUIFactory>().windowsGameHolder?.GetWindow<SettingWindow>()?.GoToMainMenu();
    }
}
