using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Diplomacy;
using static Kestrava.Game.Country.Share;

namespace Kestrava.Game.Ai;

/// <summary>Who is a partner, a rival or a threat. The player hears what his own country is.</summary>
public static partial class AIDiplomacy
{
    private const int MonthsOfProfile = 60;
    private const int MostPartners = 4;
    private const int MostRivals = 4;
    private const int MostThreats = 3;
    private const float LeastScore = 0.01f;

    // What the player would not believe, he is not told.
    private const int NeutralRelation = 100;
    private const int FriendlyRelation = 120;
    private const int MonthsOfGoodWill = 6;

    /// <summary>So long a country keeps to itself that it thinks better or no longer as much of us as it has said.</summary>
    private const int MonthsBetweenMildNews = 12;

    private static readonly LocalizedText _keyPartnerString = new("policy.keyPartner");
    private static readonly LocalizedText _nowConsidersRivalString = new("policy.rival");
    private static readonly LocalizedText _priorityThreatString = new("policy.priorityThreat");
    private static readonly LocalizedText _noLongerKeyPartnerString = new("policy.noLongerKeyPartner");
    private static readonly LocalizedText _noLongerRivalString = new("policy.noLongerRival");
    private static readonly LocalizedText _noLongerPriorityThreatString = new("policy.noLongerPriorityThreat");

    public static void RefreshForeignPolicyProfileIfNeeded(CountryAI country, GameWorld world, int month)
    {
        if (!country.foreignPolicyDirty && month - country.foreignPolicyProfile.lastRebuildMonth < MonthsOfProfile)
            return;
        country.SetForeignPolicy(Build(country, world, month));
        NotifyPlayerForeignPolicyStatusChanged(country, world, month);
    }

    private static ForeignPolicyProfile Build(CountryAI country, GameWorld world, int month)
    {
        List<ForeignPolicyTarget> partners = [], rivals = [], threats = [];
        foreach (var record in country.diplomaticReletions.countryReletions)
        {
            if (world.Countries.GetCountry(record.countryConfig.CountryIndex) is not { } other)
                continue;
            var (partner, rival, threat) = Judge(country, other, record, month);
            Rank(partners, MostPartners, other, partner);
            Rank(rivals, MostRivals, other, rival);
            Rank(threats, MostThreats, other, threat);
        }
        return new ForeignPolicyProfile
        {
            lastRebuildMonth = month,
            preferredPartners = partners,
            rivals = rivals,
            priorityThreats = threats,
        };
    }

    /// <summary>Puts a country in its place among the few that matter most; behind its equals.</summary>
    private static void Rank(List<ForeignPolicyTarget> best, int most, ICountry country, float score)
    {
        var score01 = Clamp01(score);
        var place = best.Count;
        while (place > 0 && best[place - 1].score01 < score01)
            place--;
        if (place == most || score01 <= LeastScore)
            return;
        if (best.Count == most)
            best.RemoveAt(most - 1);
        best.Insert(place, new ForeignPolicyTarget(country.CountryIndex, score01));
    }

    private static (float Partner, float Rival, float Threat) Judge(CountryAI country, ICountry other, CountryReletion record, int month)
    {
        var ideology = CountryMatch.GetIdeologyMatch01(country, other);
        var religion = CountryMatch.GetReligionMatch01(country, other);
        var culture = CountryMatch.GetCultureMatch01(country, other);
        var trust = GetHistoryTrust01(record, month);
        var relation = Clamp01((record.relationIndex - 40) / 130f);
        var near = country.Neighbours.Contains(other.CountryIndex) ? 1 : 0;
        var units = country.army.GetAllArmyUnitsCount();
        var army = 0.25f * Clamp01((other.army.GetAllArmyUnitsCount() - units) / MathF.Max(1, 1.5f * units));
        var size = other.countryStatus switch
        {
            CountrySizeStatus.RegionalPower => 0.55f,
            CountrySizeStatus.GreatPower => 0.8f,
            CountrySizeStatus.Superpower => 1,
            _ => 0.25f,
        };

        var partner = 0.24f * ideology + 0.16f * religion + 0.16f * culture + 0.22f * trust + 0.12f * relation
            + 0.05f * near + 0.05f * size + (record.isAlliance || record.isPact ? 0.08f : 0);
        var rival = 0.18f * (1 - ideology) + 0.08f * (1 - religion) + 0.08f * (1 - culture) + 0.24f * (1 - trust) + 0.18f * (1 - relation)
            + 0.14f * near + 0.1f * size + (record.isWar ? 0.2f : 0);
        var threat = 0.18f * (1 - relation) + 0.25f * near + army + 0.17f * (1 - trust) + 0.15f * size + (record.isWar ? 0.18f : 0);
        return (partner, rival, threat);
    }

    private static void NotifyPlayerForeignPolicyStatusChanged(CountryAI country, GameWorld world, int month)
    {
        var player = world.Player.CountryIndex;
        var record = country.diplomaticReletions.GetCountryRelation(player);
        var old = country.lastPlayerForeignPolicyStatus;
        var status = country.foreignPolicyProfile.GetStatus(player);
        if (!Fits(status, country, record, month))
            status = PlayerForeignPolicyStatus.None;

        // A friend who has found better friends is still one.
        if (status == PlayerForeignPolicyStatus.None && old == PlayerForeignPolicyStatus.KeyPartner && record is { relationIndex: >= FriendlyRelation })
            return;
        var isWarning = status > old && status != PlayerForeignPolicyStatus.KeyPartner;
        if (!isWarning && month - country.lastPolicyNewsMonth < MonthsBetweenMildNews)
            return;
        country.lastPlayerForeignPolicyStatus = status;

        // A saved game does not know what the player was told last, so the first news of it stays untold. In the first year
        // of a game all countries find their friends, which is no news either.
        if (old is null || old == status || (!isWarning && month < MonthsBetweenMildNews))
            return;
        country.lastPolicyNewsMonth = month;
        var sentence = (status, old) switch
        {
            (PlayerForeignPolicyStatus.KeyPartner, _) => _keyPartnerString,
            (PlayerForeignPolicyStatus.Rival, _) => _nowConsidersRivalString,
            (PlayerForeignPolicyStatus.PriorityThreat, _) => _priorityThreatString,
            (_, PlayerForeignPolicyStatus.KeyPartner) => _noLongerKeyPartnerString,
            (_, PlayerForeignPolicyStatus.Rival) => _noLongerRivalString,
            _ => _noLongerPriorityThreatString,
        };
        var text = Texts.Fill(sentence[world.GameData.gameLanguage], Texts.Name(country.countryConfig));
        world.Messeges.CreateMassege(MessegeType.Diplomatic, country.CountryIndex, player, text, noFromCountryName: true, noToCountryName: true);
    }

    /// <summary>Whether the verdict agrees with what the two countries have just said to each other.</summary>
    private static bool Fits(PlayerForeignPolicyStatus status, CountryAI country, CountryReletion? record, int month) => status switch
    {
        PlayerForeignPolicyStatus.KeyPartner => record is { relationIndex: >= FriendlyRelation }
            && (record.isAlliance || country.countryStatus >= CountrySizeStatus.GreatPower || country.Neighbours.Contains(record.countryConfig.CountryIndex)),
        // What a small country far away thinks of a great power has no consequences.
        PlayerForeignPolicyStatus.PriorityThreat or PlayerForeignPolicyStatus.Rival
            when record is not { isWar: true } && !country.isCloseToPlayer && country.countryStatus < CountrySizeStatus.GreatPower => false,
        // Whoever has not raised his first army yet fears everybody, and in the first year all are at it.
        PlayerForeignPolicyStatus.PriorityThreat when record is not { isWar: true }
            && (month < MonthsBetweenMildNews || country.army.GetAllArmyUnitsCount() == 0) => false,
        PlayerForeignPolicyStatus.PriorityThreat or PlayerForeignPolicyStatus.Rival => record is not { isAlliance: true } and not { isPact: true } and not { relationIndex: > NeutralRelation }
            && month - Math.Max(record?.lastAllianceOfferedMonth ?? Months.Never, record?.lastPactOfferedMonth ?? Months.Never) > MonthsOfGoodWill,
        _ => true,
    };
}
