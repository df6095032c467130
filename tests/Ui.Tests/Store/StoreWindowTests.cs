/*
 * Checks what the store sells in the game and in the menu, and where a player is led who cannot
 * pay for something. The tests press the same buttons as a player and answer each MessageBox in
 * turn, so the order of the presses is part of what is checked. A lack of gold leads to the store
 * if there are badges to buy it with, and otherwise to a break that is rewarded. ShopWindow is the
 * store within a game, ShopMenuWindow the one in the menu.
 */
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Menu;
using Kestrava.Game.Online;
using Kestrava.Game.Speech;
using Kestrava.Game.Startup;
using Kestrava.Ui.Diplomacy;
using Kestrava.Ui.Hud;
using Kestrava.Ui.Menu;
using Kestrava.Ui.Store;
using Kestrava.Ui.Tactical;

namespace Kestrava.Ui.Tests.Store;

public sealed class StoreWindowTests : GameTest
{
    private static float Gold => Get<IGameData>().Gold;

    /// <summary>
    /// The 7 badges decide the way: with them the message about missing gold leads to the store,
    /// without them to a break, as Who_lacks_gold_and_badges_is_offered_a_break shows.
    /// </summary>
    [Fact]
    public void Who_lacks_gold_for_fast_play_gets_it_in_the_store_and_plays_fast()
    {
        StartGame();
        SetGold(0);
        Get<IGameData>().ChangeBadge(7, addOrMinus: true);
        var clock = Window<TimeWindow>();
        Press(clock.fastPlayBtn);
        Press(MessageBox.AcceptButton);
        var shop = Window<ShopWindow>();
        Assert.True(shop.active);

        Press(shop.GoldAmounts[0].BuyButton);
        Press(MessageBox.AcceptButton);
        Press(shop.CloseButton);
        // Fast play was not switched on by the purchase; it has to be pressed and agreed to again.
        // The 60 at the end are what its price leaves of the gold bought.
        Press(clock.fastPlayBtn);
        Press(MessageBox.AcceptButton);
        Assert.True(clock.IsFastIndicatorShown);
        Assert.Equal(60, Gold);
    }

    [Fact]
    public void The_developers_thank_for_support_that_costs_nothing()
    {
        StartGame();
        var gold = Gold;
        Window<ShopWindow>().Open();
        Press(Window<ShopWindow>().SupportButton);
        Assert.StartsWith("Our team thanks you", MessageBox.Body);
        Assert.Equal(gold, Gold);
    }

    /// <summary>
    /// The third exchange costs 10 gold for 100 money, so 9 and 10 lie on both sides of its price.
    /// </summary>
    [Fact]
    public void Gold_buys_units_and_money_down_to_the_last_piece()
    {
        var player = StartGame();
        var shop = Window<ShopWindow>();
        SetGold(9);
        shop.Open();
        Run(0.1f);
        Assert.False(shop.Exchanges[1].Price[0].IsShort);
        Assert.True(shop.Exchanges[2].Price[0].IsShort);
        var money = player.countryEconomy.Money.Value;
        Press(shop.Exchanges[2].BuyButton);
        // A press on what is too dear takes nothing and turns the store to its gold section
        // instead of closing it.
        Assert.Equal((9, money, StoreSection.Gold), (Gold, player.countryEconomy.Money.Value, shop.Goal));

        SetGold(10);
        Run(0.1f);
        Press(shop.Exchanges[2].BuyButton);
        Assert.Equal((0, money + 100, true), (Gold, player.countryEconomy.Money.Value, shop.active));

        SetGold(20);
        var armies = player.army.LandArmy.Count;
        Press(shop.Units[0].BuyButton);
        // The warning comes before the payment: all 20 gold are still there while it is read.
        // Agreeing takes them, adds five armies and closes the store, whereas an exchange for
        // money left it open.
        Assert.Equal((20, "Unit limit of your country: 6. With these, it can raise no more."), (Gold, MessageBox.Body));
        Press(MessageBox.AcceptButton);
        Assert.Equal((0, armies + 5, false), (Gold, player.army.LandArmy.Count, shop.active));
    }

    [Fact]
    public void The_store_of_the_menu_leads_home_and_leaves_the_chosen_country_alone()
    {
        StartToMenu();
        var home = Window<GameRegimeWindow>();
        home.SelectedCountry(Get<IStaticDataService>().GetCountryConfigStatic(Norway)!);
        Window<ShopMenuWindow>().Open();
        Run(0.1f);
        // Counted from the data, so that a new premium politician does not break the test. Units
        // are missing here, as the menu has no country at play to get them.
        var premium = Get<IStaticDataService>().PoliticPersonsList.Count(person => person.isShopPremium);
        Assert.Equal((premium, 0), (Window<ShopMenuWindow>().Politicians.Count, Window<ShopMenuWindow>().Units.Count));
        Press(Window<ShopMenuWindow>().CloseButton);
        Assert.Equal((true, "Norway"), (home.IsActiveAndEnabled, home.CountryName));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void While_the_break_rests_its_button_leads_to_the_store(bool isInGame)
    {
        StartToMenu();
        if (isInGame)
            StartGame();
        // Looked up after the game may have started, so that the timer belongs to the scene whose
        // store is expected to open.
        var reward = Scenes.Find<CountdownTimer>()!;
        reward.StartCountdown();
        Run(0.1f);
        Press(reward.RewardButton);
        Press(MessageBox.AcceptButton);
        Assert.True(isInGame ? Window<ShopWindow>().active : Window<ShopMenuWindow>().active);
    }

    /// <summary>
    /// Two messages follow each other: the first names the price that is too high, the second the
    /// +10 that a break brings. The store stays closed between them.
    /// </summary>
    [Fact]
    public void Who_lacks_gold_and_badges_is_offered_a_break()
    {
        StartGame();
        SetGold(0);
        Press(Window<TimeWindow>().fastPlayBtn);
        Assert.True(MessageBox.Price!.IsShort);
        Press(MessageBox.AcceptButton);
        Assert.False(Window<ShopWindow>().active);
        Assert.Equal("+10", MessageBox.Price!.Amount);
        Press(MessageBox.AcceptButton);
        Assert.True(CASAds.IsOnBreak);
    }

    [Fact]
    public void Without_a_ticket_the_player_is_offered_a_break_as_gold_buys_none()
    {
        StartToMenu();
        Window<GameRegimeWindow>().OpenDirectBattleWindow();
        // Takes away as many tickets as there are, which leaves none whatever the game starts
        // with.
        Get<IGameData>().ChangeBattle(Get<IGameData>().battle.Value, addOrMinus: false);
        Get<IGameData>().ChangeBadge(7, addOrMinus: true);
        // Badges and a running countdown both lead to the store in other tests. Here they must
        // not, since the store has no ticket for gold, and the break begins at once.
        new CountdownTimerDB(Get<IGameData>()).StartCountdownTimer();
        Run(0.1f);
        Press(Window<DirectBattleWindow>().PlayButton);
        Press(MessageBox.AcceptButton);
        Assert.True(CASAds.IsOnBreak);
    }

    [Fact]
    public void A_leader_in_the_diplomacy_window_can_be_seen_from_near()
    {
        StartGame();
        var diplomacy = Window<DiplomacyWindow>();
        diplomacy.Open();
        diplomacy.SelectedOtherCountry(ComputerCountry(Sweden));
        Press(diplomacy.OtherSide.LeaderButton);
        Assert.Equal(diplomacy.OtherSide.Leader, Window<ShopPersonInfoWindow>().Person.PersonName);
        // The portrait opens on top of the diplomacy window, which must still be there when it is
        // closed.
        Assert.True(diplomacy.active);
    }
}
