using Kestrava.Game.Core;

namespace Kestrava.Game.Diplomacy;

/// <summary>The log of what happened in the running game.</summary>
public interface IMessegesService : IService
{
    /// <summary>The oldest first.</summary>
    IReadOnlyList<MessegeData> MessegeDataList { get; }

    void CreateMassege(
        MessegeType messegeType,
        int countryFromIndex,
        int countryToIndex,
        string messegeText,
        int moneyPropose = 0,
        bool noFromCountryName = false,
        bool noToCountryName = false,
        int ultimatumId = 0);
}
