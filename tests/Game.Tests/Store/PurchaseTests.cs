using Kestrava.Engine;
using Kestrava.Game.Menu;
using Kestrava.Game.Speech;
using Kestrava.Game.Store;

namespace Kestrava.Game.Tests.Store;

public sealed class PurchaseTests : GameTest
{
    private static ShopPurchaseManager Shop => ShopPurchaseManager.Instance!;

    private static float Gold => Get<IGameData>().Gold;

    [Fact]
    public void Gold_is_given_only_to_a_player_who_says_yes_and_is_on_disk_at_once()
    {
        StartToMenu();
        SetGold(0);
        Shop.Buy(Product.Gold150);
        Press(MessageBox.DeclineButton);
        Assert.Equal(0, Gold);

        Shop.Buy(Product.Gold150);
        MessageBox.AcceptButton!.Press();
        GameLoop.StepUntil(() => Gold > 0);
        Assert.Equal((150, 15000), (Gold, WalletStorage.Load()!.goldUnits));
    }

    [Fact]
    public void A_pack_brings_its_units_only_into_a_running_game()
    {
        StartToMenu();
        SetGold(0);
        Shop.Buy(Product.StarterPack, isAgreed: true);
        Assert.Equal((400, 1), (Gold, Preferences.GetInt(ShopPurchaseManager.IsBoughtStarterID)));

        var player = StartGame();
        var armies = player.army.LandArmy.Count;
        SetGold(0);
        Shop.Buy(Product.StarterPack, isAgreed: true);
        Assert.Equal((400, armies + 5), (Gold, player.army.LandArmy.Count));
    }

    [Fact]
    public void A_pack_whose_units_find_no_place_brings_its_gold()
    {
        var player = StartGame();
        SetGold(0);
        foreach (var province in player.provinces)
            province.ProvinceOccupation.Restore(Sweden);
        var armies = player.army.LandArmy.Count;
        Shop.Buy(Product.StarterPack, isAgreed: true);
        Assert.Equal((400, armies), (Gold, player.army.LandArmy.Count));
        Assert.True(PopUp<ToastPopUp>().IsActiveAndEnabled);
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
        var store = new ClosedStore();
        var shop = SceneObject.With<ShopPurchaseManager>(setUp: shop => shop.Store = store);
        GameLoop.Step();
        shop.Buy(Product.Gold150);
        Assert.Equal((2, "", false), (store.Calls, shop.ProductPrice(Product.Gold150), shop.isInitialized));

        store.IsOpen = true;
        shop.Buy(Product.Gold150);
        Assert.Equal(("1 €", "", true), (shop.ProductPrice(Product.Gold150), shop.ProductPrice(Product.DevSupport), shop.isInitialized));
    }

    private sealed class ClosedStore : IAppStore
    {
        public bool IsOpen { get; set; }

        public int Calls { get; private set; }

        public void Initialize(IReadOnlyList<Product> products, ShopPurchaseManager listener)
        {
            Calls++;
            if (IsOpen)
                listener.OnInitialized(this);
            else
                listener.OnInitializeFailed("closed");
        }

        public string? FindPrice(Product product) => product == Product.Gold150 ? "1 €" : null;

        public void Purchase(Product product, bool isAgreed) => Assert.Fail("It was closed.");
    }
}
