using Kestrava.Game.Core;

namespace Kestrava.Game.Country;

/// <summary>How the country pays for what it does.</summary>
public sealed partial class CountryEconomy
{
    /// <summary>Whether the country has all that is asked; parts of one resource count together.</summary>
    public Permission MayPay(params IReadOnlyList<ResourceValueSimple> price)
    {
        var sums = new Dictionary<ResourceType, float>();
        foreach (var part in price)
        {
            var sum = sums.GetValueOrDefault(part.resourceType) + MathF.Max(part.currentValue, 0);
            if (GetAmount(part.resourceType) < sum)
                return Permission.Short(part.resourceType, price);
            sums[part.resourceType] = sum;
        }
        return Permission.Given(price);
    }

    /// <summary>Takes a price without asking: see <see cref="MayPay"/>.</summary>
    public void Pay(IEnumerable<ResourceValueSimple> price)
    {
        foreach (var part in price)
        {
            if (part.currentValue > 0)
                Take(part.resourceType, part.currentValue);
        }
    }

    /// <summary>What there is of the resources that prices are made of; 0 of any other.</summary>
    private float GetAmount(ResourceType resourceType) => resourceType switch
    {
        ResourceType.Money => Money.Value,
        ResourceType.Recruit => Recruit.Value,
        ResourceType.Power => Power.Value,
        ResourceType.DiplomaticInfluence => DiplomaticInfluence.Value,
        // The people put up with everything.
        ResourceType.Stability => float.MaxValue,
        ResourceType.Uranium => _country.army.nuclearArsenal.uranium.Value,
        // Gold belongs to the player, not to a country.
        ResourceType.Gold when _country.IsPlayer => _world.GameData.Gold,
        _ => 0,
    };

    private void Take(ResourceType resourceType, float amount)
    {
        switch (resourceType)
        {
            case ResourceType.Money:
                ChangeMoney(amount, false);
                break;
            case ResourceType.Stability:
                ChangeCountryStability(amount, false);
                break;
            case ResourceType.Recruit:
                ChangeRecruit(amount, false);
                break;
            case ResourceType.Power:
                ChangePower(amount, false);
                break;
            case ResourceType.Uranium:
                _country.army.nuclearArsenal.ChangeUranium(amount, false);
                break;
            case ResourceType.Gold when _country.IsPlayer:
                _world.GameData.ChangeGold(amount, false);
                break;
        }
    }
}
