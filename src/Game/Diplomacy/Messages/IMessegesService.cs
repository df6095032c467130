using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Diplomacy;

/// <summary>The log of what happened in the running game.</summary>
public interface IMessegesService : IPlayedService
{
    /// <summary>The entries, the oldest first.</summary>
    IReadOnlyList<MessegeData> MessegeDataList { get; }

    /// <summary>Told how many entries the player has not read yet.</summary>
    Action<int>? OnUpdateUnReadMessegesCount { get; set; }

    /// <summary>Raised with each new entry but those of the tutorial, for the news on the screen.</summary>
    EventList<MessegeData> NewMessegeEvent { get; }

    void Init(GameWorld world);

    /// <summary>The log as saved games keep it.</summary>
    List<MessegeSaveData> GetSaveData();

    /// <summary>Puts back what had happened before the game was saved.</summary>
    void InitFromSave(IEnumerable<MessegeSaveData> saved);

    /// <param name="provinceIndex">Where it happens, for whoever wants to look there.</param>
    void CreateMassege(
        MessegeType messegeType,
        int countryFromIndex,
        int countryToIndex,
        string messegeText,
        bool noFromCountryName = false,
        bool noToCountryName = false,
        int ultimatumId = 0,
        int provinceIndex = 0);

    void UpdateUnReadMessegesCount();
}
