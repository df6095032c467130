using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Online;

namespace Kestrava.Game.Diplomacy;

/// <summary>A whole country that joins the player's by its own will.</summary>
public sealed partial class DiplomacyService
{
    private const int LeastRelationToJoin = 190;
    private const int LeastRatioToJoin = 3;

    private static readonly LocalizedText accessionTitleString = new("diplomacyAction.Accession.name");
    private static readonly LocalizedText accessionSuccessString = new("accession.success");
    private static readonly LocalizedText accessionFailedString = new("accession.failed");

    public static AccessionConditions GetAccessionConditions(ICountry from, ICountry to) => new(
        from.diplomaticReletions.IsAllianceWith(to.CountryIndex),
        from.diplomaticReletions.GetCountryRelationIndex(to.CountryIndex) >= LeastRelationToJoin,
        from.provinces.Count,
        LeastRatioToJoin * to.provinces.Count);

    /// <summary>In percent: the larger one is beside the other, the likelier.</summary>
    public static int GetAccessionChance(ICountry from, ICountry to)
    {
        if (!GetAccessionConditions(from, to).AreMet)
            return 0;
        var ratio = to.provinces.Count == 0 ? 0 : from.provinces.Count / to.provinces.Count;
        return (int)MathF.Round(10 + 90 * (Math.Clamp(ratio, LeastRatioToJoin, 30) - LeastRatioToJoin) / 27f);
    }

    public void OfferAccession(int toCountryIndex)
    {
        var player = _world!.Player;
        FirebaseInit.LogEvent(AnalyticsEvents.PlayerBuyAccessionEvent);
        if (!TryMeet(player.CountryIndex, toCountryIndex, out _, out var to))
            return;
        if (!GetAccessionConditions(player, to).AreMet)
        {
            TellTooLate();
            return;
        }
        if (!TryPay(player, DiplomacyActionType.Accession))
            return;
        var isSuccess = Dice.Rules.Range(0, 100) < GetAccessionChance(player, to);
        if (isSuccess)
        {
            FirebaseInit.LogEvent(AnalyticsEvents.PlayerAccessionSuccessEvent);
            RedrawMultiplePeace(player, to, new PeaceProposition([.. to.provinces], 0, [], 0));
        }
        TellAnswer(to, isSuccess, Say(isSuccess ? accessionSuccessString : accessionFailedString), accessionTitleString);
    }
}
