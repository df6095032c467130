using Kestrava.Engine.Geography;
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Map;
using Kestrava.Game.Military;

namespace Kestrava.Game.Ai;

/// <summary>Where the air groups of a country may land, at home and with its allies, and how they get there.</summary>
internal sealed class Airfields(CountryAI country, GameWorld world)
{
    private IEnumerable<int> Friends =>
        country.diplomaticReletions.GetAllianceCountries().Select(ally => ally.countryConfig.CountryIndex).Prepend(country.CountryIndex);

    /// <summary>Where this group may land, and with it all others of the country.</summary>
    public List<Province> FindAirports(AirplaneBase plane) =>
    [
        .. Friends
            .SelectMany(owner => world.Buildings.GetCountryBuildingsInfo(owner).GetProvincesWithBuildingsType(BuildingType.Airport) ?? [])
            .Select(index => world.Map.Provinces[index])
            .Where(plane.CanLandForAIInProvince),
    ];

    /// <summary>Where helicopters need no airport, within one flight.</summary>
    public List<Province> FindLandingPlaces(AirplaneBase helicopters)
    {
        var range = helicopters.GetMaxMovingRangeKm();
        return
        [
            .. Friends.SelectMany(owner => world.Countries.GetCountry(owner)?.provinces ?? [])
                .Where(province => Globe.IsRoughlyWithin(helicopters.Position, province.Centre, range) && helicopters.CanLandForAIInProvince(province)),
        ];
    }

    /// <summary>Flies to the nearest safe airport of the country, in several hops if it lies far away. The group stays if there is no way.</summary>
    public void BringHome(AirplaneBase plane, Predicate<Province> isSafe)
    {
        IEnumerable<Province> places = plane.IsOnlyHelicopter() ? FindLandingPlaces(plane).Union(FindAirports(plane)) : FindAirports(plane);
        var nearestFirst = places.OrderBy(province => province.Centre.KmTo(plane.Position)).ToList();
        if (FindHop(plane, nearestFirst, province => province.countryIndex == country.CountryIndex && isSafe(province)) is { } hop)
            plane.MoveAirplaneWithPathFinding(hop);
    }

    /// <summary>The goal itself if one is in reach, else the first place on the way to one.</summary>
    public static Province? FindHop(AirplaneBase plane, List<Province> places, Predicate<Province> isGoal)
    {
        var range = plane.GetMaxMovingRangeKm();
        var reached = new Queue<(MapPoint Place, Province? First)>([(plane.Position, null)]);
        var left = places.ToHashSet();
        while (reached.TryDequeue(out var stop))
        {
            foreach (var next in places)
            {
                if (!left.Contains(next) || stop.Place.KmTo(next.Centre) > range)
                    continue;
                left.Remove(next);
                var first = stop.First ?? next;
                if (isGoal(next))
                    return first;
                reached.Enqueue((next.Centre, first));
            }
        }
        return null;
    }
}
