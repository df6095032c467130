using System.Globalization;
using Kestrava.Game.Core;

namespace Kestrava.Game.Diplomacy;

/// <summary>What the country can afford to do to others.</summary>
public sealed partial class DiplomaticReletions
{
    /// <summary>Whether the country has what an act takes. What else the act asks for is its own to test.</summary>
    public Permission MayAfford(DiplomaticAction action) => Economy.MayPay(action switch
    {
        DiplomaticAction.OfferPeace => [Power(_difficulty.peaceProposeDipPointCost)],
        DiplomaticAction.AskMoney => [Power(_difficulty.askMoneyDipPointCost)],

        // Ultimatums test for themselves.
        DiplomaticAction.SendUltimatum => [],
        _ => _world.Diplomacy.GetPrice(GetAct(action), _owner),
    });

    /// <summary>The act by which a country does it.</summary>
    public static DiplomacyActionType GetAct(DiplomaticAction action) => action switch
    {
        DiplomaticAction.DeclareWar => DiplomacyActionType.War,
        DiplomaticAction.OfferAlliance => DiplomacyActionType.Allay,
        DiplomaticAction.CancelAlliance => DiplomacyActionType.NoAllay,
        DiplomaticAction.OfferPact => DiplomacyActionType.Pact,
        DiplomaticAction.CancelPact => DiplomacyActionType.NoPact,
        DiplomaticAction.OfferSatelization => DiplomacyActionType.Satelitisation,
        DiplomaticAction.CencelSatelizationFromUs or DiplomaticAction.CencelSatelizationFromThem => DiplomacyActionType.NoSatelitisationByForce,
        DiplomaticAction.SendMoney => DiplomacyActionType.SendMoney,
        DiplomaticAction.SellProvince => DiplomacyActionType.SellProvince,
        DiplomaticAction.HumanitarianAction => DiplomacyActionType.SendHumanitarian,

        // Chance may choose the dearest mission.
        DiplomaticAction.SpyAction => DiplomacyActionType.SpyRevolt,
        DiplomaticAction.ShowRespect => DiplomacyActionType.Respect,
        DiplomaticAction.ShowDeference => DiplomacyActionType.Deference,
        DiplomaticAction.IssueProtest => DiplomacyActionType.IssueProtest,
        DiplomaticAction.DiplomaticInsult => DiplomacyActionType.DiplomaticInsult,
        _ => throw new ArgumentOutOfRangeException(nameof(action), action, "No act of its own."),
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

    private static ResourceValueSimple Power(float amount) => ResourceValueSimple.Of(ResourceType.Power, amount);
}
