using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Speech;
using static Kestrava.Game.Diplomacy.DiplomaticInfluenceEventType;

namespace Kestrava.Game.Diplomacy;

/// <summary>Military alliances: offered, signed and broken.</summary>
public sealed partial class DiplomacyService
{
    private const int RelationsForAlliance = 30;
    private const int RelationsForRefusedAlliance = 10;
    private const int RelationsForBrokenAlliance = 40;
    private const int HarderAtWar = 50;

    private static readonly LocalizedText _allianceNews = new("alliance.news");
    private static readonly LocalizedText _allianceBrokenNews = new("alliance.brokenNews");
    private static readonly LocalizedText _allayProposeToUsString = new("alliance.offer");
    private static readonly LocalizedText _weSingAllayWithString = new("alliance.signed");
    private static readonly LocalizedText _refuseSingAllayString = new("alliance.refused");
    private static readonly LocalizedText _cencelAllayWithUSString = new("alliance.theyBroke");
    private static readonly LocalizedText _weCencelAllayWithString = new("alliance.weBroke");
    private static readonly LocalizedText allaySignWithString = new("alliance.weAccepted");

    public void OfferAlliance(int offerCountryIndex, int toCountryIndex, bool isBribe = false)
    {
        if (!TryMeet(offerCountryIndex, toCountryIndex, out var from, out var to)
            || from.diplomaticReletions.IsAllianceWith(toCountryIndex)
            || !GetsHearing(from, to)
            || !TryPay(from, isBribe ? DiplomacyActionType.BribeAllay : DiplomacyActionType.Allay))
            return;
        if (to.IsPlayer)
        {
            Ask(
                from,
                Say(_allayProposeToUsString, from),
                () => PlayerAcceptAllianceOffer(from, to),
                () => PlayerCencelAllianceOffer(from, to),
                AreTalking(from, to),
                GreatMoment.Alliance);
            return;
        }

        var isAccepted = isBribe || Dice.Rules.Range(0, CountryReletion.MaxRelation) < GetAllianceReadiness(from, to);
        if (isAccepted)
        {
            from.countryEconomy.AddDiplomaticInfluence(SignAlliance, 1);
            SignAllianceBetween(from, to);
            RememberBoth(from, to, MemoryEventType.AllianceSigned);
            Announce(from, to, _allianceNews, from.IsPlayer ? MessegeType.Allay : MessegeType.Diplomatic);
        }
        else
        {
            RefuseAlliance(from, to);
        }
        if (!from.IsPlayer)
            return;
        TellAnswer(to, isAccepted, Say(isAccepted ? _weSingAllayWithString : _refuseSingAllayString, to), moment: isAccepted ? GreatMoment.Alliance : null);
        if (isAccepted)
            OnPlayerAllianceSign.Raise();
    }

    public void CencelAlliance(int subjectCountryIndex, int allianceCountryIndex)
    {
        if (!TryFind(subjectCountryIndex, allianceCountryIndex, out var from, out var ally)
            || !from.diplomaticReletions.IsAllianceWith(allianceCountryIndex)
            || !TryPay(from, DiplomacyActionType.NoAllay))
            return;
        BreakAlliance(from, ally);
        if (ally.IsPlayer)
        {
            TellAnswer(from, false, Say(_cencelAllayWithUSString, from), moment: GreatMoment.BrokenAlliance);
            return;
        }
        if (from.IsPlayer)
        {
            Tell(NewsTone.Neutral, Say(_weCencelAllayWithString, ally), speaker: ally);
            PlayAnswer(true);
        }
        Announce(from, ally, _allianceBrokenNews);
    }

    /// <summary>The better the target thinks of the country, the likelier it agrees; less so if that brings it a war.</summary>
    private static int GetAllianceReadiness(ICountry from, ICountry to) =>
        to.diplomaticReletions.GetCountryRelationIndex(from.CountryIndex) - (from.IsWar ? HarderAtWar : 0);

    private void PlayerAcceptAllianceOffer(ICountry from, ICountry player)
    {
        SignAllianceBetween(from, player);

        // Who asks the player does not forget soon that he was not turned away.
        RememberBoth(player, from, MemoryEventType.AllianceSigned);
        RememberBoth(from, player, MemoryEventType.AllianceSigned);
        Confirm(Say(allaySignWithString, from));
        OnPlayerAllianceSign.Raise();
    }

    private void PlayerCencelAllianceOffer(ICountry from, ICountry player)
    {
        RefuseAlliance(from, player);
        PlayAnswer(false);
    }

    private void RefuseAlliance(ICountry from, ICountry to)
    {
        if (from.diplomaticReletions.GetCountryRelation(to.CountryIndex) is { } record)
            record.lastAllianceRejectedMonth = Month;
        ChangeRelations(from, to, RelationsForRefusedAlliance, false);
        RememberBoth(from, to, MemoryEventType.AllianceOfferReject);
    }

    private static void SignAllianceBetween(ICountry one, ICountry other)
    {
        one.diplomaticReletions.SignAlliance(other.CountryIndex, RelationsForAlliance);
        other.diplomaticReletions.SignAlliance(one.CountryIndex, RelationsForAlliance);
    }

    /// <summary>Computer countries keep it in mind; the player needs no help to remember.</summary>
    private void BreakAlliance(ICountry from, ICountry ally)
    {
        from.diplomaticReletions.CencelAlliance(ally.CountryIndex, RelationsForBrokenAlliance);
        ally.diplomaticReletions.CencelAlliance(from.CountryIndex, RelationsForBrokenAlliance);
        if (!from.IsPlayer && !ally.IsPlayer)
            RememberBoth(from, ally, MemoryEventType.AllianceCancelled);
        var (computer, other) = ally.IsPlayer ? (from, ally) : (ally, from);
        Remember(computer, other, MemoryEventType.AllianceCancelled);
        Remember(computer, other, MemoryEventType.Betrayal);
    }
}
