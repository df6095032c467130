using Kestrava.Game.Core;
using Kestrava.Game.Military;

namespace Kestrava.Game.Ai;

/// <summary>Chooses the next model that a country buys: rather a cheap one, and rather one that it has not bought of late. Missiles are no soldiers.</summary>
internal sealed class UnitPicker(CountryAI country)
{
    private const int ForgottenEachMonth = 2;

    private readonly Dictionary<ArmyUnit, int> _recentUnitCounts = [];
    private ArmyUnit _lastPickedUnitType;

    /// <summary>To be called in each month in which the country arms.</summary>
    public void ForgetOld()
    {
        foreach (var type in _recentUnitCounts.Keys.ToList())
        {
            if ((_recentUnitCounts[type] -= ForgottenEachMonth) <= 0)
                _recentUnitCounts.Remove(type);
        }
    }

    /// <param name="reserveMoney">What must stay in the treasury.</param>
    /// <returns>Nothing if the country can't afford any.</returns>
    public ArmyStaticData? TryPickAffordableUnit(IReadOnlyList<ArmyStaticData> pool, float reserveMoney)
    {
        var spendable = country.countryEconomy.Money.Value - reserveMoney;
        var affordable = pool
            .Where(model => model.armyUnitType != ArmyUnitType.Missiles && country.GetMoneyPrice(model) <= spendable)
            .Select(model => (model, GetWeight(model)))
            .ToArray();
        if (affordable.Length == 0)
            return null;
        var picked = WeightedChoice.PickWeighted(affordable);
        _lastPickedUnitType = picked.armyUnit;
        _recentUnitCounts[picked.armyUnit] = _recentUnitCounts.GetValueOrDefault(picked.armyUnit) + 1;
        return picked;
    }

    private float GetWeight(ArmyStaticData model)
    {
        var repeated = 1 / (1 + 0.8f * _recentUnitCounts.GetValueOrDefault(model.armyUnit)) * (model.armyUnit == _lastPickedUnitType ? 0.15f : 1);
        return (0.65f / MathF.Sqrt(MathF.Max(country.GetMoneyPrice(model), 1)) + 0.35f) * repeated;
    }
}
