using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Online;
using Kestrava.Game.Speech;

namespace Kestrava.Ui.Framework;

/// <summary>Makes buttons that explain what they show: to a resting pointer, and pressed, in a toast right above themselves.</summary>
public static class HintButton
{
    /// <summary><c>MoneyHint = HintButton.Create(this, new("hud.moneyHint"));</c></summary>
    public static AnimatedButton Create(Component holder, LocalizedText text, float seconds = 2) =>
        Create(holder, () => text[Languages.OfPlayer], seconds);

    /// <summary>For a text that is put together when it is asked for.</summary>
    public static AnimatedButton Create(Component holder, Func<string> text, float seconds = 2)
    {
        AnimatedButton? button = null;
        button = new AnimatedButton(holder, Explain) { Explanation = text };
        return button;

        void Explain()
        {
            FirebaseInit.ClickInformationResBtnEvent();
            UIPopupController.ShowResourceToast(button, text(), seconds);
        }
    }
}
