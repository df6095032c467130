using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Menu;
using Kestrava.Game.Ui.Framework;

namespace Kestrava.Game.Country;

/// <summary>Keeps nothing about buildings itself: they live in the slots of their provinces.</summary>
public sealed partial class BuildingsService(IStaticDataService staticDataService) : IBuildingsService
{
    private WorldMap? _map;
    private MapGameController _playerCountry = null!;
    private IGameData _gameData = null!;
    private IResourceCalculator _resourceCalculator = null!;
    private IGameFactory _gameFactory = null!;
    private IUIFactory _uIFactory = null!;

    public void Init(
        WorldMap map,
        MapGameController playerCountry,
        IGameData gameData,
        IResourceCalculator resourceCalculator,
        IGameFactory gameFactory,
        IUIFactory uIFactory)
    {
        _map = map;
        _playerCountry = playerCountry;
        _gameData = gameData;
        _resourceCalculator = resourceCalculator;
        _gameFactory = gameFactory;
        _uIFactory = uIFactory;
    }

    public void Clear()
    {
        foreach (var province in _map?.Provinces ?? [])
            province.Clear();
        _map = null;
        _playerCountry = null!;
    }

    public BuildingConfig? GetBuildingConfig(BuildingType buildingType) => staticDataService.GetBuildingConfig(buildingType);

    public BuildingsInCountry GetCountryBuildingsInfo(int countryIndex) =>
        _map?.GetCountry(countryIndex)?.Buildings ?? BuildingsInCountry.None;
}
