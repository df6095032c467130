using System.Reflection;
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Diplomacy;
using Kestrava.Game.Menu;
using Kestrava.Game.Online;
using Kestrava.Game.Saving;
using Kestrava.Game.Speech;
using Kestrava.Game.Startup;
using Kestrava.Ui.Hud;
using Kestrava.Ui.Menu;

namespace Kestrava.Game.Tests.Online;

public sealed class ShortBreakTests : GameTest
{
    private const float WholeBreak = 13;

    private static ShortBreak? Break => Scenes.Find<ShortBreak>();

    public ShortBreakTests() => StartToMenu();

    [Fact]
    public void Only_a_break_that_is_seen_to_its_end_brings_gold_and_then_its_button_rests()
    {
        var reward = Window<GameRegimeWindow>().Reward;
        Press(reward.RewardButton);
        Run(5);
        Press(Break!.LeaveButton);
        Assert.Null(Break);
        Assert.False(UIPopupController.IsAsking);
        Assert.InRange(reward.SecondsLeft, 590, 599);

        Press(reward.RewardButton);
        Assert.Null(Break);
        Press(MessageBox.AcceptButton);

        Preferences.SetInt("ActiveTimer", 0);
        Run(0.1f);
        Press(reward.RewardButton);
        var gold = Get<IGameData>().Gold;
        Run(WholeBreak);
        // Whoever closes the game instead of the box keeps it.
        Assert.Equal((gold + 10, true), (Get<IGameData>().Gold, MessageBox.IsActiveAndEnabled));
        Press(MessageBox.AcceptButton);
        Assert.Equal(gold + 10, Get<IGameData>().Gold);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(0)]
    public void A_game_is_saved_before_the_break_and_stands_still_until_the_player_has_read_of_his_reward(int autosave)
    {
        var player = StartGame(Norway);
        Preferences.SetInt("autosave", autosave);
        player.countryEconomy.Inflation.Value = 1.29f;
        player.countryEconomy.Money.Value = -50;
        player.Bankrupt();
        Press(PopUp<BankruptPopUp>().RewardButton);
        AwaitBreak();
        Assert.Equal(autosave, Get<ISaveLoadService>().LoadGame().Count);

        var day = player.Services.Time.AllDayCounter;
        Run(WholeBreak);
        Assert.Equal((day, 143), (player.Services.Time.AllDayCounter, player.countryEconomy.Money.Value));
        Press(MessageBox.AcceptButton);
        Run(4);
        Assert.True(player.Services.Time.AllDayCounter > day);
        Assert.True(PopUp<LowSidePopUp>().IsActiveAndEnabled);
    }

    [Fact]
    public void The_box_of_a_debt_names_the_sum_that_the_break_pays()
    {
        var player = StartGame(Norway);
        player.countryEconomy.Inflation.Value = 1.04f;
        player.countryEconomy.Money.Value = -500;
        BeginMonth();
        Assert.Equal($"+{CASAds.GetMoneyReward(player.countryEconomy.Inflation.Value)}", PopUp<BankruptPopUp>().Reward!.Amount);
        Assert.NotEqual("+156", PopUp<BankruptPopUp>().Reward!.Amount);
    }

    [Fact]
    public void A_break_that_is_owed_can_be_left_after_some_seconds_and_keeps_the_players_own_pause()
    {
        var player = StartGame(Norway);
        var army = PutArmy(player);
        UIPopupController.ShowBattleFinishPopUp("", 300, army);
        var victory = PopUp<BattleFinishPopUp>();
        Window<TimeWindow>().OnPause();
        Press(victory.TripleButton);
        AwaitBreak();
        Assert.False(Break!.LeaveButton.Interactable);
        Run(5);
        Press(Break.LeaveButton);
        Assert.Null(Break);
        Assert.True(player.Services.Time.isPause);

        // The box waits for as long as the player likes.
        Run(10);
        var experience = army.armyExperience;
        Assert.Equal(900, victory.Experience);

        // A question that comes between must not take it back.
        QuitQuestion.Quit();
        Press(MessageBox.CloseButton);
        Run(1);
        Assert.Equal((900, false), (victory.Experience, victory.TripleButton!.IsVisible));
        Press(victory.CollectButton);
        Assert.True(army.armyExperience > experience);
    }

    [Fact]
    public void A_break_gives_way_to_the_question_whether_to_leave_the_program()
    {
        Preferences.SetInt("autosave", 0);
        StartGame(Norway);
        Run(3);
        UIPopupController.CloseAllPopUp();
        CASAds.ShowInterstitial();
        AwaitBreak();
        Run(1);
        Assert.True(QuitQuestion.TryAsk());
        Run(WholeBreak);
        Assert.True(Break!.IsAside);
        Press(MessageBox.CloseButton);
        Assert.False(Break.IsAside);
        Assert.InRange(Break.SecondsLeft, 9, 12);
        Assert.True(QuitQuestion.TryAsk());
    }

    [Fact]
    public void After_a_retreat_and_its_break_time_stands_still()
    {
        var player = StartGame(Norway);
        Run(3);
        player.Services.Diplomacy.DeclareWar(Sweden, player.CountryIndex);
        UIPopupController.CloseAllPopUp();
        PutArmy(player).Attack.EnableAttack(PutArmy(ComputerCountry(Sweden)));
        Press(PopUp<BattlePopUp>().RetreatButton);
        AwaitBreak();
        Run(WholeBreak);
        Assert.Null(Break);
        Assert.True(player.Services.Time.isPause);
    }

    [Fact]
    public void Every_second_small_sum_asks_for_a_break()
    {
        var player = StartGame(Norway);
        foreach (var isOwed in new[] { false, true, false })
        {
            UIPopupController.CloseAllPopUp();
            player.Bankrupt();
            Press(PopUp<BankruptPopUp>().SmallRewardButton);
            Assert.Equal(isOwed, CASAds.IsOnBreak);
            if (isOwed)
                AwaitBreak();
            Run(WholeBreak);
        }
    }

    [Fact]
    public void What_the_player_has_got_for_a_break_is_in_the_save_before_it()
    {
        var player = StartGame(Norway);
        Run(5);
        Get<IDiplomacyService>().CreateNewCountry(new NewCountry("Trondelag", "no", GovernmentType.Republic, [player.provinces[0]], false, 0));
        CASAds.ShowInterstitial();
        AwaitBreak();
        Run(1);
        Assert.True(player.IsSaved);
    }

    [Fact]
    public void A_slow_disk_does_not_hold_the_break_up()
    {
        var player = StartGame(Norway);
        AllServices.Container.RegisterSingle(DispatchProxy.Create<ISaveLoadService, EndlessSave>());
        player.Bankrupt();
        Press(PopUp<BankruptPopUp>().RewardButton);
        AwaitBreak();
    }

    private static void AwaitBreak() => Assert.True(GameLoop.StepUntil(() => Break is not null, 1));

    private class EndlessSave : DispatchProxy
    {
        protected override object? Invoke(MethodInfo? method, object?[]? arguments) =>
            method!.ReturnType == typeof(bool) ? false : new TaskCompletionSource<SaveResult>().Task;
    }
}
