using Kestrava.Game.Core;
using Kestrava.Game.Speech;

namespace Kestrava.Game.Startup;

/// <summary>A game of any kind that cannot be set up: its player finds himself in the menu and is told so, not left with the loading screen.</summary>
internal static class FailedStart
{
    private static readonly LocalizedText _startFailed = new("game.startFailed");

    public static void BackToMenu(GameStateMachine stateMachine)
    {
        stateMachine.Enter<LoadMenuState>();
        UIPopupController.ShowSmallPopUp(PopUpMessage.Info(_startFailed[Languages.OfPlayer]));
    }
}
