using Kestrava.Game.Map;

namespace Kestrava.Game.Saving;

// The saved games.
public sealed partial class SaveLoadService
{
    public bool IsSaving => throw new NotImplementedException();

    public Task<SaveResult> SaveAllData(MapGameController playerCountry, bool autoSave, int playerSaveSlot) => throw new NotImplementedException();

    public Task<SaveResult> AutoSaveAllData(MapGameController playerCountry) => throw new NotImplementedException();

    public List<MapData> LoadGame() => throw new NotImplementedException();

    public void ReadAndLoadDataFromSave(MapData mapData)
    {
        var map = WorldMap.Current!;
        map.ImportCountries(mapData.CountryData);
        map.ImportProvinces(mapData.ProvinceData);
        map.ImportCountryAttributes(mapData.CountryAttributeData);
        map.ImportProvinceAttributes(mapData.ProvinceAttributeData);
    }

    public bool IsAnySaveFolder() => throw new NotImplementedException();

    public void DeleteSave(string path) => throw new NotImplementedException();
}
