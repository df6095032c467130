using Kestrava.Engine.Geography;
using Kestrava.Game.Ai;
using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Map.Provinces;

namespace Kestrava.Game.Country;

public sealed class BuildingsService(IStaticDataService staticData) : IBuildingsService
{
    private WorldMap? _map;

    public void Init(WorldMap map) => _map = map;

    public void Clear() => _map = null;

    public BuildingConfig? GetBuildingConfig(BuildingType buildingType) =>
        staticData.BuildinConfigs.FirstOrDefault(config => config.buildingType == buildingType);

    public BuildingsInCountry GetCountryBuildingsInfo(int countryIndex)
    {
        var info = new BuildingsInCountry();
        foreach (var province in _map?.GetCountry(countryIndex)?.provinces ?? [])
        {
            foreach (var slot in province.provinceBuildingSlots)
            {
                if (slot is { BuildingSlotState: BuildingSlotState.Builded, CurrentBuiltConfig: { } config })
                    info.Add(config.buildingType, province.Index);
            }
        }
        return info;
    }

    public MapPoint GetBuildingPositionCoef(BuildingType buildingType, MapPoint position) => position;

    public bool BuildBuildingPlayer(
        int proviceIndex, BuildingType buildingType, int level, float buildingPrice, bool isMission, bool isUpgrade, ProvinceBuildingSlot? targetSlot) => false;

    public bool BuildBuildingAI(CountryAI countryAI, int proviceIndex, BuildingType buildingType) => false;

    public void TryUpgrateBuildingAI(CountryAI countryAI, Province province)
    {
    }

    public void AddStartGameBuildingFromAttribute()
    {
    }
}
