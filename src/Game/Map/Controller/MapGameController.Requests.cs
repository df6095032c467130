using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Menu;
using Kestrava.Game.Online;
using Kestrava.Game.Speech;

namespace Kestrava.Game.Map;

// What can be asked of the player, or offered to him, in the middle of a game.
public sealed partial class MapGameController
{
    private const float SecondsUntilReview = 2;

    private static readonly LocalizedText _goldBuysMoneyString = new("bankrupt.goldBuysMoney");
    private static readonly LocalizedText _goToShopString = new("shop.goThere");
    private static readonly LocalizedText _reviewString = new("review.question");

    /// <summary>The player wants none of the packs that the store offers by itself.</summary>
    public bool HasDeclinedOffer { get; set; }

    /// <summary>Nothing in the game needs a network, so nobody ever has to do without.</summary>
    public static bool CheckInternet() => true;

    /// <summary>Asks a player who has come to like the game for a review, once, if there is a page for it.</summary>
    public void AskToReview() => StartRoutine(AskToReviewSoon());

    /// <summary>Leads a country in debt to the store.</summary>
    public void GoToShop()
    {
        FirebaseInit.LogEvent(AnalyticsEvents.PlayerBankruptGoToShopEvent);
        Services.Screen.OpenShop(isForMoney: true);
    }

    /// <summary>Gold alone pays no debt.</summary>
    internal void OfferToChangeGold() => UIPopupController.ShowSmallPopUp(PopUpMessage.Ask(_goldBuysMoneyString[Languages.OfPlayer], GoToShop) with
    {
        AcceptLabel = _goToShopString[Languages.OfPlayer],
        IsStillMeant = () => countryEconomy.Money.Value < 0,
    });

    /// <summary>Lets a country in debt earn money by a short break.</summary>
    public static void AcceptTakeGrant()
    {
        FirebaseInit.LogEvent(AnalyticsEvents.PlayerBankruptShowRewardEvent);
        CASAds.ShowRewarded(CurrencyType.Money);
    }

    private IEnumerator<Wait> AskToReviewSoon()
    {
        yield return Wait.Seconds(SecondsUntilReview);
        if (!CommunityPage.Store.IsOffered || !Services.GameData.IsNeedAskToReview())
            yield break;
        FirebaseInit.LogEvent(AnalyticsEvents.AskReviewEvent);
        Services.GameData.SetReviewProposeCompleted();
        UIPopupController.ShowSmallPopUp(PopUpMessage.Ask(_reviewString[Languages.OfPlayer], CommunityPage.Store.Open));
    }
}
