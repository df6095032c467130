using Kestrava.Engine;
using Kestrava.Game.Ai;
using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Military;

namespace Kestrava.Game.Tasks;

/// <summary>What each type of goal asks for.</summary>
public sealed partial class Mission
{
    /// <summary>Whether the goal is met at this moment.</summary>
    public bool CheckMissionCompleted()
    {
        var player = world.Player;
        return missionType switch
        {
            MissionType.Alliance => goal.allianceWithCountries.TrueForAll(player.diplomaticReletions.IsAllianceWith),
            MissionType.ConquireCountries => goal.conquireCountries.TrueForAll(country => world.Countries.GetCountryAI(country) is null),
            MissionType.ExpansionProvinces => goal.provincesNeedToExpand.TrueForAll(province => world.Map.GetProvince(province)?.countryIndex == player.CountryIndex),
            MissionType.Sovrath => player.provinces.Count >= goal.needProvinceTotalCount,
            MissionType.OccupationProvinces => CountHeld() >= goal.provincesNeedToOccupied.Count,
            MissionType.BuildBuilding => goal.buildNeedList.TrueForAll(need => world.Buildings.GetCountryBuildingsInfo(player.CountryIndex)[need.buildingType] >= need.needBuildingCount),
            MissionType.ArmyCreation => goal.armyNeedList.TrueForAll(need => CountUnits(need.needArmyUnitType) >= need.needArmyUnitCount),
            MissionType.CountryAlive => world.Tasks.playerMission.All(other => other.IsMet),
            MissionType.BeatRebel => _rebels.Count == 0,
            MissionType.EnemyArmyDestroy => !needEnemyArmyDestroyList.Any(),
            MissionType.Resource => goal.resourceNeedList.TrueForAll(need => (int)GetAmount(need.resourceType) >= need.needResourceCount),
            _ => false,
        };
    }

    /// <summary>How much is left to do, where a goal is met piece by piece: units, risings or provinces.</summary>
    public int? Remaining => missionType switch
    {
        MissionType.EnemyArmyDestroy => needEnemyArmyDestroyList.SelectMany(army => army.armyBaseUnits).Count(unit => unit.ArmyUnitType == goal.needEnemyArmyUnitTypeDestroy),
        MissionType.BeatRebel => _rebels.Count,
        MissionType.OccupationProvinces => Math.Max(0, goal.provincesNeedToOccupied.Count - CountHeld()),
        MissionType.ConquireCountries => OpenLand.Count(),
        _ => null,
    };

    /// <summary>Land that the goal is about and that others still hold.</summary>
    public IEnumerable<Province> OpenLand => Land.Where(place => !IsHeld(place));

    /// <summary>What the player must keep of a conquest to reach the goal. A peace without it would give it back.</summary>
    public IEnumerable<Province> FindNeeded(IReadOnlyList<Province> conquest) => missionType switch
    {
        _ when isDone => [],
        MissionType.Sovrath => conquest.Take(goal.needProvinceTotalCount - world.Player.provinces.Count),
        MissionType.ExpansionProvinces or MissionType.ConquireCountries or MissionType.OccupationProvinces => conquest.Intersect(Land),
        _ => [],
    };

    /// <summary>Countries that are still to be won as allies.</summary>
    public IEnumerable<int> OpenFriends => goal.allianceWithCountries.Where(country => !world.Player.diplomaticReletions.IsAllianceWith(country));

    private IEnumerable<Province> Land => missionType switch
    {
        MissionType.ConquireCountries => goal.conquireCountries.Select(world.Countries.GetCountryAI).OfType<CountryAI>().SelectMany(country => country.provinces),
        MissionType.OccupationProvinces when goal.randomProvinces => world.Map.GetCountry(goal.enemyCountryIndex)?.provinces ?? [],
        _ => goal.provincesNeedToOccupied.Concat(goal.provincesNeedToExpand).Select(world.Map.GetProvince).OfType<Province>(),
    };

    private int CountHeld() => Land.Count(IsHeld);

    /// <summary>A province that a peace has made the player's own is held as well as one that his armies occupy.</summary>
    private bool IsHeld(Province place) => place.HolderIndex == world.Player.CountryIndex;

    private int CountUnits(ArmyUnitType type)
    {
        var army = world.Player.army;
        IEnumerable<ArmyBase> armies = [.. army.LandArmy, .. army.Airplanes, .. army.Ships];
        return armies.SelectMany(group => group.armyBaseUnits).Count(unit => unit.ArmyUnitType == type);
    }

    private float GetAmount(ResourceType resource)
    {
        var player = world.Player;
        return resource switch
        {
            // As the player reads them: in billions and in thousands.
            ResourceType.GDP => world.ResourceCalculator.GetCountryGDP(player) / 1e9f,
            ResourceType.Population => world.ResourceCalculator.GetCountryPopulation(player.CountryIndex),
            _ => TaskRewarded.GetAmount(player.countryEconomy, resource),
        };
    }
}
