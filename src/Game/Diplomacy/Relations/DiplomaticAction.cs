namespace Kestrava.Game.Diplomacy;

/// <summary>What a country can do to another.</summary>
public enum DiplomaticAction
{
    DeclareWar,
    OfferPeace,
    OfferAlliance,
    CancelAlliance,
    HumanitarianAction,
    SpyAction,
    SendMoney,
    AskMoney,
    OfferPact,
    CancelPact,
    SellProvince,
    OfferSatelization,
    CencelSatelizationFromUs,
    CencelSatelizationFromThem,
    ShowRespect,
    ShowDeference,
    IssueProtest,
    DiplomaticInsult,
    SendUltimatum,
}
