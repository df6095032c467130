using Kestrava.Engine.Geography;
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Map;
using Kestrava.Game.Military;

namespace Kestrava.Game.Ai;

/// <summary>Lets air groups and fleets strike whatever comes into their reach. Air groups also move to where they are safe and useful.</summary>
internal sealed class AirAndSea(CountryAI country, GameWorld world)
{
    private const float DangerousKm = 100;
    private const float WorthOfTarget = 1000;
    private const float WorthOfNearTarget = 100;
    private const float WorthOfNearAirport = 20;

    public void SendPlaneToAttack()
    {
        foreach (var plane in country.army.Airplanes.OfType<AirplaneBase>().ToList())
        {
            if (!CanStrike(plane))
                continue;
            if (IsThreatened(plane.Position) && TryRebase(plane, needsTarget: false))
                continue;
            if (FindTarget(plane, plane.Position) is { } target)
                plane.Attack.AirplaneAttack(target);
            else
                TryRebase(plane, needsTarget: true);
        }
    }

    public void SendShipToAttack()
    {
        foreach (var ship in country.army.Ships.ToList())
        {
            if (CanStrike(ship) && FindTarget(ship, ship.Position) is { } target)
                ship.Attack.ShipAttack(target);
        }
    }

    private static bool CanStrike(ArmyBase army) => army is { armyState: ArmyState.Idle, isReadyToAttack: true } && FrontView.IsHealthy(army);

    /// <summary>The nearest army of an enemy that the strike would reach from a place.</summary>
    private ArmyBase? FindTarget(ArmyBase from, MapPoint place)
    {
        var range = from.GetMaxAttackRangeKm();
        return range <= 0 ? null : country.diplomaticReletions.Enemies.SelectMany(enemy => enemy.army.LandArmy.Concat(enemy.army.Airplanes).Concat(enemy.army.Ships))
            .Where(target => target.armyState != ArmyState.Construction && Globe.RoughKm(place, target.Position) <= range)
            .MinBy(target => Globe.RoughKm(place, target.Position));
    }

    private bool IsThreatened(MapPoint place) =>
        country.diplomaticReletions.Enemies.Any(enemy => enemy.army.LandArmy.Any(army => Globe.RoughKm(place, army.Position) <= DangerousKm));

    /// <summary>Flies to the best airport that no enemy is near, in several hops if it lies far away.</summary>
    private bool TryRebase(AirplaneBase plane, bool needsTarget)
    {
        var airports = FindAirports(plane);
        var best = airports
            .Where(province => province != plane.Province && !IsThreatened(province.Centre))
            .Select(province => (Province: province, Target: FindTarget(plane, province.Centre)))
            .Where(airport => !needsTarget || airport.Target is not null)
            .OrderByDescending(airport => Rate(plane, airport.Province, airport.Target))
            .Select(airport => airport.Province)
            .FirstOrDefault();
        if (best is null || FindHop(plane, best, airports) is not { } hop)
            return false;
        plane.MoveAirplaneWithPathFinding(hop);
        return true;
    }

    /// <summary>A target counts most, then how near it is to the airport, then how near the airport is.</summary>
    private static float Rate(AirplaneBase plane, Province airport, ArmyBase? target) =>
        (target is null ? 0 : WorthOfTarget + WorthOfNearTarget * GetNearness01(airport.Centre.KmTo(target.Position), plane.GetMaxAttackRangeKm()))
        + WorthOfNearAirport * GetNearness01(airport.Centre.KmTo(plane.Position), plane.GetMaxMovingRangeKm());

    private static float GetNearness01(float km, float range) => Math.Clamp(1 - km / range, 0, 1);

    private List<Province> FindAirports(AirplaneBase plane) =>
    [
        .. country.diplomaticReletions.GetAllianceCountries().Select(ally => ally.countryConfig.CountryIndex).Prepend(country.CountryIndex)
            .SelectMany(owner => world.Buildings.GetCountryBuildingsInfo(owner).GetProvincesWithBuildingsType(BuildingType.Airport) ?? [])
            .Select(index => world.Map.Provinces[index])
            .Where(plane.CanLandForAIInProvince),
    ];

    /// <summary>The airport itself if it is in reach, else the first on the way there.</summary>
    private static Province? FindHop(AirplaneBase plane, Province goal, List<Province> airports)
    {
        var range = plane.GetMaxMovingRangeKm();
        var reached = new Queue<(MapPoint Place, Province? First)>([(plane.Position, null)]);
        var left = airports.ToHashSet();
        while (reached.TryDequeue(out var stop))
        {
            foreach (var next in airports)
            {
                if (!left.Contains(next) || stop.Place.KmTo(next.Centre) > range)
                    continue;
                left.Remove(next);
                var first = stop.First ?? next;
                if (next == goal)
                    return first;
                reached.Enqueue((next.Centre, first));
            }
        }
        return null;
    }
}
