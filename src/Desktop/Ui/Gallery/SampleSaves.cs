using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Saving;
using static Kestrava.Desktop.Ui.Gallery.SampleGame;

namespace Kestrava.Desktop.Ui.Gallery;

/// <summary>Saved games of which only the cards can be looked at.</summary>
internal static class SampleSaves
{
    /// <summary>Fills three slots and the autosave, which is the newest and of a mission.</summary>
    public static void Write()
    {
        Write(1, "Norway", PeriodType.Period2025, new TimeData(2031, 3, 14));
        Write(2, "Bosnia and Herzegovina", PeriodType.Period1990, new TimeData(2004, 11, 2));
        Write(4, "Brazil", PeriodType.Period1960, new TimeData(1968, 6, 30));
        Write(0, "Italy", PeriodType.Period2025, new TimeData(2026, 2, 1), "0.172.3");
    }

    private static void Write(int slot, string country, PeriodType period, TimeData date, string mission = "")
    {
        var config = Services.StaticData.CountriesConfigs.First(config => config.CountryName == country);
        var save = new MapData { autoSave = slot == 0, saveSlot = slot };
        save.playerProgress.period = period;
        save.playerProgress.playerCountry = new CountryData { countryIndex = config.CountryIndex, countryConfig = config };
        save.playerProgress.timeData = new TimeConfig { startYear = date.year, startMonth = date.month, startDay = date.day };
        save.playerProgress.taskMissionSaveData = new TaskMissionSaveData { isScenario = mission.Length > 0, missionInProggressId = mission };
        var name = slot == 0 ? Path.Combine("AutoSave", "AutoSaveCountryData.json") : Path.Combine("Save", $"SaveCountryData{slot}.json");
        SafeFile.Write(Path.Combine(Folders.Persistent, name), PlainJson.Write(save));
    }
}
