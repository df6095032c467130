using Kestrava.Game.Country;
using static Kestrava.Game.Country.Share;

namespace Kestrava.Game.Diplomacy;

/// <summary>How likely a country is to bow to an ultimatum.</summary>
internal sealed class UltimatumOdds(UltimatumMemory memory)
{
    private const float WeightOfAllies = 0.45f;
    private const float LossOfAnotherProvince = 0.1f;
    private const float LossOfTreasury = 0.5f;

    /// <summary>What the player may expect before he knows how the target sees itself. For much land or money it falls below 0, so that weakness does not make up for it.</summary>
    public float Estimate01(ICountry issuer, ICountry target, UltimatumData ultimatum, int month)
    {
        var (own, other) = (GetWarPower(issuer), GetWarPower(target));
        return Clamp01(0.35f + 0.35f * Clamp01(own / MathF.Max(1, own + other))
            + 0.1f * (1 - target.countryEconomy.Stability01)
            - 0.25f * UltimatumTerms.Of(ultimatum.demandType).Humiliation01
            - 0.35f * memory.GetPenalty01(issuer.CountryIndex, target.CountryIndex, month))
            - GetLoss01(ultimatum, target);
    }

    /// <summary>What the size of the demand takes from the chance.</summary>
    private static float GetLoss01(UltimatumData ultimatum, ICountry target) => ultimatum.demandType switch
    {
        UltimatumDemandType.CedeProvince => LossOfAnotherProvince * Math.Max(ultimatum.demandedProvinceIndexes.Count - 1, 0),
        UltimatumDemandType.PayMoney => LossOfTreasury * Clamp01(ultimatum.demandedMoney / MathF.Max(target.countryEconomy.Money.Value, 1)),
        _ => 0,
    };

    /// <summary>The chance when a computer country answers: what the issuer expected, corrected by how the target sees itself.</summary>
    /// <param name="isSending">The demand is not sent yet.</param>
    public float GetChance01(ICountry issuer, ICountry target, UltimatumData ultimatum, int month, bool isSending = false)
    {
        if (WouldTakeAllLand(ultimatum, target))
            return 0;
        var confidence = GetWarConfidence01(target, issuer);
        return Clamp01(MathF.Min(ultimatum.acceptanceChance01, 1)
            - 0.75f * memory.GetPenalty01(issuer.CountryIndex, target.CountryIndex, month, isSending)
            - Clamp01((confidence - 0.45f) * 0.7f)
            - 0.12f * UltimatumTerms.Of(ultimatum.demandType).Humiliation01
            + (confidence < 0.3f ? 0.18f : 0)
            + (target.countryEconomy.Stability01 < 0.35f ? 0.12f : 0));
    }

    /// <summary>No computer country gives up its last province.</summary>
    private static bool WouldTakeAllLand(UltimatumData ultimatum, ICountry target) =>
        ultimatum.demandType == UltimatumDemandType.CedeProvince
        && (target.provinces.Count <= 1 || target.provinces.All(province => ultimatum.demandedProvinceIndexes.Contains(province.Index)));

    private float GetWarConfidence01(ICountry target, ICountry issuer)
    {
        var own = GetWarPower(target) + WeightOfAllies * target.diplomaticReletions.Allies.Where(ally => !ally.isDie).Sum(GetWarPower);
        return Clamp01(own / MathF.Max(1, own + GetWarPower(issuer)));
    }

    private static float GetWarPower(ICountry country) =>
        10 * country.army.GetAllArmyUnitsCount() + 2 * country.provinces.Count
        + 20 * Clamp01(country.countryEconomy.Money.Value / 1000) + 15 * country.countryEconomy.Stability01;
}
