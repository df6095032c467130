using Kestrava.Engine;
using Kestrava.Game.Ai;
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Map;
using Kestrava.Game.Speech;

namespace Kestrava.Game.Diplomacy;

/// <summary>Meetings that raise a country's standing: of two leaders, or of many.</summary>
public sealed partial class DiplomacyService
{
    private const int MonthsBetweenMeetings = 12;
    private const int RelationGainOfMeeting = 5;
    private const int RelationOfStrangers = 80;

    private static readonly LocalizedText _diplomaticInfluenceCooldownString = new("initiative.cooldown");
    private static readonly LocalizedText _leaderMeetingSuccessString = new("initiative.meeting");
    private static readonly LocalizedText _virtualParticipantsAcceptedString = new("initiative.accepted");
    private static readonly LocalizedText _diplomaticInfluenceGainedString = new("initiative.gained");

    private static readonly Dictionary<DiplomacyActionType, Event> _events = new()
    {
        [DiplomacyActionType.InternationalConference] = new(8, 2, 18, DiplomaticInfluenceEventType.SuccessfulConference, 0.25f, 0.15f),
        [DiplomacyActionType.MajorInternationalSummit] = new(14, 4, 36, DiplomaticInfluenceEventType.MajorInternationalSummit, 0.4f, 0.12f),
    };

    /// <summary>The month from which on a country may meet again, alone or with the same other.</summary>
    private readonly Dictionary<(DiplomacyActionType Action, int Organizer, int Target), int> _diplomaticInfluenceActionCooldownUntilMonth = [];

    public void ConductLeaderBilateralMeeting(int organizerCountryIndex, int targetCountryIndex)
    {
        const DiplomacyActionType Meeting = DiplomacyActionType.LeaderBilateralMeeting;
        if (!TryMeet(organizerCountryIndex, targetCountryIndex, out var organizer, out var target)
            || IsTooSoon((Meeting, organizerCountryIndex, targetCountryIndex), organizer)
            || !TryPay(organizer, Meeting))
            return;
        ChangeRelations(organizer, target, RelationGainOfMeeting, true);
        organizer.countryEconomy.AddDiplomaticInfluence(DiplomaticInfluenceEventType.LeaderBilateralMeeting, 1);
        _diplomaticInfluenceActionCooldownUntilMonth[(Meeting, organizerCountryIndex, targetCountryIndex)] = Month + MonthsBetweenMeetings;
        if (organizer.IsPlayer)
            TellAnswer(target, true, Say(_leaderMeetingSuccessString));
    }

    /// <summary>A conference or a summit: the more countries come, the more it is worth.</summary>
    public void ConductInternationalEvent(DiplomacyActionType eventType, int organizerCountryIndex)
    {
        var key = (eventType, organizerCountryIndex, 0);
        if (_world?.Countries.GetCountry(organizerCountryIndex) is not { isDie: false } organizer || IsTooSoon(key, organizer) || !TryPay(organizer, eventType))
            return;
        var kind = _events[eventType];
        var guests = Invite(organizer, kind);
        foreach (var guest in guests)
            ChangeRelations(organizer, guest, kind.RelationBonus, true);

        var influence = organizer.countryEconomy.DiplomaticInfluence;
        var before = influence.Value;
        if (guests.Count > 0)
            organizer.countryEconomy.AddDiplomaticInfluence(kind.Standing, MathF.Min(kind.BaseWorth + kind.WorthOfGuest * guests.Count, 1.5f));
        _diplomaticInfluenceActionCooldownUntilMonth[key] = Month + kind.MonthsBetween;
        if (organizer.IsPlayer)
        {
            var gained = Figures.Trimmed(MathF.Max(influence.Value - before, 0), 1);
            TellAnswer(
                speaker: null,
                guests.Count > 0,
                $"{Say(_virtualParticipantsAcceptedString, guests.Count)}\n{Say(_diplomaticInfluenceGainedString, gained)}",
                _world.StaticData.GetDiplomacyActionConfig(eventType)!.name);
        }
    }

    public List<InitiativeSaveData> GetInitiatives() =>
    [
        .. from wait in _diplomaticInfluenceActionCooldownUntilMonth
           where wait.Value > Month
           select new InitiativeSaveData { action = wait.Key.Action, organizer = wait.Key.Organizer, target = wait.Key.Target, untilMonth = wait.Value },
    ];

    public void RestoreInitiatives(IEnumerable<InitiativeSaveData> saved)
    {
        foreach (var wait in saved)
            _diplomaticInfluenceActionCooldownUntilMonth[(wait.action, wait.organizer, wait.target)] = wait.untilMonth;
    }

    private bool IsTooSoon((DiplomacyActionType, int, int) key, ICountry organizer)
    {
        var monthsLeft = GetMonthsLeft(key);
        if (monthsLeft == 0)
            return false;
        if (organizer.IsPlayer)
            Tell(NewsTone.Neutral, Say(_diplomaticInfluenceCooldownString, monthsLeft));
        return true;
    }

    private int GetMonthsLeft((DiplomacyActionType, int, int) key) =>
        Math.Max(_diplomaticInfluenceActionCooldownUntilMonth.GetValueOrDefault(key) - Month, 0);

    /// <summary>Asks those who matter most, and returns those who come.</summary>
    private List<CountryAI> Invite(ICountry organizer, Event kind) =>
    [
        .. _world!.Countries.CountryAIList
            .Where(country => country != organizer && country is { isDie: false, isRebel: false } && !organizer.diplomaticReletions.IsWarWith(country.CountryIndex))
            .Select(country => (Country: country, Score: GetVirtualDiplomaticEventCountryScore(organizer, country, kind)))
            .Where(candidate => candidate.Score > 0)
            .OrderByDescending(candidate => candidate.Score)
            .Take(kind.MostGuests)
            .Select(candidate => candidate.Country)
            .Where(country => Dice.Rules.Value <= GetVirtualParticipationChance01(organizer, country, kind)),
    ];

    private static float GetVirtualDiplomaticEventCountryScore(ICountry organizer, ICountry candidate, Event kind)
    {
        var record = organizer.diplomaticReletions.GetCountryRelation(candidate.CountryIndex);
        var influence = candidate.countryEconomy.DiplomaticInfluence.Value;
        var size = MathF.Sqrt(Math.Max(candidate.provinces.Count, 1));
        var score = 0.45f * (record?.relationIndex ?? RelationOfStrangers) + 0.35f * influence + 2 * size
            + (record is { isAlliance: true } ? 35 : 0) + (record is { isPact: true } ? 15 : 0) - (candidate.IsWar ? 10 : 0);
        return kind.IsSummit ? score + 0.25f * influence + size : score;
    }

    private static float GetVirtualParticipationChance01(ICountry organizer, ICountry candidate, Event kind)
    {
        var record = organizer.diplomaticReletions.GetCountryRelation(candidate.CountryIndex);
        var chance = (kind.IsSummit ? 0.25f : 0.35f)
            + ((record?.relationIndex ?? RelationOfStrangers) - 100) / 250f
            + organizer.countryEconomy.DiplomaticInfluence.Value / 400
            + (record is { isAlliance: true } ? 0.2f : 0) + (record is { isPact: true } ? 0.1f : 0) - (candidate.IsWar ? 0.1f : 0)
            - (kind.IsSummit && candidate.countryEconomy.DiplomaticInfluence.Value < 20 ? 0.05f : 0);
        return Math.Clamp(chance, 0.05f, 0.95f);
    }

    /// <param name="BaseWorth">How much of <paramref name="Standing"/> it brings without counting guests; each adds <paramref name="WorthOfGuest"/>.</param>
    private sealed record Event(
        int MostGuests, int RelationBonus, int MonthsBetween, DiplomaticInfluenceEventType Standing, float BaseWorth, float WorthOfGuest)
    {
        public bool IsSummit => Standing == DiplomaticInfluenceEventType.MajorInternationalSummit;
    }
}
