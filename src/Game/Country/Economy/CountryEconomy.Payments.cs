using Kestrava.Game.Core;

namespace Kestrava.Game.Country;

/// <summary>How the country pays for what it does.</summary>
public sealed partial class CountryEconomy
{
    /// <summary>So much money is one gold worth.</summary>
    public const int MoneyForOneGold = 10;

    /// <summary>Whether the country has all that is asked; parts of one resource count together.</summary>
    public Permission MayPay(params IReadOnlyList<ResourceValueSimple> price)
    {
        var sums = new Dictionary<ResourceType, float>();
        List<ResourceType>? missing = null;
        foreach (var part in price)
        {
            var sum = sums.GetValueOrDefault(part.resourceType) + MathF.Max(part.currentValue, 0);
            // The people put up with everything.
            if (part.resourceType != ResourceType.Stability && GetAmount(part.resourceType) < sum)
                (missing ??= []).Add(part.resourceType);
            sums[part.resourceType] = sum;
        }
        return missing is null ? Permission.Given(price) : Permission.Short(missing, price);
    }

    /// <summary>Takes a price without asking: see <see cref="MayPay"/>.</summary>
    public void Pay(IEnumerable<ResourceValueSimple> price)
    {
        foreach (var part in price)
        {
            if (part.currentValue > 0)
                Change(part.resourceType, part.currentValue, addOrMinus: false);
        }
    }

    /// <summary>Turns the player's gold into money of his country, if he has so much.</summary>
    public Permission ExchangeGold(int gold)
    {
        var permission = MayPay(ResourceValueSimple.Of(ResourceType.Gold, gold));
        if (permission.IsGiven)
        {
            Pay(permission.Price);
            ChangeMoney(gold * MoneyForOneGold, addOrMinus: true);
        }
        return permission;
    }

    /// <summary>Adds a reward.</summary>
    public void Receive(IEnumerable<ResourceValueSimple> reward)
    {
        foreach (var part in reward)
            Change(part.resourceType, part.currentValue, addOrMinus: true);
    }

    /// <summary>How much the country has of a resource; 0 of what nobody can pay with.</summary>
    public float GetAmount(ResourceType resourceType) => resourceType switch
    {
        ResourceType.Money => Money.Value,
        ResourceType.Recruit => Recruit.Value,
        ResourceType.Power => Power.Value,
        ResourceType.DiplomaticInfluence => DiplomaticInfluence.Value,
        ResourceType.Stability => Stability.Value,
        ResourceType.Uranium => _country.army.nuclearArsenal.uranium.Value,
        // Gold belongs to the player, not to a country.
        ResourceType.Gold when _country.IsPlayer => _world.GameData.Gold,
        _ => 0,
    };

    /// <summary>Adds to any resource that prices and rewards are made of, or takes from it.</summary>
    public void Change(ResourceType resourceType, float amount, bool addOrMinus)
    {
        switch (resourceType)
        {
            case ResourceType.Money:
                ChangeMoney(amount, addOrMinus);
                break;
            case ResourceType.Stability:
                ChangeCountryStability(amount, addOrMinus);
                break;
            case ResourceType.Recruit:
                ChangeRecruit(amount, addOrMinus);
                break;
            case ResourceType.Power:
                ChangePower(amount, addOrMinus);
                break;
            case ResourceType.DiplomaticInfluence:
                ChangeDiplomaticInfluence(amount, addOrMinus);
                break;
            case ResourceType.Uranium:
                _country.army.nuclearArsenal.ChangeUranium(amount, addOrMinus);
                break;
            case ResourceType.Gold when _country.IsPlayer:
                _world.GameData.ChangeGold(amount, addOrMinus);
                break;
        }
    }
}
