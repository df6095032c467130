using Kestrava.Game.Core;
using Kestrava.Game.Diplomacy;

namespace Kestrava.Game.Country;

/// <summary>Every gain and loss. True adds the amount, false takes it away.</summary>
public sealed partial class CountryEconomy
{
    private const float DeepestDebt = -5000;
    internal const float MaxShare = 100;

    /// <summary>Refuses nothing: ask <see cref="Money"/> first. Each change that leaves a debt counts as a bankruptcy.</summary>
    public void ChangeMoney(float count, bool addOrMinus)
    {
        Change(Money, count, addOrMinus, DeepestDebt, float.MaxValue);
        _world.ResourceCalculator.SetCountryAttributeData(_country.CountryIndex, MONEY, Figures.Short(Money.Value));
        if (Money.Value < 0)
            _country.Bankrupt();
    }

    /// <summary>Changes every province alike.</summary>
    public void ChangeCountryStability(float count, bool addOrMinus)
    {
        foreach (var province in _country.provinces)
            province.ChangeStability(count, addOrMinus);
        Stability.Value = Math.Clamp(_world.ResourceCalculator.GetCountryStability(_country.CountryIndex), 0, MaxShare);
    }

    /// <summary>Never above what the population and the army's limit allow.</summary>
    public void ChangeRecruit(float count, bool addOrMinus) => Change(Recruit, count, addOrMinus, 0, MaxRecruit);

    public void ChangePower(float count, bool addOrMinus) => Change(Power, count, addOrMinus, 0, MaxShare);

    public void ChangeDiplomaticInfluence(float count, bool addOrMinus) => Change(DiplomaticInfluence, count, addOrMinus, 0, MaxShare);

    /// <summary>Lets the world think better or worse of the country for what has happened.</summary>
    public void AddDiplomaticInfluence(DiplomaticInfluenceEventType diplomaticInfluenceEventType, float modifier) =>
        ChangeDiplomaticInfluence(_world.Diplomacy.GetDelta(diplomaticInfluenceEventType, modifier), true);

    /// <summary>The easiest difficulty spares the player every rise.</summary>
    public void ChangeInflation(float count, bool addOrMinus)
    {
        if (_country.IsPlayer && addOrMinus && _difficulty.gameComplication == GameComplication.Easy)
            return;
        Change(Inflation, count, addOrMinus, 1, float.MaxValue);
    }

    public void ChangeConstructionBuildTimeCoef(float count, bool addOrMinus) =>
        Change(ConstructionBuildTimeCoef, count, addOrMinus, 0, 1);

    private static void Change(ResourceValue resource, float count, bool addOrMinus, float min, float max) =>
        resource.Value = Math.Clamp(resource.Value + (addOrMinus ? count : -count), min, max);
}
