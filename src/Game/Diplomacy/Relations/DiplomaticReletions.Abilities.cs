using System.Globalization;

namespace Kestrava.Game.Diplomacy;

/// <summary>What the country can afford to do to others. The difficulty sets the prices, most of them in power.</summary>
public sealed partial class DiplomaticReletions
{
    /// <summary>The money that a humanitarian action costs now.</summary>
    public int HumanitarianMoneyCost => (int)(Economy.Inflation.Value * _difficulty.humanitarinMoneyCost);

    /// <summary>The money that a spy's mission costs now.</summary>
    public int SpyMoneyCost => (int)(Economy.Inflation.Value * _difficulty.spyDestroyBuldingMoneyCost);

    private float Power => Economy.Power.Value;

    /// <param name="reason">For the log.</param>
    public bool TryGetDeclareWarAbilityReason(out string reason)
    {
        var isAble = Power >= _difficulty.warDeclareDipPointCost;
        reason = isAble
            ? "ok"
            : string.Create(CultureInfo.InvariantCulture, $"not_enough_dip_power({Power:0.##}<{_difficulty.warDeclareDipPointCost:0.##})");
        return isAble;
    }

    public bool IsAbleToOfferPeace() => Power >= _difficulty.peaceProposeDipPointCost;

    public bool IsAbleToOfferAlliance() => Power >= _difficulty.offerAllianceDipPointCost;

    public bool IsAbleToCencelAlliance() => Power >= _difficulty.cencelAllianceDipPointCost && IsAnyAllianceWith();

    public bool IsAbleToOfferSatelization() => Power >= _difficulty.offerSatteliteDipPointCost;

    public bool IsAbleToHumatinarianAction() =>
        Power >= _difficulty.humanitarianDipPointCost && Economy.Money.Value >= HumanitarianMoneyCost;

    public bool IsAbleToSpyAction() => Power >= _difficulty.spyDestroyBuildingDipPointCost && Economy.Money.Value >= SpyMoneyCost;
}
