using Kestrava.Engine;
using Kestrava.Game.Online;
using Kestrava.Game.Speech;

namespace Kestrava.Trials;

/// <summary>Answers in place of the player, always by the same rule.</summary>
internal static class PopUpAnswers
{
    /// <summary>Says no to every offer, yes to what needs no decision, and takes the first of several options.</summary>
    public static void Give()
    {
        foreach (var popUp in UIPopupController.Instance?.Owner.ComponentsInChildren<PopUp>() ?? [])
        {
            var button = popUp switch
            {
                MessagePopUp { IsInformative: true } message => message.AcceptButton,
                MessagePopUp message => message.DeclineButton,
                BattleFinishPopUp victory => victory.CollectButton,
                BankruptPopUp debt => debt.GetSmallMoneyBtn,
                AskChoiceImagePopUp choice => choice.Choices[0].SelectButton,
                _ => null,
            };
            button?.Press();
        }
        if (!CASAds.IsOnBreak)
            return;
        if (Scenes.Find<ShortBreak>() is { } open)
            open.LeaveButton.Press();
        else
            // The game is saved before it, and the disk knows no hurry.
            Thread.Sleep(1);
    }

    public static string NameOpen() =>
        string.Join(", ", UIPopupController.Instance?.Owner.ComponentsInChildren<PopUp>().Where(popUp => popUp.IsActiveAndEnabled).Select(popUp => popUp.GetType().Name) ?? []);
}
