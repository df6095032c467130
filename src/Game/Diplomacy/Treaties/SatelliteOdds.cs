using Kestrava.Game.Country;
using static Kestrava.Game.Country.Share;

namespace Kestrava.Game.Diplomacy;

/// <summary>How likely a country is to follow another as its satellite.</summary>
internal static class SatelliteOdds
{
    private const int BestChance = 75;
    private const int RelationOfStrangers = 80;
    private const float FirmStability = 80;
    private const float LooseStability = 60;
    private const float Superior = 5;

    /// <summary>In percent.</summary>
    public static int Get(ICountry patron, ICountry target, int month)
    {
        var army = Strength(patron) / Strength(target);
        var money = MathF.Max(patron.countryEconomy.Money.Value, 1) / MathF.Max(target.countryEconomy.Money.Value, 1);
        var land = (float)Math.Max(patron.provinces.Count, 1) / Math.Max(target.provinces.Count, 1);
        var influence = patron.countryEconomy.DiplomaticInfluence.Value - target.countryEconomy.DiplomaticInfluence.Value;
        var stability = target.countryEconomy.Stability.Value;
        var record = target.diplomaticReletions.GetCountryRelation(patron.CountryIndex);
        var relation = record?.relationIndex ?? RelationOfStrangers;

        var chance = 20 * Clamp01((army - 1.25f) / 5) + 18 * Clamp01((land - 1) / 4) + 6 * Clamp01((money - 1) / 5)
            + Math.Clamp((relation - 100) / 100f * 18, -18, 18)
            + Math.Clamp(influence / 50 * 18, -18, 18)
            + GetNeedOfHelp(stability)
            + (record is { isAlliance: true } ? 10 : 0) + (record is { isPact: true } ? 4 : 0) + (target.IsWar ? 10 : 0)
            + Math.Clamp(0.15f * (record?.memoryLog?.GetInfluence(month, DiplomacyMemory.Tuning) ?? 0), -15, 15)
            + (patron.government.governmentType == target.government.governmentType ? 3 : -3)
            + GetSympathy(LeaderOf(patron), LeaderOf(target));

        var isSovereign = stability >= FirmStability && !target.IsWar && record is not ({ isAlliance: true } or { isPact: true });
        if (isSovereign)
            chance = DefendSovereignty(chance, isSuperior: army >= Superior && land >= Superior, relation, influence);
        chance = relation switch
        {
            < 50 => MathF.Min(chance, 5),
            < 80 => MathF.Min(chance, 12),
            _ => chance,
        };
        return Math.Clamp((int)MathF.Round(chance), 0, BestChance);
    }

    /// <summary>A firm country that owes nothing to anybody gives up its freedom only to one far above it.</summary>
    private static float DefendSovereignty(float chance, bool isSuperior, int relation, float influence)
    {
        chance -= (isSuperior ? 8 : 22) + (relation < 140 ? 6 : 0) + (influence < 20 ? 6 : 0);
        if (!isSuperior && influence < 30)
            return MathF.Min(chance, 12);
        return isSuperior && influence < 20 ? MathF.Min(chance, 35) : chance;
    }

    private static float GetNeedOfHelp(float stability) => stability switch
    {
        >= FirmStability => -MathF.Min(8, (stability - FirmStability) / 20 * 8),
        < LooseStability => MathF.Min(14, (LooseStability - stability) / 60 * 14),
        _ => 0,
    };

    private static float GetSympathy(LeaderBehaviorProfileType patron, LeaderBehaviorProfileType target)
    {
        var sum = Math.Clamp(5 * target.pragmatism, -3, 5)
            - Math.Clamp(5 * target.honor, -3, 5)
            - Math.Clamp(5 * target.paranoia, -2, 5)
            - Math.Clamp(4 * target.aggressiveness, -2, 4)
            - Math.Clamp(3 * target.popularityFocus, -1.5f, 3)
            + Math.Clamp(2 * patron.pragmatism, -1.5f, 2)
            - Math.Clamp(3 * patron.aggressiveness, -2, 3)
            + Math.Clamp(2 * patron.honor, -1, 2);
        return Math.Clamp(sum, -10, 8);
    }

    private static LeaderBehaviorProfileType LeaderOf(ICountry country) =>
        country.government.headOfState.minister?.leaderTraits ?? country.government.leaderTraits;

    /// <summary>Half a soldier where there is none, so that armies can be compared.</summary>
    private static float Strength(ICountry country) => country.army.GetAllArmyAttackStrength() is >= 1 and var strength ? strength : 0.5f;
}
