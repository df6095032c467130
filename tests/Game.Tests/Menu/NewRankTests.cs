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
    public void Each_of_two_ranks_passed_at_once_is_celebrated_and_paid()
    {
        BeginGame(experience: 49);
        Player.AddGameSessionXP(XPType.FinishTutorial);
        Assert.Equal(12 + 13, Player.Gold);
        Assert.EndsWith("military rank: 2", Celebration.Body);
        Celebration.AcceptButton!.Press();
        GameLoop.StepUntil(() => Celebration.Body.EndsWith('3'), 2);
        Assert.EndsWith("military rank: 3", Celebration.Body);
    }

    [Fact]
    public void No_rank_is_lost_between_two_runs_of_the_program()
    {
        // A mission and a daily reward pay like this.
        Player.ChangeExperience(50, addOrMinus: true);
        Assert.Equal(0, Player.Gold);
        Restart();
        Player.ChangeExperience(1, addOrMinus: true);
        Assert.Equal(12, Player.Gold);
        Restart();
        Player.ChangeExperience(1, addOrMinus: true);
        Assert.Equal(12, Player.Gold);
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
