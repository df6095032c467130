namespace Kestrava.Game.Diplomacy;

/// <summary>The way into a saved game and back. When offers were made is not stored.</summary>
public sealed partial class DiplomaticReletions
{
    // Nearly all countries are indifferent to each other, and nobody changes what is about to be written. So there is one
    // record of indifference for each country, and an autosave holds the game for a third less.
    private static readonly Dictionary<int, CountryReletionData> _indifference = [];

    public DiplomaticData ToSaveData() => new()
    {
        diplomaticCoefPoints = diplomaticCoefPoints,
        isSatelliteBehaviour = isSatelliteBehaviour,
        countryReletionDatas = _countryReletions.ConvertAll(ToSaveData),
    };

    private static CountryReletionData ToSaveData(CountryReletion record)
    {
        var country = record.countryConfig.CountryIndex;
        if (record is not { relationIndex: StartRelation, isAlliance: false, isPact: false, isWar: false, isSatellite: false, isPatron: false, finishWarWithUsInMonth: 0 }
            || record.memoryLog is { Count: > 0 })
        {
            return new CountryReletionData
            {
                countryConfigIndex = country,
                relationIndex = record.relationIndex,
                isAlliance = record.isAlliance,
                isPact = record.isPact,
                isWar = record.isWar,
                isSatellite = record.isSatellite,
                isPatron = record.isPatron,
                isWarOfAlly = record is { isWar: true, IsOwnWar: false },
                finishWarWithUsInMonth = record.finishWarWithUsInMonth,
                m = record.memoryLog is { Count: > 0 } log ? log.ToData() : null,
            };
        }
        if (!_indifference.TryGetValue(country, out var indifferent))
            _indifference[country] = indifferent = new CountryReletionData { countryConfigIndex = country };
        return indifferent;
    }

    public void InitFromSaveDiplomaticRelation(DiplomaticData diplomaticData)
    {
        _countryReletions.Clear();
        _countryReletionsByIndex.Clear();
        ForgetBonds();
        diplomaticCoefPoints = diplomaticData.diplomaticCoefPoints;
        foreach (var stored in diplomaticData.countryReletionDatas)
        {
            if (_world.Countries.GetCountry(stored.countryConfigIndex) is not { } country || country == _owner)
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

    /// <summary>It takes two to make war or a treaty: what a saved game tells of one side only has never been.</summary>
    public void ForgetOneSidedBonds()
    {
        foreach (var ours in _countryReletions)
        {
            var theirs = _world.Countries.GetCountry(ours.countryConfig.CountryIndex)?.diplomaticReletions.GetCountryRelation(_owner.CountryIndex);
            ours.isWar &= theirs is { isWar: true };
            ours.isAlliance &= theirs is { isAlliance: true };
            ours.isPact &= theirs is { isPact: true };
            ours.isSatellite &= theirs is { isPatron: true };
            ours.isPatron &= theirs is { isSatellite: true };
        }
    }
}
