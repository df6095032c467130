/*
 * Checks when a pack is offered, what it costs in badges, and how the offer gets on with the
 * store, a hint, a debt and the running clock. Badges, experience and the count of launches are
 * set between StartToMenu and the start of play, so that they are there when the game decides on
 * an offer in its first seconds; Run(4) gives it the time to open. Box is the window that opens by
 * itself or from the button, Offer the part of the HUD that holds this button and its countdown.
 * The last test comes to the same window from a debt, by way of Bankrupt.
 */
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Menu;
using Kestrava.Game.Speech;
using Kestrava.Game.Startup;
using Kestrava.Game.Store;
using Kestrava.Ui.Framework;
using Kestrava.Ui.Hud;
using Kestrava.Ui.Store;

namespace Kestrava.Ui.Tests.Store;

public sealed class PackOfferTests : GameTest
{
    /// <summary>
    /// Null while no pack is offered. SingleOrDefault throws when two are open, so each reading
    /// also checks that offers do not pile up.
    /// </summary>
    private static PackPopUp? Box => UIPopupController.PackPopUps.SingleOrDefault();

    private static PackOffer Offer => Get<IUIFactory>().HudUI!.Offer;

    /// <summary>
    /// The game counts the launch itself, so the cases stand for launches 1, 2, 5 and 6: the first
    /// shows the button, and so does 6 as a multiple of three.
    /// </summary>
    [Theory]
    [InlineData(0, true)]
    [InlineData(1, false)]
    [InlineData(4, false)]
    [InlineData(5, true)]
    public void The_button_of_the_offer_stays_an_hour_at_the_first_start_and_at_every_third(int launches, bool isShown)
    {
        StartToMenu();
        // Written after the menu has started and before the game does, since the count is expected
        // to be one higher at the end.
        Preferences.SetInt("LaunchCount", launches);
        StartGame();
        Run(0.1f);
        Assert.Equal((launches + 1, isShown), (Preferences.GetInt("LaunchCount"), Offer.Button.IsVisible));
        if (!isShown)
            return;
        Assert.Matches("^59:", Offer.CountDownText);
        // An hour that was saved 61 minutes ago is over by a minute, so the button must go without
        // any waiting.
        Preferences.SetRecord("PackTimerString", new CountDownSave { saveCountDownTime = 3600, savedTime = $"{Clock.Now.AddMinutes(-61):o}" });
        Run(0.1f);
        Assert.False(Offer.Button.IsVisible);
    }

    /// <summary>
    /// 20 badges are just the price of the starter pack. Gold is set to 0, so that the 400 counted
    /// after the purchase come from the pack alone.
    /// </summary>
    [Fact]
    public void A_new_player_is_offered_the_starter_pack_beside_the_running_game()
    {
        StartToMenu();
        Get<IGameData>().ChangeBadge(20, addOrMinus: true);
        var player = StartGame();
        SetGold(0);
        Run(4);
        Assert.Equal((Product.StarterPack, UnitPack.HeavyTanks, "20"), (Box!.Pack, Box.Units, Box.PriceInBadges?.Amount));
        Assert.False(player.Services.Time.isPause);
        Assert.False(Box.IsAside);

        Window<ShopWindow>().Open();
        Run(0.1f);
        Assert.True(Box.IsAside);
        Window<ShopWindow>().Close();
        // The store is closed and the hint shown before the next step of the game, so it is the
        // hint that now keeps the pack aside.
        UIPopupController.ShowLowSidePopUp(PopUpMessage.Info("A hint"));
        Run(0.1f);
        Assert.True(Box.IsAside);
        PopUp<LowSidePopUp>().Hide();

        var armies = player.army.LandArmy.Count;
        Press(Box.AcceptButton);
        // Truncate drops a fraction of gold, so that the whole pieces are compared. The window has
        // closed by itself after the purchase.
        Assert.Equal((null, 400, armies + 5), (Box, MathF.Truncate(Get<IGameData>().Gold), player.army.LandArmy.Count));
        Press(Offer.Button);
        // The starter pack is sold once; the button now leads to another pack. Which one it is
        // gets remembered here, as a no must not draw a new one.
        var special = Box!.Pack;
        Assert.NotEqual(Product.StarterPack, special);
        Press(Box.DeclineButton);
        Press(Offer.Button);
        Assert.Equal(special, Box!.Pack);
    }

    /// <summary>
    /// The offer was open before the store sold the same pack, and must not stay to sell it twice.
    /// 60 - 20 leaves 40 badges, so it was paid once.
    /// </summary>
    [Fact]
    public void An_offer_goes_away_when_the_pack_is_bought_in_the_store()
    {
        StartToMenu();
        Get<IGameData>().ChangeBadge(60, addOrMinus: true);
        StartGame();
        Run(4);
        Assert.NotNull(Box);
        Window<ShopWindow>().Open();
        ShopPurchaseManager.Instance!.Buy(Product.StarterPack, isAgreed: true);
        Window<ShopWindow>().Close();
        Run(0.1f);
        Assert.Equal((null, 40), (Box, Get<IGameData>().badge.Value));
    }

    [Fact]
    public void A_price_that_has_changed_is_asked_before_it_is_taken()
    {
        StartToMenu();
        Get<IGameData>().ChangeBadge(60, addOrMinus: true);
        StartGame();
        Run(4);
        // Marks the starter pack as bought behind the open window, which raises the price from 20
        // to 40. Accepting then takes nothing yet: all 60 badges are there until the new price is
        // agreed to, and 20 are left after it.
        Preferences.SetInt(ShopPurchaseManager.IsBoughtStarterID, 1);
        Press(Box!.AcceptButton);
        Assert.Equal(("40", 60), (MessageBox.Price?.Amount, Get<IGameData>().badge.Value));
        Press(MessageBox.AcceptButton);
        Assert.Equal(20, Get<IGameData>().badge.Value);
    }

    /// <summary>
    /// 19 and 20 lie on both sides of the price of 20 badges.
    /// </summary>
    [Theory]
    [InlineData(19, false)]
    [InlineData(20, true)]
    public void The_offer_opens_by_itself_only_for_who_can_pay_it_and_not_again_in_that_game_after_a_no(int badges, bool isOffered)
    {
        StartToMenu();
        Get<IGameData>().ChangeBadge(badges, addOrMinus: true);
        var player = StartGame();
        Run(4);
        Assert.Equal(isOffered, Box is not null);
        if (!isOffered)
            return;
        Press(Box!.DeclineButton);
        // The refusal has to outlast saving and loading. It holds back the window that opens by
        // itself, while the button still brings it.
        player = Load(player, Save(player));
        Run(4);
        Assert.Null(Box);
        Press(Offer.Button);
        Assert.NotNull(Box);
    }

    /// <summary>
    /// 100 badges would pay for the pack, so it is the experience of 200 that keeps the offer away.
    /// </summary>
    [Fact]
    public void Who_knows_the_game_is_offered_nothing_in_a_new_one()
    {
        StartToMenu();
        Get<IGameData>().ChangeBadge(100, addOrMinus: true);
        Get<IGameData>().xP.Value = 200;
        StartGame();
        Run(4);
        Assert.Null(Box);
    }

    [Fact]
    public void A_mission_begins_without_an_offer()
    {
        StartToMenu();
        Get<IGameData>().ChangeBadge(20, addOrMinus: true);
        var mission = Get<IStaticDataService>().ContinentsCampaignData[0].campaignDatas[0].countryCompaignDatas[1].missionData[0];
        Get<IGameFactory>().MenuSceneController!.StartScenarioGame(mission);
        Assert.True(GameLoop.StepUntil(() => Get<IGameFactory>().MapGameController is { isGamePlaying: true }, 30));
        // Longer than the 4 seconds after which the other tests find an offer, so that a late one
        // would be noticed too.
        Run(10);
        Assert.Null(Box);
    }

    [Fact]
    public void Of_the_ways_out_of_a_debt_only_the_small_aid_lets_time_go_on()
    {
        var player = StartGame();
        SetGold(0);
        var without = Bankrupt(player);
        // Without gold and badges the two ways that must be paid for are closed, and the two
        // rewards stay open.
        Assert.Equal((false, false, true, true), (without.GoldButton!.Interactable, without.PackButton!.Interactable, without.RewardButton!.Interactable, without.SmallRewardButton!.Interactable));
        without.Hide();
        Get<IGameData>().ChangeBadge(34, addOrMinus: true);
        player.countryEconomy.Inflation.Value = 1.25f;
        player.countryEconomy.Money.Value = -12;

        var debt = Bankrupt(player);
        Assert.Equal(("-12", "+37", "+187"), (debt.Debt, debt.SmallReward!.Amount, debt.Reward!.Amount));
        Press(debt.GoldButton);
        // Gold does not settle the debt by itself: time stands still, and the message leads on to
        // the store, where gold buys money.
        Assert.Equal((150, true), (Get<IGameData>().Gold, player.Services.Time.isPause));
        Press(MessageBox.AcceptButton);
        Assert.Equal((true, StoreSection.Money), (Window<ShopWindow>().active, Window<ShopWindow>().Goal));

        Press(Bankrupt(player).PackButton);
        Assert.Equal((Product.StarterPack, true), (Box!.Pack, player.Services.Time.isPause));

        Press(Bankrupt(player).SmallRewardButton);
        // The debt of -12 and the aid of +37 make 25, and the clock runs again.
        Assert.Equal((25, false), (player.countryEconomy.Money.Value, player.Services.Time.isPause));
        Assert.True(Scenes.Find<CoinCollector>()!.Notes[0].IsFlying);
    }

    /// <summary>
    /// Declares the bankruptcy anew for each way out, as a press on one of them leads away from the
    /// window. The short run lets the window open before it is looked up.
    /// </summary>
    private static BankruptPopUp Bankrupt(MapGameController player)
    {
        player.Bankrupt();
        Run(0.1f);
        return PopUp<BankruptPopUp>();
    }
}
