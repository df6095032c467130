using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Online;
using Kestrava.Game.Speech;

namespace Kestrava.Trials;

/// <summary>Answers in place of the player, always by the same rule.</summary>
internal static class PopUpAnswers
{
    private static readonly LocalizedText _peace = new("peace.title");

    /// <summary>Says no to every offer, yes to what needs no decision, and takes the first of several options.</summary>
    /// <param name="signsPeace">Peace is the exception: whoever lets years pass has no use for a war.</param>
    public static void Give(bool signsPeace = false)
    {
        foreach (var popUp in UIPopupController.Instance?.Owner.ComponentsInChildren<PopUp>() ?? [])
        {
            var button = popUp switch
            {
                MessagePopUp { IsInformative: true } message => message.AcceptButton,
                MessagePopUp message when signsPeace && message.Title == _peace[Languages.OfPlayer] => message.AcceptButton,
                MessagePopUp message => message.DeclineButton,
                BattleFinishPopUp victory => victory.CollectButton,
                BankruptPopUp debt => debt.SmallRewardButton,
                AskChoiceImagePopUp choice => choice.Choices[0].SelectButton,
                _ => null,
            };
            button?.Press();
        }
        if (CASAds.IsOnBreak)
            Scenes.Find<ShortBreak>()?.LeaveButton.Press();
    }

    public static string NameOpen() =>
        string.Join(", ", UIPopupController.Instance?.Owner.ComponentsInChildren<PopUp>().Where(popUp => popUp.IsActiveAndEnabled).Select(popUp => popUp.GetType().Name) ?? []);
}
