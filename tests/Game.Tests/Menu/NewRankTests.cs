using Kestrava.Engine;
using Kestrava.Game.Menu;
using Kestrava.Game.Speech;
using Kestrava.Game.Tests.Menu;

namespace Kestrava.Game.Tests.Menu;

/// <summary>The data give the second rank at 50, the third at 120 and the fourth at 250.</summary>
public sealed class NewRankTests : MenuTest
{
    public NewRankTests()
    {
        StartToMenu();
        SetGold(0);
    }

    private static CenterImagePopUp Celebration => PopUp<CenterImagePopUp>();

    [Fact]
    public void Passing_a_threshold_is_celebrated_with_gold()
    {
        BeginGame(experience: 49);
        Player.AddGameSessionXP(XPType.CreateUnit);
        Assert.False(Celebration.IsActiveAndEnabled);

        Player.AddGameSessionXP(XPType.CreateUnit);
        Assert.True(Celebration.IsActiveAndEnabled);
        Assert.EndsWith("military rank: 2", Celebration.Body);
        Assert.Equal(12, Player.Gold);
        Celebration.AcceptButton!.Press();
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
        Assert.EndsWith("military rank: 2", Celebration.Body);
        UIPopupController.CloseAllPopUp();
        Player.AddGameSessionXP(XPType.FinishTutorial);
        Assert.EndsWith("military rank: 4", Celebration.Body);
    }

    [Theory]
    [InlineData(49, "rank_1", "rank_3")]
    [InlineData(9999, "rank_11", null)]
    public void The_new_badge_stands_between_the_last_and_the_next(float experience, string last, string? next)
    {
        BeginGame(experience);
        Player.AddGameSessionXP(XPType.ExpansionRegion);
        Assert.Equal((last, next), (Celebration.LastBadge?.Key, Celebration.NextBadge?.Key));
    }

    private static void BeginGame(float experience)
    {
        Player.xP.Value = experience;
        Player.InitGame(null, null);
        Assert.False(Celebration.IsActiveAndEnabled);
    }
}
