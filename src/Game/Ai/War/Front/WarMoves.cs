using Kestrava.Engine.Geography;
using Kestrava.Game.Country;
using Kestrava.Game.Map;
using Kestrava.Game.Military;

namespace Kestrava.Game.Ai;

/// <summary>Gives the armies of a country at war their marching orders, one for each army at a time.</summary>
internal sealed class WarMoves(CountryAI country, GameWorld world, FrontView front)
{
    private const int FarthestStage = 5;
    private const int MostProvincesSearched = 4096;

    /// <summary>
    /// Marches to the province, or, if the way is barred, as far as possible through land of friends and enemies. An army that
    /// stands there already, perhaps since before the war, gets to work.
    /// </summary>
    public bool TryIssueWarMoveWithFallback(ArmyBase army, Province target)
    {
        if (army.Province is not { } start)
            return false;
        if (start == target)
            return TryBegin(army) || TryMeet(army, target);
        return Send(army, target, target.Centre) || TryIssueStagedWarMove(army, start, target);
    }

    private bool TryBegin(ArmyBase army)
    {
        if (army is not LandArmy { armyState: ArmyState.Idle } land)
            return false;
        land.StopMoving();
        if (land.armyState != ArmyState.Sediment)
            return false;
        front.Reserve(army);
        return true;
    }

    /// <summary>Goes to an enemy who stands in the same province, but out of reach.</summary>
    private bool TryMeet(ArmyBase army, Province province) => army.armyState == ArmyState.Idle
        && front.Enemies.SelectMany(enemy => front.GetEnemiesIn(enemy, province.Index))
            .Where(enemy => enemy.armyState != ArmyState.Construction)
            .MinBy(enemy => army.Position.KmTo(enemy.Position)) is { } nearest
        && Send(army, province, nearest.Position);

    public bool TryMoveAll(IReadOnlyList<ArmyBase> armies, Province target)
    {
        var moved = false;
        foreach (var army in armies)
            moved |= TryIssueWarMoveWithFallback(army, target);
        return moved;
    }

    /// <summary>
    /// The armies gather: the one that stands best waits, on own land, and the others go to whoever is next to them and has
    /// room. False if all are as large as they should be.
    /// </summary>
    /// <param name="anchors">Among whom that one is chosen; the armies themselves if none are given.</param>
    public bool ExecuteRegroupTowardsAnchor(IReadOnlyList<ArmyBase> armies, Province target, IReadOnlyList<ArmyBase>? anchors = null)
    {
        var anchor = (anchors ?? armies).MaxBy(army => 1 - army.Position.PlaneDistance(target.Centre) / 20
            + 2 * army.GetArmyUnitHpMedium() + (army.IsInOwnCountry() ? 0.5f : 0));
        if (anchor is null)
            return false;
        var moved = !anchor.IsInOwnCountry() && TryGoHome(anchor);
        foreach (var army in armies)
        {
            if (army == anchor || front.IsReserved(army) || !country.GoToClosestOwnArmy(army))
                continue;
            front.Reserve(army);
            moved = true;
        }
        return moved;
    }

    /// <summary>Goes to the nearest land of the country. An army that is there already has nowhere to go.</summary>
    public bool TryGoHome(ArmyBase army)
    {
        if (front.IsReserved(army) || army.IsInOwnCountry() || !country.GoToClosestOwnProvince(army))
            return false;
        front.Reserve(army);
        return true;
    }

    private bool TryIssueStagedWarMove(ArmyBase army, Province start, Province target)
    {
        var route = BuildProvinceTransitRouteForWar(start, target);
        for (var stage = Math.Min(route.Count, FarthestStage) - 1; stage >= 0; stage--)
        {
            // They don't all stop at one spot on the way, where they would become a single army.
            if (Send(army, route[stage], route[stage] == target ? target.Centre : route[stage].RandomPointInside()))
                return true;
        }
        return false;
    }

    private bool Send(ArmyBase army, Province province, MapPoint destination)
    {
        if (!army.MoveTankWithPathFinding(province.Index, destination, keepsOffNeutralLand: true))
            return false;
        front.Reserve(army);
        return true;
    }

    /// <summary>The provinces on the way, without the start; none if there is no way that keeps off neutral land.</summary>
    private List<Province> BuildProvinceTransitRouteForWar(Province start, Province target)
    {
        var cameFrom = new Dictionary<int, int> { [start.Index] = -1 };
        var open = new Queue<int>([start.Index]);
        for (var searched = 0; searched < MostProvincesSearched && open.TryDequeue(out var current); searched++)
        {
            foreach (var next in world.Map.Provinces[current].neighbours)
            {
                if (next != target.Index && !CanProvinceBeUsedForWarTransit(next) || !cameFrom.TryAdd(next, current))
                    continue;
                if (next == target.Index)
                    return Follow(cameFrom, next);
                open.Enqueue(next);
            }
        }
        return [];
    }

    private List<Province> Follow(Dictionary<int, int> cameFrom, int last)
    {
        var route = new List<Province>();
        for (var province = last; cameFrom[province] >= 0; province = cameFrom[province])
            route.Add(world.Map.Provinces[province]);
        route.Reverse();
        return route;
    }

    private bool CanProvinceBeUsedForWarTransit(int index)
    {
        var province = world.Map.Provinces[index];
        // What rebels hold is still the land of its country.
        var holder = province.HolderIndex > 0 ? province.HolderIndex : province.countryIndex;
        return holder == country.CountryIndex || country.diplomaticReletions.IsAllianceWith(holder) || country.diplomaticReletions.IsWarWith(holder);
    }
}
