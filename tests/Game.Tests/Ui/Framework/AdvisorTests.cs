/*
 * Tests that Advisor gives a hint once, by what reaches the message log, the low side pop-up and
 * the preferences. No game is started: the constructor registers the few services needed and puts
 * up a pop-up controller.
 */
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Diplomacy;
using Kestrava.Game.Menu;
using Kestrava.Game.Ui.Framework;
using Kestrava.Game.Ui.Framework.PopUps;

namespace Kestrava.Game.Tests.Ui.Framework;

public sealed class AdvisorTests : GameTest
{
    /// <summary>
    /// Held as the concrete class, so that the test can read the list behind the registered
    /// service.
    /// </summary>
    private readonly MessegesService _log = new();

    public AdvisorTests()
    {
        var staticData = StaticDataService.LoadAll();
        AllServices.Container.RegisterSingle<IStaticDataService>(staticData);
        AllServices.Container.RegisterSingle<IGameData>(new GameData(staticData));
        AllServices.Container.RegisterSingle<IMessegesService>(_log);
        new SceneObject("PopUps").AddComponent<UIPopupController>();
    }

    [Fact]
    public void A_hint_is_given_once_and_only_to_beginners()
    {
        var hint = AllServices.Container.Get<IStaticDataService>().TutorialConfigData.HintTxtUI_19;
        // Nobody has less than 0 experience, so this hint is withheld and its key stays 0; the
        // FTTask pair must leave a single message.
        Advisor.HintOnce("FTExpert", hint, experienceBelow: 0);
        Advisor.HintOnce("FTTask", hint, experienceBelow: 200);
        Advisor.HintOnce("FTTask", hint, experienceBelow: 200);

        Assert.Equal(hint[Languages.English], Assert.Single(_log.MessegeDataList).messegeText);
        Assert.Equal(hint[Languages.English], UIPopupController.Find<LowSidePopUp>(PopUpSlot.LowSide)!.Body);
        Assert.Equal((0, 1), (Preferences.GetInt("FTExpert"), Preferences.GetInt("FTTask")));
    }
}
