using Kestrava.Game.Core;
using Kestrava.Game.Online;
using Kestrava.Game.Speech;

namespace Kestrava.Game.Map;

/// <summary>What the player's country can pay, and what happens when it cannot.</summary>
public sealed partial class MapGameController
{
    private const float ToastSeconds = 3;

    /// <summary>Whether all prices can be paid at once; if not, tells the first resource that is short.</summary>
    public bool CanPayPlayer(IReadOnlyList<ResourceValueSimple> priceList, out ResourceType missingResource)
    {
        var permission = countryEconomy.MayPay(priceList);
        missingResource = permission.Missing ?? ResourceType.Money;
        return permission.IsGiven;
    }

    public void PayPlayer(IEnumerable<ResourceValueSimple> priceList) => countryEconomy.Pay(priceList);

    public void ShowNotEnoughResourceToast(ResourceType resourceType) => Refuse(Permission.Short(resourceType));

    /// <summary>Tells the player why he may not, if there is a reason to tell, and where gold can be had.</summary>
    /// <param name="isMoneyOffered">The shop helps out with money, too.</param>
    public void Refuse(Permission permission, bool isMoneyOffered = false)
    {
        if (permission.Reason != default)
            UIPopupController.ShowToast(permission.ReasonIn(Services.GameData.gameLanguage), ToastSeconds);
        if (permission.Missing == ResourceType.Gold)
            Services.Screen.OfferGold();
        else if (isMoneyOffered && permission.Missing == ResourceType.Money)
            Services.Screen.OpenShop(isForMoney: true);
    }

    /// <summary>Holds the game until the player has dealt with the debt.</summary>
    public void Bankrupt()
    {
        FirebaseInit.LogEvent(AnalyticsEvents.PlayerBankruptEvent);
        Services.Screen.Pause();
        UIPopupController.ShowBnkruptPopUp(countryEconomy.Inflation.Value);
    }
}
