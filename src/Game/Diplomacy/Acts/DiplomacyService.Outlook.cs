using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Map;
using static Kestrava.Game.Core.DiplomacyActionType;

namespace Kestrava.Game.Diplomacy;

/// <summary>What the player may expect of an act.</summary>
/// <param name="Relation">What it changes in how both countries think of each other.</param>
/// <param name="RelationIfRefused">The same if the other country refuses.</param>
public sealed record ActOutlook(int Relation = 0, int RelationIfRefused = 0)
{
    /// <summary>How likely the other country agrees, in percent; nothing if it is not asked.</summary>
    public int? Chance { get; init; }

    /// <summary>How long the next one has to wait.</summary>
    public int MonthsBetween { get; init; }

    /// <summary>What is left of the wait after the last one.</summary>
    public int MonthsLeft { get; init; }
}

/// <summary>What acts would bring, by the rules that decide when they are done.</summary>
public sealed partial class DiplomacyService
{
    public ActOutlook GetOutlook(DiplomacyActionType act, ICountry to)
    {
        var player = _world!.Player;
        var mayTalk = AreTalking(player, to)();
        var outlook = act switch
        {
            War => new ActOutlook(-RelationsForWar),
            Allay => new ActOutlook(RelationsForAlliance, -RelationsForRefusedAlliance) { Chance = Ask(GetAllianceReadiness) },
            BribeAllay => new ActOutlook(RelationsForAlliance),
            NoAllay => new ActOutlook(-RelationsForBrokenAlliance),
            // The bond and the alliance that comes with it count each.
            NoSatelitisation => new ActOutlook(-2 * RelationsForBrokenAlliance),
            NoSatelitisationByForce => new ActOutlook(-2 * RelationsForBrokenAlliance - RelationsForWar),
            Pact => new ActOutlook(RelationsForPact, -RelationsForBrokenPact) { Chance = Ask(GetPactReadiness) },
            NoPact => new ActOutlook(-RelationsForBrokenPact),
            Satelitisation => new ActOutlook(2 * RelationsForAlliance, -RelationsForRefusedAlliance) { Chance = GetSattelizationChance(player.CountryIndex, to.CountryIndex) },
            Accession => new ActOutlook { Chance = mayTalk ? GetAccessionChance(player, to) : 0 },
            SendHumanitarian => new ActOutlook(RelationsForAid),
            LeaderBilateralMeeting => new ActOutlook(RelationGainOfMeeting)
            {
                MonthsBetween = MonthsBetweenMeetings,
                MonthsLeft = GetMonthsLeft((act, player.CountryIndex, to.CountryIndex)),
            },
            _ when _events.TryGetValue(act, out var meeting) => new ActOutlook
            {
                MonthsBetween = meeting.MonthsBetween,
                MonthsLeft = GetMonthsLeft((act, player.CountryIndex, 0)),
            },
            _ when _gestures.TryGetValue(act, out var gesture) => new ActOutlook(gesture.Relation),
            _ => new ActOutlook(),
        };
        return player.diplomaticReletions.GetCountryRelation(to.CountryIndex) is { } record
            ? outlook with { Relation = record.LimitChange(outlook.Relation), RelationIfRefused = record.LimitChange(outlook.RelationIfRefused) }
            : outlook;

        int Ask(Func<ICountry, ICountry, int> getReadiness) =>
            mayTalk ? Math.Clamp((int)MathF.Ceiling(100f * getReadiness(player, to) / CountryReletion.MaxRelation), 0, 100) : 0;
    }

    public int GetAskMoneyChance(ICountry to, float amount) =>
        AreTalking(_world!.Player, to)() ? GetAskMoneyChance(_world.Player, to, amount) : 0;

    public Permission CanSellProvince(ICountry buyer, Province province, int price)
    {
        var player = _world!.Player;
        if (!AreTalking(player, buyer)())
            return Permission.Refused(_notAtWarString);
        if (!CanGive(player, province))
            return Permission.Refused(player.provinces.Count > 1 ? _tooLateString : _lastProvinceString);
        return WouldBuy(player, buyer, province, price);
    }
}
