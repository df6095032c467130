using Kestrava.Engine;

namespace Kestrava.Game.Core;

public enum MinistryType
{
    HeadOfState,
    DefenceMinistry,
    FinanceMinistry,
    HeadOfIntelligence,
    Default,
}

public enum PersonStatus
{
    Default,
    Assigned,
    Sick,
    Available,
    Dead,
    Imprisoned,
}

public enum PersonReputation
{
    Normal,
    Great,
    Bad,
    Scandalous,
    Respected,
    Hero,
    Infamous,
}

public enum PersonTier
{
    Tear0_Expert,
    Tear1_Leader,
    Tear2_Titan,
    Tear3_Legend,
    Default,
}

public enum LeaderTraitType
{
    Hawk,
    Cautious,
    Pragmatist,
    Ideologue,
    Honorable,
    Deceitful,
    Paranoid,
    Trusting,
    Populist,
    Technocrat,
    Corrupt,
    Honest,
}

/// <summary>A thing with a name and an icon.</summary>
public abstract class UiEntityInfoBase
{
    [Optional] public SpriteCategory spriteCategory = SpriteCategory.UI;
    public LocalizedText name;
    public string imageId = "";
}

public sealed class LeaderTraitData : UiEntityInfoBase
{
    public LeaderTraitType leaderTraitType;
}

/// <summary>The faces of a culture, in each list from the youngest to the oldest.</summary>
public sealed class PersonCultureWidePool
{
    private const float YoungestAge = 35;
    private const float OldestAge = 70;
    private const int FewestOfAge = 2;

    // A new game draws tens of thousands of persons before all look different, from few names.
    private readonly Dictionary<(string Name, int? Age), PersonCultureWidePool> _known = [];

    public CultureWideListType cultureType;
    public string[] politicianImageIds = [];
    public string[] militaryImageIds = [];

    [Optional] public string[] womenImageIds = [];
    [Optional] public string[] womenInUniformImageIds = [];

    /// <summary>The faces that somebody of this name and age could have, one of each kind: the same name, the same face.</summary>
    /// <param name="age">Nothing if nobody knows it.</param>
    public PersonCultureWidePool For(string name, int? age)
    {
        if (!_known.TryGetValue((name, age), out var faces))
        {
            _known[(name, age)] = faces = new PersonCultureWidePool
            {
                cultureType = cultureType,
                politicianImageIds = Choose(politicianImageIds, name, age),
                militaryImageIds = Choose(militaryImageIds, name, age),
                womenImageIds = Choose(womenImageIds, name, age),
                womenInUniformImageIds = Choose(womenInUniformImageIds, name, age),
            };
        }
        return faces;
    }

    private static string[] Choose(string[] faces, string name, int? age)
    {
        if (age is not null)
        {
            var place = Math.Clamp((age.Value - YoungestAge) / (OldestAge - YoungestAge), 0, 1) * (faces.Length - 1);
            faces = [.. faces.Index().OrderBy(face => Math.Abs(face.Index - place)).Take(Math.Max(FewestOfAge, faces.Length / 3)).Select(face => face.Item)];
        }
        return faces.Length == 0 ? [] : [faces[name.Aggregate(0, (sum, letter) => (sum * 31 + letter) % 9973) % faces.Length]];
    }
}

/// <summary>The faces from which generated persons get theirs.</summary>
public sealed class PersonStaticData
{
    private const int RandomPicks = 8;

    [Optional] public string defaultPortraitImageId = "politic_0";
    public PersonCultureWidePool[] cultureWidePools = [];

    // Pictures of the four posts while nobody holds them
    public Sprite? liderImg;
    public Sprite? financeImg;
    public Sprite? defenceImg;
    public Sprite? intelliganceImg;

    /// <param name="name">Decides between the faces that fit; without it, chance does.</param>
    public string GetPortraitId(CultureWideListType culture, MinistryType specialization, bool isWoman = false, string name = "", int? age = null)
    {
        if (TryGetPool(culture, out var pool) && name.Length > 0)
            pool = pool!.For(name, age);
        return (isWoman ? GetWomanFromPool(pool, specialization) : null) ?? GetPortraitFromPool(pool, specialization) ?? defaultPortraitImageId;
    }

    public bool TryGetPool(CultureWideListType culture, out PersonCultureWidePool? pool)
    {
        pool = cultureWidePools.FirstOrDefault(candidate => candidate.cultureType == culture);
        return pool is not null;
    }

    /// <summary>A face in uniform for the posts that call for one, otherwise a civil one; the other kind where that is missing.</summary>
    public static string? GetPortraitFromPool(PersonCultureWidePool? pool, MinistryType specialization)
    {
        if (pool is null)
            return null;
        return IsMilitaryLikeSpecialization(specialization)
            ? GetRandomNonEmpty(pool.militaryImageIds) ?? GetRandomNonEmpty(pool.politicianImageIds)
            : GetRandomNonEmpty(pool.politicianImageIds) ?? GetRandomNonEmpty(pool.militaryImageIds);
    }

    private static string? GetWomanFromPool(PersonCultureWidePool? pool, MinistryType specialization) =>
        (IsMilitaryLikeSpecialization(specialization) ? GetRandomNonEmpty(pool?.womenInUniformImageIds) : null) ?? GetRandomNonEmpty(pool?.womenImageIds);

    public static bool IsMilitaryLikeSpecialization(MinistryType specialization) =>
        specialization is MinistryType.DefenceMinistry or MinistryType.HeadOfIntelligence;

    public static string? GetRandomNonEmpty(string[]? list)
    {
        if (list is null || list.Length == 0)
            return null;
        for (var pick = 0; pick < RandomPicks; pick++)
        {
            var candidate = Dice.Looks.Pick(list);
            if (!string.IsNullOrWhiteSpace(candidate))
                return candidate.Trim();
        }
        return Array.Find(list, candidate => !string.IsNullOrWhiteSpace(candidate))?.Trim();
    }
}
