using Kestrava.Game.Core;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Ui.Framework;

/// <summary>An amount beside the icon of what is counted: a price, a cost, a reward. Views show it in a cost badge.</summary>
public sealed record ResourceSlotUI(string Amount, Sprite? Icon)
{
    public static ResourceSlotUI Of(ResourceType resourceType, float amount) =>
        new(Figures.Short(amount), AllServices.Container.Single<IStaticDataService>()?.GetResourceConfig(resourceType)?.resourceSprite);

    public static ResourceSlotUI Of(CurrencyType currencyType, float amount) =>
        new(Figures.Short(amount), new Sprite(SpriteCategory.UI, IconOf(currencyType)));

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
