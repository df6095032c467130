namespace Kestrava.Game.Diplomacy;

/// <summary>The way into a saved game and back. When offers were made is not stored.</summary>
public sealed partial class DiplomaticReletions
{
    public DiplomaticData ToSaveData() => new()
    {
        diplomaticCoefPoints = diplomaticCoefPoints,
        isSatelliteBehaviour = isSatelliteBehaviour,
        countryReletionDatas = _countryReletions.ConvertAll(record => new CountryReletionData
        {
            countryConfigIndex = record.countryConfig.CountryIndex,
            relationIndex = record.relationIndex,
            isAlliance = record.isAlliance,
            isPact = record.isPact,
            isWar = record.isWar,
            isSatellite = record.isSatellite,
            isPatron = record.isPatron,
            isWarOfAlly = record is { isWar: true, IsOwnWar: false },
            finishWarWithUsInMonth = record.finishWarWithUsInMonth,
            m = record.memoryLog is { Count: > 0 } log ? log.ToData() : null,
        }),
    };

    public void InitFromSaveDiplomaticRelation(DiplomaticData diplomaticData)
    {
        _countryReletions.Clear();
        _countryReletionsByIndex.Clear();
        ForgetBonds();
        diplomaticCoefPoints = diplomaticData.diplomaticCoefPoints;
        foreach (var stored in diplomaticData.countryReletionDatas)
        {
            if (_world.Countries.GetCountry(stored.countryConfigIndex) is not { } country)
                continue;
            AddCountry(country.countryConfig, stored.relationIndex);
            var record = GetCountryRelation(stored.countryConfigIndex)!;
            record.isAlliance = stored.isAlliance;
            record.isPact = stored.isPact;
            record.isWar = stored.isWar;
            record.isSatellite = stored.isSatellite;
            record.isPatron = stored.isPatron;
            record.IsOwnWar = stored is { isWar: true, isWarOfAlly: false };
            record.finishWarWithUsInMonth = stored.finishWarWithUsInMonth;
            record.memoryLog = stored.m is { e.Count: > 0 } memory ? MemoryLog.FromData(memory) : null;
        }
    }
}
