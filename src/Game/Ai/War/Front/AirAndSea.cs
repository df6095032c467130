using Kestrava.Engine.Geography;
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Map;
using Kestrava.Game.Military;

namespace Kestrava.Game.Ai;

/// <summary>Lets air groups and fleets strike whatever comes into their reach. Air groups also move to where they are safe and useful, and else home.</summary>
internal sealed class AirAndSea(CountryAI country, GameWorld world)
{
    private const float DangerousKm = 100;
    private const float WorthOfTarget = 1000;
    private const float WorthOfNearTarget = 100;
    private const float WorthOfNearAirport = 20;

    private readonly Airfields _airfields = new(country, world);

    // What the orders of one update go by. Nothing that they set in motion is under way before their end.
    private readonly List<(ArmyBase Army, MapPoint Place)> _targets = [];
    private readonly List<MapPoint> _hostileTroops = [];
    private List<Province>? _airports;
    private List<Province>? _safeAirports;

    public void SendPlaneToAttack()
    {
        var planes = country.army.Airplanes.OfType<AirplaneBase>().Where(CanStrike).ToList();
        if (planes.Count == 0)
            return;
        Look();
        foreach (var plane in planes)
        {
            if (IsThreatened(plane.Position) && TryRebase(plane, needsTarget: false))
                continue;
            if (FindTarget(plane.Position, plane.GetMaxAttackRangeKm()) is { } target)
                plane.Attack.AirplaneAttack(target);
            else if (!TryRebase(plane, needsTarget: true) && !plane.IsInOwnCountry())
                _airfields.BringHome(plane, province => !IsThreatened(province.Centre));
        }
    }

    public void SendShipToAttack()
    {
        // With troops aboard, nobody looks for a fight.
        var ships = country.army.Ships.Where(ship => CanStrike(ship) && !ship.isHasDesant).ToList();
        if (ships.Count == 0)
            return;
        Look();
        foreach (var ship in ships)
        {
            if (FindTarget(ship.Position, ship.GetMaxAttackRangeKm()) is { } target)
                ship.Attack.ShipAttack(target);
        }
    }

    private static bool CanStrike(ArmyBase army) => army is { armyState: ArmyState.Idle, isReadyToAttack: true } && FrontView.IsHealthy(army);

    private void Look()
    {
        _targets.Clear();
        _hostileTroops.Clear();
        (_airports, _safeAirports) = (null, null);
        foreach (var enemy in country.Foes)
        {
            _hostileTroops.AddRange(enemy.army.LandArmy.Where(army => !army.IsAboard).Select(army => army.Position));
            _targets.AddRange(enemy.army.LandArmy.Concat(enemy.army.Airplanes).Concat(enemy.army.Ships)
                .Where(army => army.armyState != ArmyState.Construction && !army.IsAboard)
                .Select(army => (army, army.Position)));
        }
    }

    /// <summary>The nearest army of an enemy that a strike from a place would reach.</summary>
    private ArmyBase? FindTarget(MapPoint place, float range)
    {
        if (range <= 0)
            return null;
        ArmyBase? nearest = null;
        var shortest = float.MaxValue;
        foreach (var target in _targets)
        {
            if (Globe.IsRoughlyWithin(place, target.Place, range) && Globe.RoughKm(place, target.Place) is var km && km < shortest)
                (nearest, shortest) = (target.Army, km);
        }
        return nearest;
    }

    private bool IsThreatened(MapPoint place)
    {
        foreach (var troops in _hostileTroops)
        {
            if (Globe.IsRoughlyWithin(place, troops, DangerousKm))
                return true;
        }
        return false;
    }

    /// <summary>Flies to the best airport that no enemy is near, in several hops if it lies far away.</summary>
    private bool TryRebase(AirplaneBase plane, bool needsTarget)
    {
        _airports ??= _airfields.FindAirports(plane);
        _safeAirports ??= _airports.FindAll(province => !IsThreatened(province.Centre));
        var (places, safePlaces) = (_airports, _safeAirports);
        if (plane.IsOnlyHelicopter())
        {
            var nearBy = _airfields.FindLandingPlaces(plane);
            (places, safePlaces) = ([.. nearBy, .. _airports], [.. nearBy.Where(province => !IsThreatened(province.Centre)), .. _safeAirports]);
        }
        var (here, range) = (plane.Province, plane.GetMaxAttackRangeKm());
        var best = safePlaces
            .Where(province => province != here)
            .Select(province => (Province: province, Target: FindTarget(province.Centre, range)))
            .Where(airport => !needsTarget || airport.Target is not null)
            .OrderByDescending(airport => Rate(plane, airport.Province, airport.Target))
            .Select(airport => airport.Province)
            .FirstOrDefault();
        if (best is null || Airfields.FindHop(plane, places, province => province == best) is not { } hop)
            return false;
        plane.MoveAirplaneWithPathFinding(hop);
        return true;
    }

    /// <summary>A target counts most, then how near it is to the airport, then how near the airport is.</summary>
    private static float Rate(AirplaneBase plane, Province airport, ArmyBase? target) =>
        (target is null ? 0 : WorthOfTarget + WorthOfNearTarget * GetNearness01(airport.Centre.KmTo(target.Position), plane.GetMaxAttackRangeKm()))
        + WorthOfNearAirport * GetNearness01(airport.Centre.KmTo(plane.Position), plane.GetMaxMovingRangeKm());

    private static float GetNearness01(float km, float range) => Math.Clamp(1 - km / range, 0, 1);
}
