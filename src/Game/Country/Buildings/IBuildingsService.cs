using Kestrava.Engine.Geography;
using Kestrava.Game.Ai;
using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Country;

/// <summary>Orders buildings for the player and for computer countries, and counts what stands.</summary>
public interface IBuildingsService : IPlayedService
{
    /// <summary>Binds the game that begins.</summary>
    void Init(GameWorld world);

    /// <summary>The first level of a building, or nothing.</summary>
    BuildingConfig? GetBuildingConfig(BuildingType buildingType);

    /// <summary>The finished buildings of a country: the same record as long as nothing changes, an empty one for an unknown country.</summary>
    BuildingsInCountry GetCountryBuildingsInfo(int countryIndex);

    /// <summary>Where buildings of the type stand around the centre of their province.</summary>
    MapPoint GetBuildingPositionCoef(BuildingType buildingType, MapPoint position);

    /// <summary>Neither the land nor the player's research rules the building out. What they do is not even named.</summary>
    bool IsOpen(Province province, BuildingType buildingType);

    /// <summary>Whether the player may order a building, and what it costs, with the site if one has to be bought for it. An upgrade names its slot.</summary>
    Permission CanBuildPlayer(Province province, BuildingConfig buildingConfig, ProvinceBuildingSlot? slotToUpgrade);

    /// <summary>Carries out an order of the player. A refusal costs nothing and tells the player why.</summary>
    Permission TryBuildPlayer(Province province, BuildingConfig buildingConfig, ProvinceBuildingSlot? slotToUpgrade);

    /// <summary>
    /// Gives the player a building at a price of its own, researched or not: missions, lessons and army packs bring theirs
    /// for nothing. A refusal costs nothing and tells the player why. A mission makes room for its building.
    /// </summary>
    bool BuildBuildingPlayer(
        int proviceIndex,
        BuildingType buildingType,
        int level,
        float buildingPrice,
        bool isMission,
        bool isUpgrade,
        ProvinceBuildingSlot? targetSlot);

    /// <summary>
    /// Lets a computer country build, or, where the province has the building already, build its next level beside it.
    /// False if it cannot.
    /// </summary>
    bool BuildBuildingAI(CountryAI countryAI, int proviceIndex, BuildingType buildingType);

    /// <summary>Lets a computer country improve the first building of the province that earns money and that it can pay for.</summary>
    void TryUpgrateBuildingAI(CountryAI countryAI, Province province);

    /// <summary>Gives provinces their slots and the buildings that the map tells.</summary>
    void AddStartGameBuildingFromAttribute(IEnumerable<Province> provinces);

    /// <summary>Makes a finished building stand in a slot at once.</summary>
    void BuildBuildingInSlot(Province province, ProvinceBuildingSlot provinceBuildingSlot, BuildingConfig buildingConfig);
}
