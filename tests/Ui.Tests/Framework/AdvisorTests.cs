using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Diplomacy;
using Kestrava.Game.Speech;
using Kestrava.Game.Startup;
using Kestrava.Ui.Diplomacy;
using Kestrava.Ui.Hud;

namespace Kestrava.Ui.Tests.Framework;

public sealed class AdvisorTests : GameTest
{
    [Fact]
    public void A_hint_is_given_once_and_only_to_beginners()
    {
        StartGame();
        var hint = Get<IStaticDataService>().TutorialConfigData.HintTxtUI_19;
        var window = Scenes.Find<HudUI>()!;
        Advisor.HintOnce("FTExpert", hint, window, experienceBelow: 0);
        Advisor.HintOnce("FTTask", hint, window, experienceBelow: 200);
        Advisor.HintOnce("FTTask", hint, window, experienceBelow: 200);

        var text = hint[Languages.OfPlayer];
        Assert.Single(Get<IMessegesService>().MessegeDataList, messege => messege.messegeText == text);
        Assert.Equal(text, PopUp<LowSidePopUp>().Body);
        Assert.Equal((0, 1), (Preferences.GetInt("FTExpert"), Preferences.GetInt("FTTask")));
    }

    [Fact]
    public void A_toast_leaves_the_place_to_a_hint_about_a_window()
    {
        StartGame();
        var toast = PopUp<ToastPopUp>();
        Advisor.HintOnce("FTTask", Get<IStaticDataService>().TutorialConfigData.HintTxtUI_19, Scenes.Find<HudUI>()!);
        UIPopupController.ShowToast("news", 3);
        Assert.True(toast.IsBelowHint);

        PopUp<LowSidePopUp>().Hide();
        Run(0.1f);
        Assert.False(toast.IsBelowHint);
    }

    [Fact]
    public void A_hint_about_a_window_waits_while_another_lies_above()
    {
        StartGame();
        var above = Window<CreateCountryWindow>();
        Window<DiplomacyWindow>().Open();
        Run(0.1f);
        var hint = PopUp<LowSidePopUp>();
        Assert.Same(Window<DiplomacyWindow>(), hint.Topic);
        Assert.False(hint.IsAside);

        above.Open();
        Run(0.1f);
        Assert.True(hint.IsAside);
        above.Close();
        Run(0.1f);
        Assert.False(hint.IsAside);
    }
}
