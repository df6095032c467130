/*
 * Names the resources and currencies, with records for an amount and for the picture of a
 * resource.
 */
namespace Kestrava.Game.Core;

public enum ResourceType
{
    Money,
    GDP,
    Population,
    Recruit,
    Stability,
    Power,
    Gold,
    Prestige,
    XP,
    Inflation,
    CountryRealtion,
    Day,
    DiplomaticInfluence,
    Uranium,
}

/// <summary>
/// Shares names with ResourceType but not numbers, so convert by name: Gold is 0 here, and 0 there
/// is Money.
/// </summary>
public enum CurrencyType
{
    Gold,
    Money,
    Battle,
    Badge,
    Experiance,
    Star,
    RealMoney,
    Power,
    Reserve,
}

/// <summary>An amount of one resource.</summary>
public sealed class ResourceValueSimple
{
    public float currentValue;
    public ResourceType resourceType;

    public static ResourceValueSimple Of(ResourceType resourceType, float value) => new() { resourceType = resourceType, currentValue = value };
}

public sealed class ResourceConfig
{
    public ResourceType resourceType;
    public Sprite? resourceSprite;
}
