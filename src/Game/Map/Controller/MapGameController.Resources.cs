using Kestrava.Game.Core;
using Kestrava.Game.Online;
using Kestrava.Game.Ui.Framework;

namespace Kestrava.Game.Map;

/// <summary>What the player's country can pay, and what happens when it cannot.</summary>
public sealed partial class MapGameController
{
    private const float ToastSeconds = 3;

    private static readonly LocalizedText _notEnoughString = new("resource.notEnough");

    private static readonly Dictionary<ResourceType, LocalizedText> _notEnoughStrings = new()
    {
        [ResourceType.Money] = new("resource.notEnough.Money"),
        [ResourceType.Recruit] = new("resource.notEnough.Recruit"),
        [ResourceType.Gold] = new("resource.notEnough.Gold"),
        [ResourceType.Uranium] = new("resource.notEnough.Uranium"),
    };

    /// <summary>Whether all prices can be paid at once; if not, tells the first resource that is short.</summary>
    public bool CanPayPlayer(IEnumerable<ResourceValueSimple> priceList, out ResourceType missingResource)
    {
        var sums = new Dictionary<ResourceType, float>();
        foreach (var price in priceList)
        {
            missingResource = price.resourceType;
            var sum = sums.GetValueOrDefault(missingResource) + MathF.Max(price.currentValue, 0);
            if (GetPlayerResourceValue(missingResource) < sum)
                return false;
            sums[missingResource] = sum;
        }
        missingResource = ResourceType.Money;
        return true;
    }

    /// <summary>Whether the player has all that is asked.</summary>
    public Permission MayPay(IReadOnlyList<ResourceValueSimple> priceList) => CanPayPlayer(priceList, out var missing)
        ? Permission.Given(priceList)
        : Permission.Refused(_notEnoughStrings.GetValueOrDefault(missing, _notEnoughString), priceList) with { Missing = missing };

    /// <summary>Tells the player why he may not, and where gold can be had.</summary>
    public void Refuse(Permission permission)
    {
        UIPopupController.ShowToast(permission.ReasonIn(Services.GameData.gameLanguage), ToastSeconds);
        if (permission.Missing == ResourceType.Gold)
            OpenShop();
    }

    /// <summary>Takes the prices without asking: see <see cref="CanPayPlayer"/>.</summary>
    public void PayPlayer(IEnumerable<ResourceValueSimple> priceList)
    {
        foreach (var price in priceList)
        {
            if (price.currentValue > 0)
                ChangePlayerResource(price.resourceType, price.currentValue, false);
        }
    }

    /// <summary>Tells the player what is short, and where gold can be had.</summary>
    public void ShowNotEnoughResourceToast(ResourceType resourceType)
    {
        UIPopupController.ShowToast(_notEnoughStrings.GetValueOrDefault(resourceType, _notEnoughString)[Services.GameData.gameLanguage], ToastSeconds);
        if (resourceType == ResourceType.Gold)
            OpenShop();
    }

    public void OpenShop() => Services.UIFactory.windowsGameHolder?.GetWindow(WindowId.Shop)?.Open();

    /// <summary>Holds the game until the player has dealt with the debt.</summary>
    public void Bankrupt()
    {
        FirebaseInit.LogEvent(AnalyticsEvents.PlayerBankruptEvent);
        TimeWindow?.OnPause();
        UIPopupController.ShowBnkruptPopUp(countryEconomy.Inflation.Value);
    }

    /// <summary>What the player has of the resources that prices are made of; 0 of any other.</summary>
    private float GetPlayerResourceValue(ResourceType resourceType) => resourceType switch
    {
        ResourceType.Money => countryEconomy.Money.Value,
        ResourceType.Recruit => countryEconomy.Recruit.Value,
        ResourceType.Gold => Services.GameData.Gold,
        ResourceType.Uranium => army.nuclearArsenal.uranium.Value,
        _ => 0,
    };

    private void ChangePlayerResource(ResourceType resourceType, float value, bool increase)
    {
        switch (resourceType)
        {
            case ResourceType.Money:
                countryEconomy.ChangeMoney(value, increase);
                break;
            case ResourceType.Recruit:
                countryEconomy.ChangeRecruit(value, increase);
                break;
            case ResourceType.Gold:
                Services.GameData.ChangeGold(value, increase);
                break;
            case ResourceType.Uranium:
                army.nuclearArsenal.ChangeUranium(value, increase);
                break;
        }
    }
}
