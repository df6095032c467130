using Kestrava.Game.Core;

namespace Kestrava.Game.Map;

/// <summary>Points out what the player's country suffers from.</summary>
public sealed partial class MapGameController
{
    private const float ShortReserve = 0.2f;
    private const float LowMoney = 100;
    private const float HighInflation = 1.05f;

    private IReadOnlyList<AlarmType> _alarms = [];

    /// <summary>Reminds the player of them, old and new.</summary>
    public void UpdateAlarms()
    {
        if (!isGamePlaying || Services.Tutorial.IsTutorial)
            return;
        _alarms = [.. FindAlarms()];
        OnAlarms.Raise(_alarms);
    }

    /// <summary>Lets the player see where it is, if it is somewhere.</summary>
    public void FlyToTrouble(AlarmType alarm)
    {
        if (alarm is AlarmType.OccupatedProvince or AlarmType.RebelInCountry
            && provinces.LastOrDefault(province => province.ProvinceOccupation.isOccupied) is { } lost)
            map.FlyToProvince(lost.Index);
    }

    /// <summary>Speaks only when something has changed.</summary>
    private void RenewAlarms()
    {
        if (!FindAlarms().SequenceEqual(_alarms))
            UpdateAlarms();
    }

    private IEnumerable<AlarmType> FindAlarms()
    {
        if (IsWar)
            yield return AlarmType.War;
        if (Services.Countries.GetRebelsIn(CountryIndex).Count > 0)
            yield return AlarmType.RebelInCountry;
        if (provinces.Any(province => province.ProvinceOccupation.isOccupied))
            yield return AlarmType.OccupatedProvince;
        if (countryEconomy.Stability.Value < FullStability)
            yield return AlarmType.LowStability;
        if (countryEconomy.Recruit.Value < ShortReserve * countryEconomy.MaxRecruit)
            yield return AlarmType.LowRecruit;
        if (countryEconomy.Money.Value < LowMoney)
            yield return AlarmType.LowMoney;
        if (Services.ResourceCalculator.playerMonthFinanceBalance < 0)
            yield return AlarmType.BalanceIncome;
        if (army.GetAllArmyUnitsCount() == 0)
            yield return AlarmType.NoArmy;
        var buildings = Services.Buildings.GetCountryBuildingsInfo(CountryIndex);
        if (buildings[BuildingType.MilitaryFactory] + buildings[BuildingType.Airport] + buildings[BuildingType.Shipyard] == 0)
            yield return AlarmType.NoArmyBuilding;
        if (countryEconomy.Inflation.Value > HighInflation)
            yield return AlarmType.Inflation;
    }
}
