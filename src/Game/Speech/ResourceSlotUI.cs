using Kestrava.Game.Core;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Speech;

/// <summary>An amount beside the icon of what is counted: a price, a cost, a reward. Views show it in a cost badge.</summary>
public sealed record ResourceSlotUI(string Amount, Sprite? Icon)
{
    // What discounts and prices leave of a fraction is more than anybody reads.
    private const int Decimals = 2;

    /// <summary>The player has less than this.</summary>
    public bool IsShort { get; init; }

    /// <summary>One must have it, but does not pay it.</summary>
    public bool IsOnlyNeeded { get; private init; }

    /// <summary>Says of an amount that stands where prices do that it is received.</summary>
    public ResourceSlotUI AsPresent() => this with { Amount = $"+{Amount}" };

    /// <summary>Says of an amount that stands where prices do that it has to be there, but stays.</summary>
    public ResourceSlotUI AsNeed() => this with { Amount = $"≥ {Amount}", IsOnlyNeeded = true };

    /// <summary>What an act takes and what it asks for besides, with what the player lacks in red.</summary>
    public static IReadOnlyList<ResourceSlotUI> PriceOf(Permission permission)
    {
        return [.. permission.Price.Select(Show), .. (permission.Needed ?? []).Select(part => Show(part).AsNeed())];

        ResourceSlotUI Show(ResourceValueSimple part) =>
            Of(part.resourceType, part.currentValue) with { IsShort = permission.Lacks(part.resourceType) };
    }

    /// <summary>What something pays.</summary>
    public static IReadOnlyList<ResourceSlotUI> Of(IEnumerable<ResourceValueSimple> rewards) =>
        [.. rewards.Select(reward => Of(reward.resourceType, reward.currentValue))];

    public static ResourceSlotUI Of(ResourceType resourceType, float amount) =>
        new(Figures.Short(Figures.Round(amount, Decimals)), AllServices.Container.Single<IStaticDataService>()?.GetResourceConfig(resourceType)?.resourceSprite);

    public static ResourceSlotUI Of(CurrencyType currencyType, float amount) =>
        new(Figures.Short(Figures.Round(amount, Decimals)), new Sprite(SpriteCategory.UI, IconOf(currencyType)));

    private static string IconOf(CurrencyType currencyType) => currencyType switch
    {
        CurrencyType.Gold => "resource_gold",
        CurrencyType.Money => "resource_money",
        CurrencyType.Battle => "icon_battle",
        CurrencyType.Badge => "icon_badge",
        CurrencyType.Experiance => "resource_xp",
        CurrencyType.Star => "icon_star",
        CurrencyType.Power => "resource_power",
        CurrencyType.Reserve => "resource_recruit",
        _ => "icon_shop",
    };
}
