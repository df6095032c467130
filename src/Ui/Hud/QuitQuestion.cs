using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Speech;
using Kestrava.Game.Tactical;

namespace Kestrava.Ui.Hud;

/// <summary>Asked before the program ends in the midst of a game or a battle.</summary>
public static class QuitQuestion
{
    private static readonly LocalizedText _quitString = new("time.quit");
    private static readonly LocalizedText _quitQuestionString = new("time.quitQuestion");

    private static Component? _askedIn;

    /// <summary>Asks if something would be lost. Who tries again instead of answering means it: then this returns false.</summary>
    public static bool TryAsk()
    {
        Component? game = Scenes.Find<CellGrid>();
        game ??= Scenes.Find<MapGameController>() is { isGamePlaying: true, IsSaved: false } map ? map : null;
        if (game is null || game == _askedIn)
            return false;
        _askedIn = game;
        Ask();
        return true;
    }

    /// <summary>Ends the program, if need be after the question.</summary>
    public static void Quit()
    {
        _askedIn = null;
        if (!TryAsk())
            Device.Quit();
    }

    private static void Ask() => UIPopupController.AskFirst(new(_quitString[Languages.OfPlayer], _quitQuestionString[Languages.OfPlayer])
    {
        AcceptAction = Device.Quit,
        DeclineAction = () => _askedIn = null,
    });
}
