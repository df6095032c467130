using Kestrava.Game.Diplomacy;

namespace Kestrava.Game.Ai;

/// <summary>Which diplomatic act a country chooses, and how it carries it out.</summary>
public static partial class AIDiplomacy
{
    private const float LeastActionScore = 0.15f;

    private static readonly DiplomaticAction[] _actions =
    [
        DiplomaticAction.OfferAlliance,
        DiplomaticAction.OfferPact,
        DiplomaticAction.ShowRespect,
        DiplomaticAction.ShowDeference,
        DiplomaticAction.IssueProtest,
        DiplomaticAction.DiplomaticInsult,
        DiplomaticAction.OfferSatelization,
        DiplomaticAction.CencelSatelizationFromUs,
        DiplomaticAction.CencelSatelizationFromThem,
        DiplomaticAction.CancelAlliance,
        DiplomaticAction.CancelPact,
        DiplomaticAction.SpyAction,
        DiplomaticAction.AskMoney,
        DiplomaticAction.SendMoney,
        DiplomaticAction.HumanitarianAction,
        DiplomaticAction.SellProvince,
    ];

    /// <summary>False if the country has no mind to do anything.</summary>
    public static bool TryChooseAction(CountryAI country, CountryDecisionContext context, out DiplomaticAction action)
    {
        var appeal = new ActionAppeal(country, context);
        return WeightedChoice.TryPickAmongBest(
            [.. _actions.Select(each => (each, appeal.Get(each) * country.Memory.GetActionPenalty(each, context.month)))],
            LeastActionScore,
            out action);
    }

    /// <summary>Whatever comes of it, the country remembers that it has tried.</summary>
    public static void ExecuteAction(CountryAI country, DiplomaticAction action, int target, int month)
    {
        switch (action)
        {
            case DiplomaticAction.OfferAlliance:
                country.OfferAlliance(target);
                break;
            case DiplomaticAction.OfferPact:
                country.OfferPact(target);
                break;
            case DiplomaticAction.CancelAlliance:
                country.CancelAlliance(target);
                break;
            case DiplomaticAction.CancelPact:
                country.CancelPact(target);
                break;
            case DiplomaticAction.OfferSatelization:
                country.OfferSatellization(target);
                break;
            case DiplomaticAction.CencelSatelizationFromUs or DiplomaticAction.CencelSatelizationFromThem:
                country.CencelSatelization(target);
                break;
            case DiplomaticAction.HumanitarianAction:
                country.HumanitarianAction(target);
                break;
            case DiplomaticAction.SpyAction:
                country.SpyActionDo(target);
                break;
            case DiplomaticAction.SendMoney:
                country.SendMoney(target);
                break;
            case DiplomaticAction.AskMoney:
                country.AskMoney(target);
                break;
            case DiplomaticAction.SellProvince:
                country.SellProvince(target);
                break;
            case DiplomaticAction.ShowRespect or DiplomaticAction.ShowDeference or DiplomaticAction.IssueProtest or DiplomaticAction.DiplomaticInsult:
                country.MakeGesture(action, target);
                break;
        }
        country.Memory.Add(action, target, month);
    }
}
