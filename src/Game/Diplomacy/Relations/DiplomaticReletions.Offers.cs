namespace Kestrava.Game.Diplomacy;

/// <summary>Keeps a country from asking the same thing over and over.</summary>
public sealed partial class DiplomaticReletions
{
    private const int MonthsBetweenOffers = 12;
    private const int MonthsAfterRejectedAlliance = 60;
    private const int MonthsAfterRejectedPact = 36;

    public void RegisterOfferSent(DiplomaticAction action, int targetCountryIndex, int currentMonth)
    {
        if (GetCountryRelation(targetCountryIndex) is not { } record)
            return;
        if (action == DiplomaticAction.OfferAlliance)
            record.lastAllianceOfferedMonth = currentMonth;
        else if (action == DiplomaticAction.OfferPact)
            record.lastPactOfferedMonth = currentMonth;
    }

    public bool IsOfferCooldown(DiplomaticAction action, int targetCountryIndex, int currentMonth, out int monthsLeft)
    {
        var free = GetCountryRelation(targetCountryIndex) is not { } record ? currentMonth : action switch
        {
            DiplomaticAction.OfferAlliance => Math.Max(
                record.lastAllianceOfferedMonth + MonthsBetweenOffers,
                record.lastAllianceRejectedMonth + MonthsAfterRejectedAlliance),
            DiplomaticAction.OfferPact => Math.Max(
                record.lastPactOfferedMonth + MonthsBetweenOffers,
                record.lastPactRejectedMonth + MonthsAfterRejectedPact),
            _ => currentMonth,
        };
        monthsLeft = Math.Max(0, free - currentMonth);
        return monthsLeft > 0;
    }
}
