using Kestrava.Game.Core;
using Kestrava.Game.Country;

namespace Kestrava.Game.Diplomacy;

/// <summary>The player is asked for one treaty at a time. Otherwise a young game would be a queue of neighbours with papers to sign.</summary>
public sealed partial class DiplomacyService
{
    private const int MonthsBetweenAskers = 3;
    private const int MonthsAfterRefusal = 12;

    /// <summary>Saves do not keep it: after loading somebody may ask early.</summary>
    private int _lastAskedMonth = Months.Never;

    /// <summary>Whether an offer of a pact or an alliance reaches the other side. Only the player can have too many of them.</summary>
    private bool GetsHearing(ICountry from, ICountry to)
    {
        if (!to.IsPlayer)
            return true;
        if (Month - _lastAskedMonth < MonthsBetweenAskers || IsOffended(from.diplomaticReletions.GetCountryRelation(to.CountryIndex)))
            return false;
        _lastAskedMonth = Month;
        return true;
    }

    /// <summary>Whoever has been refused one treaty does not come with the other at once.</summary>
    private bool IsOffended(CountryReletion? record) =>
        record is not null && Month - Math.Max(record.lastAllianceRejectedMonth, record.lastPactRejectedMonth) < MonthsAfterRefusal;
}
