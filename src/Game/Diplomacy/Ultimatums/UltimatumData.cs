using Kestrava.Game.Core;
using Kestrava.Game.Country;

namespace Kestrava.Game.Diplomacy;

public enum UltimatumDemandType
{
    None,
    CedeProvince,
    PayMoney,
    BecomeSatellite,
    BreakAllianceWith,
    BreakPactWith,
    ChangeLeader,
    DemobilizeHalfOfArmy,
    ChangeGovType,
}

public enum UltimatumStatus
{
    Active,
    Accepted,
    Rejected,
    Expired,
    Cancelled,
}

/// <summary>A demand of one country on another, as saves keep it. Its months count like those of the calendar since the start of the game.</summary>
public sealed class UltimatumData
{
    public const int LeastMonths = 2;

    public int id;
    public int issuerCountryIndex;
    public int targetCountryIndex;
    public UltimatumDemandType demandType;
    public UltimatumStatus status;

    /// <summary>The month from which on a computer country answers.</summary>
    public int aiResponseMonth = -1;
    public bool aiResponseProcessed;
    public int createdMonth;
    public int deadlineMonth;
    public bool declareWarOnReject = true;
    public bool declareWarOnExpire = true;
    public List<int> demandedProvinceIndexes = [];
    public float demandedMoney;

    /// <summary>With whom the target is to break.</summary>
    public int thirdCountryIndex = -1;
    public int demandedGovernmentType = -1;
    public int demandedLeaderMinistryType;
    public float demandedDemobilizationPercent = 0.5f;
    public float pressure01;
    public float demandCost01;

    /// <summary>What the issuer expects.</summary>
    public float acceptanceChance01;
    public string? customDemandKey;
    public bool isPlayerNotified;
    public int lastPlayerNotifyMonth = Months.Never;
    public float warChanceOnReject01 = 1;
    public float warChanceOnExpire01 = 1;

    public bool IsActive => status == UltimatumStatus.Active;

    /// <summary>Nothing that the demand needs is left open.</summary>
    public bool IsComplete => demandType switch
    {
        UltimatumDemandType.CedeProvince => demandedProvinceIndexes.Count > 0,
        UltimatumDemandType.PayMoney => demandedMoney > 0,
        UltimatumDemandType.BreakAllianceWith or UltimatumDemandType.BreakPactWith =>
            thirdCountryIndex >= 1 && thirdCountryIndex != issuerCountryIndex && thirdCountryIndex != targetCountryIndex,
        UltimatumDemandType.DemobilizeHalfOfArmy => demandedDemobilizationPercent is > 0 and <= 1,
        UltimatumDemandType.ChangeGovType => demandedGovernmentType >= 0,
        UltimatumDemandType.BecomeSatellite or UltimatumDemandType.ChangeLeader => true,
        _ => false,
    };

    public bool IsBetween(int issuer, int target) => issuerCountryIndex == issuer && targetCountryIndex == target;

    /// <summary>A threat by the player, who makes all of them in earnest. What he demands exactly is still to be filled in.</summary>
    public static UltimatumData OfPlayer(ICountry player, ICountry target, UltimatumDemandType demand, int month) => new()
    {
        issuerCountryIndex = player.CountryIndex,
        targetCountryIndex = target.CountryIndex,
        demandType = demand,
        createdMonth = month,
        deadlineMonth = month + LeastMonths,
        pressure01 = 0.75f,
        demandCost01 = UltimatumTerms.Of(demand).CostByPlayer01,
        warChanceOnReject01 = 0.7f,
        warChanceOnExpire01 = 0.55f,
    };

    public UltimatumData Clone()
    {
        var clone = (UltimatumData)MemberwiseClone();
        clone.demandedProvinceIndexes = [.. demandedProvinceIndexes];
        return clone;
    }
}

/// <summary>All about ultimatums that a save keeps.</summary>
public sealed class DiplomacyUltimatumSaveData
{
    public int nextUltimatumId = 1;
    public List<UltimatumData> activeUltimatums = [];
    public List<UltimatumMemoryData> ultimatumMemory = [];
}
