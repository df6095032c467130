using System.Globalization;
using Kestrava.Game.Core;

namespace Kestrava.Game.Diplomacy;

/// <summary>What the country can afford to do to others. The difficulty sets the prices, most of them in power.</summary>
public sealed partial class DiplomaticReletions
{
    /// <summary>The money that a humanitarian action costs now.</summary>
    public int HumanitarianMoneyCost => (int)(Economy.Inflation.Value * _difficulty.humanitarinMoneyCost);

    /// <summary>The money that a spy's mission costs now at most.</summary>
    public int SpyMoneyCost => (int)(Economy.Inflation.Value * _difficulty.spyRebelMoneyCost);

    /// <summary>Whether the country has what an act takes. What else the act asks for is its own to test.</summary>
    public Permission MayAfford(DiplomaticAction action) => Economy.MayPay(GetPrice(action));

    public static DiplomacyActionType GetGesture(DiplomaticAction action) => action switch
    {
        DiplomaticAction.ShowRespect => DiplomacyActionType.Respect,
        DiplomaticAction.ShowDeference => DiplomacyActionType.Deference,
        DiplomaticAction.IssueProtest => DiplomacyActionType.IssueProtest,
        _ => DiplomacyActionType.DiplomaticInsult,
    };

    /// <param name="reason">For the log.</param>
    public bool TryGetDeclareWarAbilityReason(out string reason)
    {
        var isAble = MayAfford(DiplomaticAction.DeclareWar).IsGiven;
        reason = isAble
            ? "ok"
            : string.Create(CultureInfo.InvariantCulture, $"not_enough_dip_power({Economy.Power.Value:0.##}<{_difficulty.warDeclareDipPointCost:0.##})");
        return isAble;
    }

    public bool IsAbleToOfferPeace() => MayAfford(DiplomaticAction.OfferPeace).IsGiven;

    public bool IsAbleToOfferAlliance() => MayAfford(DiplomaticAction.OfferAlliance).IsGiven;

    public bool IsAbleToCencelAlliance() => MayAfford(DiplomaticAction.CancelAlliance).IsGiven && IsAnyAllianceWith();

    public bool IsAbleToOfferSatelization() => MayAfford(DiplomaticAction.OfferSatelization).IsGiven;

    public bool IsAbleToHumatinarianAction() => MayAfford(DiplomaticAction.HumanitarianAction).IsGiven;

    public bool IsAbleToSpyAction() => MayAfford(DiplomaticAction.SpyAction).IsGiven;

    private IReadOnlyList<ResourceValueSimple> GetPrice(DiplomaticAction action) => action switch
    {
        DiplomaticAction.DeclareWar => [Power(_difficulty.warDeclareDipPointCost)],
        DiplomaticAction.OfferPeace => [Power(_difficulty.peaceProposeDipPointCost)],
        DiplomaticAction.OfferAlliance => [Power(_difficulty.offerAllianceDipPointCost)],
        DiplomaticAction.CancelAlliance => [Power(_difficulty.cencelAllianceDipPointCost)],
        DiplomaticAction.OfferPact => [Power(_difficulty.pactOfferDipPointCost)],
        DiplomaticAction.CancelPact => [Power(_difficulty.pactCencelDipPointCost)],
        DiplomaticAction.OfferSatelization => [Power(_difficulty.offerSatteliteDipPointCost)],
        DiplomaticAction.CencelSatelizationFromUs => [Power(_difficulty.cencelSatteliteDipPointCost)],

        // The patron does not let go without a war.
        DiplomaticAction.CencelSatelizationFromThem => [Power(_difficulty.cencelSatteliteDipPointCost + _difficulty.warDeclareDipPointCost)],
        DiplomaticAction.SendMoney => [Power(_difficulty.offerMoneyDipPointCost)],
        DiplomaticAction.AskMoney => [Power(_difficulty.askMoneyDipPointCost)],
        DiplomaticAction.SellProvince => [Power(_difficulty.sellProvinceDipPointCost)],
        DiplomaticAction.HumanitarianAction => [Power(_difficulty.humanitarianDipPointCost), ResourceValueSimple.Of(ResourceType.Money, HumanitarianMoneyCost)],

        // Chance may choose the dearest mission: a revolt.
        DiplomaticAction.SpyAction => [Power(_difficulty.spyRebelDipPointCost), ResourceValueSimple.Of(ResourceType.Money, SpyMoneyCost)],

        DiplomaticAction.ShowRespect or DiplomaticAction.ShowDeference or DiplomaticAction.IssueProtest or DiplomaticAction.DiplomaticInsult =>
            _world.StaticData.GetDiplomacyActionConfig(GetGesture(action))?.actionCostResourceListNormal ?? [],

        // Ultimatums test for themselves.
        _ => [],
    };

    private static ResourceValueSimple Power(float amount) => ResourceValueSimple.Of(ResourceType.Power, amount);
}
