using Kestrava.Engine.Geography;
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Map;
using Kestrava.Game.Military;

namespace Kestrava.Game.Ai;

/// <summary>
/// When a country fires missiles: plain ones at any large army in reach, nuclear ones only in answer to a nuclear strike or
/// when its army is gone and the country about to follow.
/// </summary>
internal sealed class MissileStrikes(CountryAI country, GameWorld world)
{
    private const float LeastPowerForConventional = 40;
    private const float LeastPowerForNuclear = 250;
    private const float KmAroundArmy = 30;
    private const float KmAroundProvince = 35;
    private const float LongestTacticalKm = 500;
    private const int MonthsToRetaliate = 6;

    private readonly Burst _tactical = new(cooldown: 3);
    private readonly Burst _intercontinental = new(cooldown: 6);
    private int _lastConventionalMissileUseMonth = -1;

    private int Month => world.Time.GetMonthCountFromStartGame();

    private NuclearStrikeController Strikes => world.Player.Strikes;

    public bool TryExecuteStrategicMissileActions(WarRuntimeContext war)
    {
        var arsenal = country.army.nuclearArsenal;
        if (arsenal.tacticalWarheads.Value >= 1 || arsenal.intercontinentalWarheads.Value >= 1)
        {
            if (FindAttacker() is { } attacker && FireNuclear(attacker))
            {
                country.ClearReceivedNuclearStrike();
                return true;
            }
            if (IsCountryInExtremeWarCrisis(war) && FireNuclear(avenged: null))
                return true;
        }
        return TryUseConventionalSRBM();
    }

    /// <summary>Who has struck the country of late, and is still its enemy.</summary>
    private int? FindAttacker() => country.LastNuclearStrike is { } strike
        && Month - strike.Month <= MonthsToRetaliate
        && country.diplomaticReletions.IsWarWith(strike.Attacker) ? strike.Attacker : null;

    private bool IsCountryInExtremeWarCrisis(WarRuntimeContext war)
    {
        if (war is { occupiedOwnRatio01: < 0.25f, warFatigue01: < 0.65f, stability01: > 0.35f })
            return false;
        // The strongest wish for more soldiers than they can pay. So few of them mean defeat only before a stronger enemy.
        var (own, foes) = (GetPower(country), country.Foes.Sum(GetPower));
        return own <= 0 || foes >= 2.8f * own || (foes > own && war.ourArmyUnits <= MathF.Max(3, 0.25f * war.armyCap));
    }

    private bool FireNuclear(int? avenged) => FireTactical(avenged) || FireIntercontinental(avenged);

    private bool FireTactical(int? avenged)
    {
        var fired = false;
        var targets = new HashSet<ArmyBase>();
        foreach (var source in FindLaunchers(mustBeReady: avenged is null).Take(_tactical.GetLeft(Month)))
        {
            if (FindArmyTarget(source, isNuclear: true, avenged, targets) is not { } target
                || !Strikes.LaunchNuclearMissile(country, new NuclearMissileLaunchData(NuclearMissileType.TacticalMissile, source.Position, target.Position, source)))
                continue;
            _tactical.Count(Month);
            targets.Add(target);
            fired = true;
        }
        return fired;
    }

    private bool FireIntercontinental(int? avenged)
    {
        var silo = country.provinces.FirstOrDefault(province => !province.ProvinceOccupation.isOccupied && province.IsHasTypeBuilding(BuildingType.MissileSilo));
        if (silo is null || country.army.nuclearArsenal.intercontinentalWarheads.Value < 1)
            return false;
        var fired = false;
        foreach (var target in FindStrategicTargets(avenged).Take(_intercontinental.GetLeft(Month)))
        {
            if (!Strikes.LaunchNuclearMissile(country, new NuclearMissileLaunchData(NuclearMissileType.IntercontinentalMissile, silo.Centre, target.Centre)))
                break;
            _intercontinental.Count(Month);
            fired = true;
        }
        return fired;
    }

    /// <summary>Once a month.</summary>
    private bool TryUseConventionalSRBM()
    {
        if (Month == _lastConventionalMissileUseMonth
            || FindLaunchers(mustBeReady: true).FirstOrDefault() is not { } source
            || FindArmyTarget(source, isNuclear: false, avenged: null, []) is not { } target
            || !Strikes.LaunchConventionalSRBMMissile(source, target))
            return false;
        _lastConventionalMissileUseMonth = Month;
        return true;
    }

    /// <summary>The armies with missiles, the strongest first.</summary>
    private List<LandArmy> FindLaunchers(bool mustBeReady) =>
    [
        .. country.army.LandArmy.OfType<LandArmy>()
            .Where(army => army.TakesOrders && army.IsSRBM() && (army.isReadyToAttack || !mustBeReady))
            .OrderByDescending(army => army.armyBaseUnits.Where(unit => unit.ArmyUnitType == ArmyUnitType.SRBM).Sum(unit => unit.attackMax)),
    ];

    private ArmyBase? FindArmyTarget(LandArmy source, bool isNuclear, int? avenged, HashSet<ArmyBase> spared)
    {
        var range = isNuclear ? MathF.Min(source.GetMaxAttackRangeKmSRBM(), LongestTacticalKm) : source.GetMaxAttackRangeKmSRBM();
        var least = isNuclear ? LeastPowerForNuclear : LeastPowerForConventional;
        ArmyBase? best = null;
        var highest = 0f;
        foreach (var target in country.Foes.SelectMany(GetArmies))
        {
            var km = source.Position.KmTo(target.Position);
            var power = GetPower(target);
            if (km > range || power < least || spared.Contains(target) || (isNuclear && !IsAbroad(target)))
                continue;
            var score = power + 30 * (1 - km / range)
                + (isNuclear ? 40 * CountEnemyArmiesNearPoint(target.Position, KmAroundArmy) : 0)
                + (target.CountryIndex == avenged ? 250 : 0);
            if (score > highest)
                (best, highest) = (target, score);
        }
        return best;
    }

    /// <summary>On land that isn't the country's own. At sea a warhead would be wasted.</summary>
    private bool IsAbroad(ArmyBase target) => target.Province is { } province && province.countryIndex != country.CountryIndex;

    /// <summary>The enemies' industry and capitals, without land that the country holds itself.</summary>
    private IEnumerable<Province> FindStrategicTargets(int? avenged) => country.diplomaticReletions.Enemies
        .SelectMany(enemy => enemy.provinces)
        .Where(province => province.HolderIndex != country.CountryIndex)
        .OrderByDescending(province =>
            (province.IsHasTypeBuilding(BuildingType.MilitaryFactory) ? 250 : 0)
            + (province.IsHasTypeBuilding(BuildingType.Airport) ? 220 : 0)
            + (province.IsHasTypeBuilding(BuildingType.Shipyard) ? 220 : 0)
            + (province.IsHasTypeBuilding(BuildingType.Cityhall) ? 120 : 0)
            + 0.01f * province.Gdp.Value
            + 45 * CountEnemyArmiesNearPoint(province.Centre, KmAroundProvince)
            + (province.countryIndex == avenged ? 200 : 0));

    private int CountEnemyArmiesNearPoint(MapPoint point, float km) => country.Foes.SelectMany(GetArmies).Count(army => army.Position.KmTo(point) <= km);

    private static IEnumerable<ArmyBase> GetArmies(ICountry owner) => owner.army.LandArmy.Concat(owner.army.Airplanes).Concat(owner.army.Ships).Where(IsActive);

    private static bool IsActive(ArmyBase army) => army.armyState is not (ArmyState.Construction or ArmyState.Dead);

    private static float GetPower(ICountry owner) => GetArmies(owner).Sum(GetPower);

    private static float GetPower(ArmyBase army) => army.armyBaseUnits.Sum(unit => unit.attackMax + 50 * unit.defenceMax);

    /// <summary>A few missiles at once, and then a long pause.</summary>
    private sealed class Burst(int cooldown)
    {
        private const int Limit = 3;

        private int _used;
        private int _fullSince;

        public int GetLeft(int month)
        {
            if (_used == Limit && month - _fullSince >= cooldown)
                _used = 0;
            return Limit - _used;
        }

        public void Count(int month)
        {
            if (++_used == Limit)
                _fullSince = month;
        }
    }
}
