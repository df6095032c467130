/*
 * Checks that purchases for badges or gold are neither lost nor given twice, even when the program
 * dies halfway. Badges are kept in the preferences and gold in the wallet file, so a purchase
 * touches two stores that can disagree after a crash. The tests provoke this by putting an older
 * wallet back and starting again, and expect the next start to settle the difference. Units bought
 * for a running game count as delivered once a save holds them; until then their price comes back
 * as gold. ClosedStore stands in for a shop that refuses to open.
 */
using Kestrava.Engine;
using Kestrava.Game.Menu;
using Kestrava.Game.Saving;
using Kestrava.Game.Speech;
using Kestrava.Game.Startup;
using Kestrava.Game.Store;
using Kestrava.Ui.Tactical;

namespace Kestrava.Game.Tests.Store;

public sealed class PurchaseTests : GameTest
{
    /// <summary>
    /// Looked up at each use, because a simulated restart replaces the manager and a kept reference
    /// would point to the old one.
    /// </summary>
    private static ShopPurchaseManager Shop => ShopPurchaseManager.Instance!;

    private static ISaveLoadService Saves => Get<ISaveLoadService>();

    private static float Badges => Get<IGameData>().badge.Value;

    private static float Gold => Get<IGameData>().Gold;

    [Fact]
    public void Gold_is_given_only_to_a_player_who_says_yes_and_is_on_disk_at_once()
    {
        StartToMenu();
        SetGold(0);
        SetBadges(20);
        Shop.Buy(Product.Gold150);
        Press(MessageBox.DeclineButton);
        Assert.Equal((0, 20), (Gold, Badges));

        Shop.Buy(Product.Gold150);
        // The price is 14 badges, which leaves 6 of 20. The wallet counts in hundredths, so 150
        // gold is stored as 15000.
        Assert.Equal("14", MessageBox.Price!.Amount);
        MessageBox.AcceptButton!.Press();
        // Stops at the first step with the gold in hand, so the wallet read next proves that it
        // was written at once and not by some later save.
        GameLoop.StepUntil(() => Gold > 0);
        Assert.Equal((150, 6, 15000), (Gold, Badges, WalletStorage.Load()!.goldUnits));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Without_the_badges_nothing_is_given_and_the_menu_leads_to_the_battles_that_bring_them(bool isInGame)
    {
        StartToMenu();
        if (isInGame)
            StartGame();
        SetGold(0);
        // One badge short of the price of 14.
        SetBadges(13);
        Shop.Buy(Product.Gold150, isAgreed: true);
        // In a game the box merely informs; in the menu its accept button opens the battle window.
        Assert.Equal((0, 13, isInGame), (Gold, Badges, MessageBox.IsInformative));
        Press(MessageBox.AcceptButton);
        if (!isInGame)
            Assert.True(Window<DirectBattleWindow>().active);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_purchase_that_was_broken_off_is_finished_once_by_the_next_start(bool hasReachedWallet)
    {
        StartToMenu();
        SetGold(5);
        SetBadges(20);
        // The wallet as it was before the purchase. Writing it back below imitates a program that
        // died after the badges were paid but before the gold arrived.
        var wallet = WalletStorage.Load()!;
        Shop.Buy(Product.StarterPack, isAgreed: true);
        if (!hasReachedWallet)
            WalletStorage.Save(wallet);

        // The first start has to finish the purchase (5 + 400 gold), the second must add nothing
        // more. The price of 40 shows that the pack was counted as bought once.
        for (var start = 0; start < 2; start++)
        {
            // Imitates a new process: preferences are read from disk again and the loop and
            // services emptied before the menu comes up.
            Preferences.Reload();
            GameLoop.Reset();
            AllServices.Container.Clear();
            StartToMenu();
            Assert.Equal((405, 0, 40), (Gold, Badges, PriceOf(Product.StarterPack)));
        }
    }

    [Fact]
    public void Badges_that_cannot_be_written_stay_with_the_player()
    {
        StartToMenu();
        SetGold(0);
        SetBadges(20);
        // Writes the 20 badges while that is still possible, so that the write which fails is the
        // one made by the purchase.
        Preferences.Flush();
        File.Delete(Path.Combine(Folder, "preferences.json"));
        // A directory under the file's name makes writing fail. The purchase must then be undone
        // as a whole: no gold, no badges taken and the price not raised.
        Directory.CreateDirectory(Path.Combine(Folder, "preferences.json"));
        Shop.Buy(Product.StarterPack, isAgreed: true);
        Assert.Equal((0, 20, 20), (Gold, Badges, PriceOf(Product.StarterPack)));
        Directory.Delete(Path.Combine(Folder, "preferences.json"));
        ExpectErrors("The preferences could not be written");
    }

    [Fact]
    public void A_pack_brings_its_units_only_into_a_running_game()
    {
        StartToMenu();
        SetGold(0);
        // Enough for two packs, the first at 20 and the second at the doubled price of 40.
        SetBadges(60);
        Shop.Buy(Product.StarterPack, isAgreed: true);
        Assert.Equal((400, 40), (Gold, Badges));

        var player = StartGame();
        var armies = player.army.LandArmy.Count;
        SetGold(0);
        Shop.Buy(Product.StarterPack, isAgreed: true);
        // In the menu the pack brought gold alone; in a game it also raises five armies.
        Assert.Equal((400, armies + 5), (Gold, player.army.LandArmy.Count));
    }

    [Fact]
    public void A_pack_whose_units_find_no_place_brings_its_gold()
    {
        var player = StartGame();
        SetGold(0);
        SetBadges(20);
        // With every province of the player occupied, there is nowhere to raise the units. The
        // gold must arrive all the same, along with a toast.
        foreach (var province in player.provinces)
            province.ProvinceOccupation.Restore(Sweden);
        var armies = player.army.LandArmy.Count;
        Shop.Buy(Product.StarterPack, isAgreed: true);
        Assert.Equal((400, armies), (Gold, player.army.LandArmy.Count));
        Assert.True(PopUp<ToastPopUp>().IsActiveAndEnabled);
    }

    [Fact]
    public void What_is_bought_for_gold_is_saved_by_itself_and_gold_without_its_goods_comes_back()
    {
        var player = StartGame();
        GameLoop.StepUntil(() => player.IsWorldComplete);
        SetGold(100);
        var armies = player.army.LandArmy.Count;
        player.UnitPacks.Buy(UnitPack.HeavyTanks, UnitPack.HeavyTanks.Price);
        // The pack costs 20 gold, taken from the wallet at once.
        Assert.Equal(10_000 - 2_000, WalletStorage.Load()!.goldUnits);
        // No save holds the tanks yet, so a start at this point gives the 20 back. After the save
        // below, the same question yields 80.
        Assert.Equal(100, GoldOfNextStart());

        GameLoop.StepUntil(() => Saves.IsSaving);
        var saved = Saves.ReadFile(Saves.LoadGame().Single().path, out _)!;
        Assert.Equal(armies + 5, saved.playerProgress.playerCountry.armyData.tanks.Count);
        Assert.Equal(80, GoldOfNextStart());

        // Bought in the last moment before the game is left.
        player.UnitPacks.Buy(UnitPack.HeavyTanks, UnitPack.HeavyTanks.Price);
        LeaveGame(player);
        saved = Saves.ReadFile(Saves.LoadGame().Single().path, out _)!;
        Assert.Equal(armies + 10, saved.playerProgress.playerCountry.armyData.tanks.Count);
        Saves.DeleteSave(Saves.LoadGame().Single().path);
        // Deleting the save afterwards is no reason for a refund: the goods had been delivered, so
        // 100 less two packs of 20 remain.
        Assert.Equal(60, GoldOfNextStart());
    }

    [Fact]
    public void Units_of_a_pack_that_are_lost_with_the_game_come_back_as_gold()
    {
        var player = StartGame();
        GameLoop.StepUntil(() => player.IsWorldComplete);
        SetGold(30);
        SetBadges(20);
        var wallet = WalletStorage.Load()!;
        Shop.Buy(Product.StarterPack, isAgreed: true);
        // The pack adds 400 gold to the 30. A start before the save adds another 20 in place of
        // the units.
        Assert.Equal((430, 450), (Gold, GoldOfNextStart()));
        GameLoop.StepUntil(() => Saves.IsSaving);
        Assert.Single(Saves.LoadGame());
        Assert.Equal(430, GoldOfNextStart());

        // Killed before the wallet knew of it.
        WalletStorage.Save(wallet);
        Preferences.Reload();
        GameLoop.Reset();
        AllServices.Container.Clear();
        StartToMenu();
        // The old wallet lacks the whole purchase, so the start brings the 400 gold and, as the
        // units went with the game, the 20 for them: 30 + 400 + 20.
        Assert.Equal(450, Gold);
    }

    [Fact]
    public void An_unknown_product_is_not_reported_as_delivered()
    {
        StartToMenu();
        var gold = Gold;
        Assert.False(Shop.ProcessPurchase("gold_1"));
        Assert.Equal(gold, Gold);
        Assert.False(MessageBox.IsActiveAndEnabled);
    }

    [Fact]
    public void A_closed_store_has_no_prices_and_is_asked_again_to_open()
    {
        StartToMenu();
        // The step lets the old manager go before a new one is made, whose store is set before it
        // first runs.
        Shop.Owner.Destroy();
        GameLoop.Step();
        var store = new ClosedStore();
        var shop = SceneObject.With<ShopPurchaseManager>(setUp: shop => shop.Store = store);
        GameLoop.Step();
        shop.Buy(Product.Gold150);
        // Two calls: one when the manager started and one because Buy found the store closed.
        Assert.Equal((2, null, false), (store.Calls, shop.ProductPrice(Product.Gold150), shop.isInitialized));

        store.IsOpen = true;
        // This Buy merely opens the store; had it gone on to the purchase, ClosedStore would have
        // failed the test.
        shop.Buy(Product.Gold150);
        Assert.Equal(("1", null, true), (shop.ProductPrice(Product.Gold150)?.Amount, shop.ProductPrice(Product.DevSupport), shop.isInitialized));
    }

    /// <summary>
    /// ChangeBadge takes a difference: going from 20 to 13 passes -7.
    /// </summary>
    private static void SetBadges(float count) => Get<IGameData>().ChangeBadge(count - Badges, addOrMinus: true);

    private static int PriceOf(Product product) => int.Parse(Shop.ProductPrice(product)!.Amount);

    /// <summary>What the player would find if the program had been killed now.</summary>
    private static float GoldOfNextStart()
    {
        // Building a GameData settles open purchases as a real start would and may change the
        // wallet, so the file is put back for the game that goes on.
        var wallet = WalletStorage.Load()!;
        var gold = new GameData(Get<IStaticDataService>()).Gold;
        WalletStorage.Save(wallet);
        return gold;
    }

    private sealed class ClosedStore : IAppStore
    {
        public bool IsOpen { get; set; }

        public int Calls { get; private set; }

        /// <summary>
        /// Answers within the call, so the outcome is known when Buy returns.
        /// </summary>
        public void Initialize(IReadOnlyList<Product> products, ShopPurchaseManager listener)
        {
            Calls++;
            if (IsOpen)
                listener.OnInitialized(this);
            else
                listener.OnInitializeFailed("closed");
        }

        public int? FindPrice(Product product) => product == Product.Gold150 ? 1 : null;

        public void Purchase(Product product, bool isAgreed) => Assert.Fail("It was closed.");
    }
}
