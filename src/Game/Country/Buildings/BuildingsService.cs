/*
 * Holds the world between Init and Clear and answers lookups of configs and of a country's
 * buildings.
 */
using Kestrava.Game.Core;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Country;

/// <summary>Keeps nothing about buildings itself: they live in the slots of their provinces.</summary>
public sealed partial class BuildingsService(IStaticDataService staticDataService) : IBuildingsService
{
    private GameWorld? _world;

    public void Init(GameWorld world) => _world = world;

    public void Clear()
    {
        // Provinces are cleared while the world is still held; without a world there is nothing to
        // do.
        foreach (var province in _world?.Map.Provinces ?? [])
            province.Clear();
        _world = null;
    }

    public BuildingConfig? GetBuildingConfig(BuildingType buildingType) => staticDataService.GetBuildingConfig(buildingType);

    /// <summary>
    /// An unknown country or a missing world gives the empty None, so callers can count without a
    /// check for null.
    /// </summary>
    public BuildingsInCountry GetCountryBuildingsInfo(int countryIndex) =>
        _world?.Map.GetCountry(countryIndex)?.Buildings ?? BuildingsInCountry.None;
}
