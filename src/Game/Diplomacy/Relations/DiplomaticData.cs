using Kestrava.Engine;
using Kestrava.Game.Map;

namespace Kestrava.Game.Diplomacy;

/// <summary>The relations of one country as saves keep them.</summary>
public sealed class DiplomaticData
{
    public int diplomaticCoefPoints;
    public bool isSatelliteBehaviour;
    public List<CountryReletionData> countryReletionDatas = [];

    /// <summary>Always empty: a save keeps all occupied provinces in one place.</summary>
    public List<OccupationProvinceData> occupationProvinceData = [];
}

[Sparse]
public sealed class CountryReletionData
{
    public int countryConfigIndex;
    public int relationIndex = DiplomaticReletions.StartRelation;
    public bool isAlliance;
    public bool isPact;
    public bool isWar;
    public bool isSatellite;
    public bool isPatron;

    /// <summary>One of the two is only in the war to help an ally.</summary>
    public bool isWarOfAlly;
    public int finishWarWithUsInMonth;

    /// <summary>Empty when the two countries have nothing to remember.</summary>
    public MemoryLogData? m;
}
