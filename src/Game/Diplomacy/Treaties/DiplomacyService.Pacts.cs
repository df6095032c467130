using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Speech;
using static Kestrava.Game.Diplomacy.DiplomaticInfluenceEventType;

namespace Kestrava.Game.Diplomacy;

/// <summary>Non-aggression pacts: offered, signed and broken.</summary>
public sealed partial class DiplomacyService
{
    private const int RelationsForPact = 10;
    private const int RelationsForBrokenPact = 10;
    private const int HarderForAllies = 50;
    private const int EasierAtWar = 50;

    private static readonly LocalizedText _pactNews = new("pact.news");
    private static readonly LocalizedText _pactBrokenNews = new("pact.brokenNews");
    private static readonly LocalizedText otherOfferPactString = new("pact.offer");
    private static readonly LocalizedText offerPactString = new("pact.signed");
    private static readonly LocalizedText refuseSingPactString = new("pact.refused");
    private static readonly LocalizedText cencelPactString = new("pact.theyBroke");
    private static readonly LocalizedText weCencelPactString = new("pact.weBroke");
    private static readonly LocalizedText signPactWithString = new("pact.weAccepted");

    public void OfferPact(int offerCountryIndex, int toCountryIndex)
    {
        if (!TryMeet(offerCountryIndex, toCountryIndex, out var from, out var to)
            || from.diplomaticReletions.IsPactWith(toCountryIndex)
            || !GetsHearing(from, to)
            || !TryPay(from, DiplomacyActionType.Pact))
            return;
        if (to.IsPlayer)
        {
            Ask(
                from,
                Say(otherOfferPactString, from),
                () => PlayerAcceptPactOffer(from, to),
                () => PlayerCencelPactOffer(from, to),
                AreTalking(from, to),
                GreatMoment.Pact);
            return;
        }

        var isAccepted = Dice.Rules.Range(0, CountryReletion.MaxRelation) < GetPactReadiness(from, to);
        if (isAccepted)
        {
            from.countryEconomy.AddDiplomaticInfluence(SignPact, 1);
            SignPactBetween(from, to);
        }
        else
        {
            RefusePact(from, to);
        }
        if (!from.IsPlayer)
            return;
        TellAnswer(to, isAccepted, Say(isAccepted ? offerPactString : refuseSingPactString, to), moment: isAccepted ? GreatMoment.Pact : null);
        if (isAccepted)
            Announce(from, to, _pactNews);
        else
            Announce(from, to, Say(refuseSingPactString, to));
    }

    public void CencelPact(int offerCountryIndex, int toCountryIndex)
    {
        if (!TryFind(offerCountryIndex, toCountryIndex, out var from, out var to) || !from.diplomaticReletions.IsPactWith(toCountryIndex))
            return;

        // Power that is not there holds nobody to a pact.
        from.countryEconomy.ChangePower(Difficulty.pactCencelDipPointCost, false);
        BreakPact(from, to);
        if (to.IsPlayer)
        {
            Tell(NewsTone.Bad, Say(cencelPactString, from), speaker: from, moment: GreatMoment.BrokenPact);
            return;
        }
        if (from.IsPlayer)
        {
            Tell(NewsTone.Neutral, Say(weCencelPactString, to), speaker: to);
            PlayAnswer(true);
        }
        Announce(from, to, _pactBrokenNews);
    }

    /// <summary>Allies see little use in a pact; whoever is at war is glad of one enemy less.</summary>
    private static int GetPactReadiness(ICountry from, ICountry to) =>
        to.diplomaticReletions.GetCountryRelationIndex(from.CountryIndex) + 1
        - (from.diplomaticReletions.IsAllianceWith(to.CountryIndex) ? HarderForAllies : 0)
        + (from.IsWar ? EasierAtWar : 0);

    private void PlayerAcceptPactOffer(ICountry from, ICountry player)
    {
        SignPactBetween(from, player);
        Confirm(Say(signPactWithString, from));
        Announce(from, player, _pactNews);
    }

    private void PlayerCencelPactOffer(ICountry from, ICountry player)
    {
        RefusePact(from, player);
        PlayAnswer(false);
    }

    private void RefusePact(ICountry from, ICountry to)
    {
        if (from.diplomaticReletions.GetCountryRelation(to.CountryIndex) is { } record)
            record.lastPactRejectedMonth = Month;
        ChangeRelations(from, to, RelationsForBrokenPact, false);
        RememberBoth(from, to, MemoryEventType.PactOfferCancelled);
    }

    private void SignPactBetween(ICountry one, ICountry other)
    {
        one.diplomaticReletions.SignPact(other.CountryIndex, RelationsForPact);
        other.diplomaticReletions.SignPact(one.CountryIndex, RelationsForPact);
        RememberBoth(one, other, MemoryEventType.PactSigned);
    }

    private void BreakPact(ICountry from, ICountry to)
    {
        from.diplomaticReletions.CencelPact(to.CountryIndex, RelationsForBrokenPact);
        to.diplomaticReletions.CencelPact(from.CountryIndex, RelationsForBrokenPact);
        RememberBoth(from, to, MemoryEventType.PactCancelled);
    }
}
