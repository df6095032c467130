using Kestrava.Engine;
using Kestrava.Game.Menu;
using Kestrava.Game.Speech;
using Kestrava.Game.Tests.Ui.Menu;

namespace Kestrava.Game.Tests.Menu;

/// <summary>The data give the second rank at 50, the third at 120 and the fourth at 250.</summary>
public sealed class NewRankTests : MenuTest
{
    public NewRankTests() => StartToMenu();

    private static AskChoiceImagePopUp Celebration => PopUp<AskChoiceImagePopUp>();

    [Fact]
    public void Passing_a_threshold_is_celebrated_with_gold()
    {
        BeginGame(experience: 49);
        Player.AddGameSessionXP(XPType.CreateUnit);
        Assert.False(Celebration.IsActiveAndEnabled);

        Player.AddGameSessionXP(XPType.CreateUnit);
        Assert.True(Celebration.IsActiveAndEnabled);
        Assert.EndsWith("military rank 2", Celebration.Body);
        Assert.Equal(12, Player.Gold);
        Celebration.Choices.Single().SelectButton!.Press();
        GameLoop.StepUntil(() => !Celebration.IsActiveAndEnabled, 2);
        Assert.Equal(12, Player.Gold);

        Player.AddGameSessionXP(XPType.CreateUnit);
        Assert.False(Celebration.IsActiveAndEnabled);
    }

    [Fact]
    public void Two_ranks_at_once_are_one_celebration()
    {
        BeginGame(experience: 49);
        Player.AddGameSessionXP(XPType.FinishTutorial);
        Assert.EndsWith("military rank 2", Celebration.Body);
        UIPopupController.CloseAllPopUp();
        Player.AddGameSessionXP(XPType.FinishTutorial);
        Assert.EndsWith("military rank 4", Celebration.Body);
    }

    private static void BeginGame(float experience)
    {
        Player.xP.Value = experience;
        Player.InitGame(null, null);
        Assert.False(Celebration.IsActiveAndEnabled);
    }
}
