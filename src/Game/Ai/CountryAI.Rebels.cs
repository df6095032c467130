using Kestrava.Engine;
using Kestrava.Game.Country;
using Kestrava.Game.Map;
using Kestrava.Game.Military;

namespace Kestrava.Game.Ai;

/// <summary>Revolts in the country, and what a movement itself lives for.</summary>
public sealed partial class CountryAI
{
    /// <summary>For how many days a movement has held land.</summary>
    public int IndependentDayCalculator { get; internal set; }

    public bool IsRebelInCountry => _world.Countries.GetRebelsIn(CountryIndex).Count > 0;

    /// <summary>Whoever the country fires at: its enemies, and the rebels at home.</summary>
    public IEnumerable<ICountry> Foes => diplomaticReletions.Enemies.Concat(_world.Countries.GetRebelsIn(CountryIndex));

    /// <summary>Rebels hold a part of the country.</summary>
    public bool isRebelOccupatedProvince => IsRebelInCountry && provinces.Any(province =>
        province.ProvinceOccupation is { isOccupied: true } held && _world.Countries.GetCountryAI(held.occupaitedByCountryIndex) is { isRebel: true });

    public void RebelAction()
    {
        if (!tutorialBehaviour && _world.GameData.isRebel && countryEconomy.IsRevoltDue())
            DoRevolt();
    }

    /// <summary>A movement rises: half the time where the people are least content.</summary>
    public bool DoRevolt() =>
        provinces.Count > 0
        && DoRevolt(Dice.Rules.Range(0, 100) > 50 ? Dice.Rules.Pick(provinces) : provinces.Reverse().MinBy(each => each.Stability.Value)!);

    /// <summary>A movement rises in the province. The country then fights, whatever else it was about.</summary>
    public bool DoRevolt(Province province)
    {
        if (_country is null || _world.Diplomacy.CreateNewCountryWithoutProvinces(_country, province) is null)
            return false;
        if (!IsWar)
            IsWar = true;
        return true;
    }

    /// <summary>Sends the nearest idle army against each movement in the country, unless one is after it already.</summary>
    /// <returns>Whether one has set out.</returns>
    public bool FindRebelAndSendArmy()
    {
        var isAnySent = false;
        foreach (var movement in _world.Countries.GetRebelsIn(CountryIndex))
        {
            if (movement.army.LandArmy is not [{ Province: { } hideout } enemy, ..] || IsCaredFor(hideout))
                continue;
            var nearest = army.LandArmy.Where(each => each.IsWaiting).MinBy(each => each.Position.PlaneDistanceSquared(enemy.Position));
            isAnySent |= nearest?.MoveTankWithPathFinding(hideout.Index, enemy.Position, keepsOffNeutralLand: true) ?? false;
        }
        return isAnySent;
    }

    /// <summary>An army is on its way to the province, or busy there.</summary>
    public bool IsCaredFor(Province province) => GetArmiesAfter(province).Any();

    internal IEnumerable<ArmyBase> GetArmiesAfter(Province province) => army.LandArmy.Where(each =>
        each.armyState is ArmyState.Move or ArmyState.Fight or ArmyState.Sediment && each.targetProvinceIndex == province.Index);

    /// <summary>A movement that has held land long enough becomes a country.</summary>
    private void HoldOut()
    {
        if (!tutorialBehaviour && occupiedProvinces.Entries.Count > 0 && ++IndependentDayCalculator >= _world.StaticData.CountryRebelConfigs.IndependendPeriod)
            _world.Diplomacy.SetIndependent(this);
    }
}
