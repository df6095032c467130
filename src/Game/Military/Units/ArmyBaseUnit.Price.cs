using Kestrava.Engine;
using Kestrava.Game.Core;

namespace Kestrava.Game.Military;

/// <summary>What a unit costs.</summary>
public sealed partial class ArmyBaseUnit
{
    /// <summary>Computer countries pay gold prices in money, at this rate.</summary>
    private const float GoldToMoneyForAI = 10;

    // What foreign sellers take, always in gold
    private const float ForeignMarkup = 3;
    private const float ForeignGoldPerMoney = 0.1f;

    /// <summary>The price to raise the unit at home: one entry for each resource.</summary>
    /// <param name="isAI">Whether a computer country pays.</param>
    /// <param name="armyPriceModifier">See <see cref="Army.armyPriceKumulativeModificator"/>.</param>
    /// <param name="inflation">The factor on the buyer's prices in money.</param>
    public List<ResourceValueSimple> GetFinalPriceList(bool isAI, float armyPriceModifier, float inflation)
    {
        var final = new List<ResourceValueSimple>();
        foreach (var (resource, value) in GetBasePrices())
        {
            if (resource == ResourceType.Money)
                AddPrice(final, ResourceType.Money, value * armyPriceModifier * inflation);
            else if (resource == ResourceType.Gold && isAI)
                AddPrice(final, ResourceType.Money, value * GoldToMoneyForAI * armyPriceModifier * inflation);
            else
                AddPrice(final, resource, value);
        }
        return final;
    }

    /// <summary>The price at which another country sells the unit, in gold: at least 1.</summary>
    public ResourceValueSimple GetForeignPrice()
    {
        var gold = 0f;
        foreach (var price in priceList ?? [])
        {
            if (price.currentValue <= 0)
                continue;
            if (price.resourceType == ResourceType.Money)
                gold += ToForeignGold(price.currentValue * ForeignMarkup * ForeignGoldPerMoney);
            else if (price.resourceType == ResourceType.Gold)
                gold += ToForeignGold(price.currentValue * ForeignMarkup);
            else
                Log.Warning($"No foreign country takes {price.resourceType} for {armyUnit}.");
        }
        if (gold <= 0 && priceGold > 0)
            gold = ToForeignGold(priceGold * ForeignMarkup);
        else if (gold <= 0)
            gold = ToForeignGold(priceMoney * ForeignMarkup * ForeignGoldPerMoney);
        return ResourceValueSimple.Of(ResourceType.Gold, gold);
    }

    private static float ToForeignGold(float gold) => MathF.Max(1, MathF.Round(gold));

    private static void AddPrice(List<ResourceValueSimple> prices, ResourceType resource, float value)
    {
        if (prices.Find(price => price.resourceType == resource) is { } present)
            present.currentValue += value;
        else
            prices.Add(ResourceValueSimple.Of(resource, value));
    }

    /// <summary>The list where there is one, else the single price.</summary>
    private IEnumerable<(ResourceType Resource, float Value)> GetBasePrices()
    {
        if (priceList is { Length: > 0 })
            return priceList.Where(price => price.currentValue > 0).Select(price => (price.resourceType, price.currentValue));
        return [currencyType == CurrencyType.Gold ? (ResourceType.Gold, priceGold) : (ResourceType.Money, priceMoney)];
    }
}
