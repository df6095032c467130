using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Diplomacy;
using Kestrava.Game.Online;
using Kestrava.Game.Speech;
using Kestrava.Ui.Framework;

namespace Kestrava.Ui.Diplomacy;

/// <summary>What lies below the two leaders.</summary>
public enum DiplomacyPage
{
    Acts,
    Gift,
    Sale,
}

/// <summary>A gift of money, and a province for sale.</summary>
public sealed partial class DiplomacyWindow
{
    private const int HighestPrice = 1000;

    [ObservableProperty]
    [NotifyPropertyChangedFor(nameof(IsGift), nameof(IsSale), nameof(IsBargaining), nameof(IsTalking))]
    public partial DiplomacyPage Page { get; private set; }

    public bool IsGift => Page == DiplomacyPage.Gift;

    public bool IsSale => Page == DiplomacyPage.Sale;

    public bool IsBargaining => Page != DiplomacyPage.Acts;

    public bool IsTalking => HasCountry && !IsBargaining;

    public MoneySlider GiftSlider { get; }

    public AnimatedButton SendButton { get; }

    /// <summary>What a gift of this size does to the relation: nothing if it is small.</summary>
    [ObservableProperty]
    public partial string GiftGain { get; private set; } = "";

    [ObservableProperty]
    public partial IReadOnlyList<ResourceSlotUI> SendPrice { get; private set; } = [];

    public ProvinceChoice ProvinceForSale { get; }

    /// <summary>What the player asks for the province.</summary>
    public MoneySlider PriceSlider { get; }

    public AnimatedButton SellButton { get; }

    /// <summary>What the buyer will say to this province at this price.</summary>
    [ObservableProperty]
    public partial string SaleChance { get; private set; } = "";

    /// <summary>Why he will refuse; nothing if he agrees.</summary>
    [ObservableProperty]
    public partial string SaleObstacle { get; private set; } = "";

    [ObservableProperty]
    public partial IReadOnlyList<ResourceSlotUI> SellPrice { get; private set; } = [];

    /// <summary>Back to the acts.</summary>
    public AnimatedButton BackButton { get; }

    private void OpenSendMoneyWindow(ICountry other)
    {
        if (SelectedCountry != other)
            return;
        Page = DiplomacyPage.Gift;
        GiftSlider.Offer(Player.countryEconomy.Money.Value);
        OnGiftChanged(0);
        SendPrice = ResourceSlotUI.PriceOf(Diplomats.GetPlayerPermission(DiplomacyActionType.SendMoney));
    }

    private void OnGiftChanged(int amount)
    {
        SendButton.Interactable = amount > 0;
        // No friendship is bought beyond the best.
        var gain = Player.diplomaticReletions.GetCountryRelation(SelectedCountry!.CountryIndex)?.LimitChange(DiplomacyService.GetRelationGain(amount)) ?? 0;
        GiftGain = WriteRelation(gain);
    }

    private void SendMoney()
    {
        if (SelectedCountry is not { } other)
            return;
        FirebaseInit.LogEvent(AnalyticsEvents.PlayerSendMoneyEvent);
        Diplomats.SendMoney(PlayerIndex, other.CountryIndex, GiftSlider.Amount);
        Page = DiplomacyPage.Acts;
        Refresh();
    }

    private void SellProvinceOpenWindow(ICountry other)
    {
        if (SelectedCountry != other)
            return;
        Page = DiplomacyPage.Sale;
        ProvinceForSale.Offer(Player.provinces.Where(province => ProvinceChoice.IsFree(province, Player)));
        PriceSlider.Offer(HighestPrice);
        SellPrice = ResourceSlotUI.PriceOf(Diplomats.GetPlayerPermission(DiplomacyActionType.SellProvince));
    }

    private void OnProvinceChosen()
    {
        SellButton.Interactable = ProvinceForSale.Chosen.Count > 0;
        if (ProvinceForSale.Chosen is [var province])
            PriceSlider.Value = MathF.Min(Diplomats.GetHighestPrice(province), PriceSlider.Maximum);
        ShowSaleChance();
    }

    private void ShowSaleChance()
    {
        SaleChance = SaleObstacle = "";
        if (SelectedCountry is not { } buyer || ProvinceForSale.Chosen is not [var province])
            return;
        var permission = Diplomats.CanSellProvince(buyer, province, PriceSlider.Amount);
        SaleChance = DescribeChance(permission.IsGiven ? 100 : 0);
        SaleObstacle = permission.IsGiven ? "" : Say(permission.Reason);
    }

    private void ProposeSellProvince()
    {
        if (SelectedCountry is not { } other || ProvinceForSale.Chosen is not [var province])
            return;
        FirebaseInit.LogEvent(AnalyticsEvents.PlayerSellProvinceEvent);
        Diplomats.ProposeSellProvince(PlayerIndex, other.CountryIndex, province, PriceSlider.Amount);
        Page = DiplomacyPage.Acts;
        Refresh();
    }
}
