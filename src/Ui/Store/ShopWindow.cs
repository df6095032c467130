using System.Globalization;
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Map;
using Kestrava.Game.Online;
using Kestrava.Game.Speech;
using Kestrava.Game.Store;
using Kestrava.Ui.Framework;

namespace Kestrava.Ui.Store;

/// <summary>The store of a running game: here gold also buys units and money.</summary>
public sealed class ShopWindow() : StoreWindow(WindowId.Shop, StoreSection.Packs, StoreSection.Gold, StoreSection.Units, StoreSection.Money)
{
    private const float ToastSeconds = 3;

    private static readonly LocalizedText _changeGoldSuccess = new("shop.exchanged");
    private static readonly LocalizedText _packSuccessBoughtSuccess = new("shop.unitsTaken");
    private static readonly LocalizedText _moneyNote = new("shop.moneyNote");

    private static readonly int[] _goldToChange = [1, 5, 10, 20, 50, 100];

    private static readonly UnitPack[] _packs =
        [UnitPack.SelfPropelledGuns, UnitPack.HeavyTanks, UnitPack.Fighters, UnitPack.Bombers, UnitPack.MissileLauncher, UnitPack.Frigates];

    public override string ExchangeRate => string.Format(CultureInfo.InvariantCulture, _moneyNote[Languages.OfPlayer], CountryEconomy.MoneyForOneGold);

    private MapGameController Player => Services.GameFactory.MapGameController!;

    /// <summary>Closes all windows but the clock, and shows what gold comes from.</summary>
    public override void Open()
    {
        Services.UIFactory.windowsGameHolder?.CloseAllWindow();
        base.Open();
        Units.Fill(_packs, (slot, pack) =>
        {
            slot.IsGroup = pack.Count > 1;
            slot.Needed = pack == UnitPack.Frigates ? new Sprite(SpriteCategory.UI, "building_shipyard") : null;
            slot.Init(Services.StaticData.GetImage(SpriteCategory.Unit, Player.UnitPacks.GetModel(pack).imageKey), pack.Text, () => AskOrBuy(pack), () => Player.UnitPacks.CanBuy(pack, pack.Price));
        });
        Exchanges.Fill(_goldToChange, (slot, gold) => slot.Init(
            null, $"+{gold * CountryEconomy.MoneyForOneGold}", () => BuyMoneyGold(gold), () => Player.countryEconomy.MayPay(InGold(gold))));
    }

    /// <summary>For whoever comes for something that stands further down.</summary>
    public void OpenAt(StoreSection section)
    {
        Open();
        GoTo(section);
    }

    protected override void OnFrame()
    {
        // The game may end behind the window.
        if (Services.GameFactory.MapGameController is null)
            return;
        base.OnFrame();
        Money = Texts.Signed(Figures.Money(Player.countryEconomy.Money.Value));
    }

    protected override void ShowWhatCanBePaid()
    {
        foreach (var slot in Units.Concat(Exchanges))
            slot.ShowPrice();
    }

    private static ResourceValueSimple InGold(int amount) => ResourceValueSimple.Of(ResourceType.Gold, amount);

    private static void Tell(string text) => UIPopupController.ShowToast(text, ToastSeconds);

    /// <summary>A small country learns before it pays that it could raise nothing else.</summary>
    private void AskOrBuy(UnitPack pack)
    {
        var warning = Player.UnitPacks.DescribeFullArmy(pack);
        if (warning.Length > 0 && Player.UnitPacks.CanBuy(pack, pack.Price).IsGiven)
            UIPopupController.ShowSmallPopUp(PopUpMessage.Ask(pack.Text, warning, () => Buy(pack)) with { Price = pack.Price });
        else
            Buy(pack);
    }

    private void Buy(UnitPack pack)
    {
        FirebaseInit.LogEvent(AnalyticsEvents.ClickBuyPackEvent);
        var permission = Player.UnitPacks.Buy(pack, pack.Price);
        if (!permission.IsGiven)
        {
            Refuse(permission);
            return;
        }
        FirebaseInit.LogEvent(AnalyticsEvents.CompletedPackEvent);
        ClientMusicPlayer.PlayPurchaseCompleteSound();
        Tell(string.Format(CultureInfo.InvariantCulture, _packSuccessBoughtSuccess[Languages.OfPlayer], pack.Text));
        Close();
    }

    private void BuyMoneyGold(int goldValue)
    {
        var permission = Player.countryEconomy.ExchangeGold(goldValue);
        if (!permission.IsGiven)
        {
            Refuse(permission);
            return;
        }
        FirebaseInit.LogEvent(AnalyticsEvents.ClickChangeCrystalEvent);
        FirebaseInit.LogEvent(AnalyticsEvents.CompletedChangeCrystalEvent);
        ClientMusicPlayer.PlayPurchaseCompleteSound();
        Tell(string.Format(CultureInfo.InvariantCulture, _changeGoldSuccess[Languages.OfPlayer], goldValue * CountryEconomy.MoneyForOneGold));
    }

    /// <summary>Tells what is missing, and where on this page gold can be had.</summary>
    private void Refuse(Permission permission)
    {
        Tell(permission.ReasonIn(Languages.OfPlayer));
        if (permission.Missing == ResourceType.Gold)
            GoTo(StoreSection.Gold);
    }
}
