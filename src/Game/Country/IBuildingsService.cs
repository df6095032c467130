using Kestrava.Engine.Geography;
using Kestrava.Game.Ai;
using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Map.Provinces;

namespace Kestrava.Game.Country;

/// <summary>Orders buildings for the player and for computer countries, and counts what stands.</summary>
public interface IBuildingsService : IService
{
    /// <summary>Called by each game when it is set up.</summary>
    void Init(WorldMap map);

    void Clear();

    /// <summary>The first level of a building, or nothing.</summary>
    BuildingConfig? GetBuildingConfig(BuildingType buildingType);

    /// <summary>The finished buildings of a country. The same record as long as nothing changes; empty for an unknown country.</summary>
    BuildingsInCountry GetCountryBuildingsInfo(int countryIndex);

    /// <summary>Where buildings of the type stand around the centre of their province.</summary>
    MapPoint GetBuildingPositionCoef(BuildingType buildingType, MapPoint position);

    /// <summary>
    /// Carries out an order of the player for a price worked out before. A refusal costs nothing and tells the player
    /// why. An upgrade names its slot.
    /// </summary>
    bool BuildBuildingPlayer(
        int proviceIndex, BuildingType buildingType, int level, float buildingPrice, bool isMission, bool isUpgrade, ProvinceBuildingSlot? targetSlot);

    /// <summary>Lets a computer country build, or build the next level of what the province has. False if it cannot.</summary>
    bool BuildBuildingAI(CountryAI countryAI, int proviceIndex, BuildingType buildingType);

    /// <summary>Lets a computer country improve the first building of the province that earns money and that it can pay for.</summary>
    void TryUpgrateBuildingAI(CountryAI countryAI, Province province);

    /// <summary>Puts up the buildings with which each province begins a new game.</summary>
    void AddStartGameBuildingFromAttribute();
}
