using Kestrava.Engine;
using Kestrava.Game.Online;
using Kestrava.Game.Speech;

namespace Kestrava.Ui.Tools;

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
        if (CASAds.IsOnBreak)
            Scenes.Find<ShortBreak>()?.LeaveButton.Press();
    }
}
