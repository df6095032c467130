namespace Kestrava.Game.Core;

/// <summary>
/// The one answer to "may I?": whether an act is open now, what it costs, and what stands in its way. Button, act and,
/// where he follows the same rule, the computer player ask the same check; the act always asks again, since the game
/// goes on while a window is open. An answer that nobody has filled in is a refusal.
/// </summary>
/// <param name="Price">What the act takes. Also told when it is refused, so that a button can show it.</param>
public readonly record struct Permission(bool IsGiven, IReadOnlyList<ResourceValueSimple> Price)
{
    private static readonly LocalizedText _notEnough = new("resource.notEnough");

    private static readonly Dictionary<ResourceType, LocalizedText> _notEnoughOf = new()
    {
        [ResourceType.Money] = new("resource.notEnough.Money"),
        [ResourceType.Recruit] = new("resource.notEnough.Recruit"),
        [ResourceType.Gold] = new("resource.notEnough.Gold"),
        [ResourceType.Uranium] = new("resource.notEnough.Uranium"),
        [ResourceType.Power] = new("diplomacy.noPower"),
        [ResourceType.DiplomaticInfluence] = new("diplomacy.noInfluence"),
    };

    /// <summary>Why it is refused. No text where the player need not be told.</summary>
    public LocalizedText Reason { get; init; }

    /// <summary>The reason in a few words, for a button with little room; without it the reason itself serves.</summary>
    public LocalizedText Remark { get; init; }

    /// <summary>What the texts speak of, such as a technology: it takes the place of "{0}".</summary>
    public string About { get; init; } = "";

    /// <summary>What one must have as well, but keeps; nothing for most acts.</summary>
    public IReadOnlyList<ResourceValueSimple>? Needed { get; init; }

    /// <summary>The first resource that is short; nothing if the act is open or something else stands in its way.</summary>
    public ResourceType? Missing => AllMissing is [var first, ..] ? first : null;

    private IReadOnlyList<ResourceType>? AllMissing { get; init; }

    public static Permission Given(params IReadOnlyList<ResourceValueSimple> price) => new(true, price);

    public static Permission Refused(LocalizedText reason, params IReadOnlyList<ResourceValueSimple> price) => new(false, price) { Reason = reason };

    /// <summary>Refused for lack of a resource.</summary>
    public static Permission Short(ResourceType missing, params IReadOnlyList<ResourceValueSimple> price) => Short([missing], price);

    /// <summary>Refused for lack of several resources. The reason names the first.</summary>
    public static Permission Short(IReadOnlyList<ResourceType> missing, IReadOnlyList<ResourceValueSimple> price) =>
        Refused(_notEnoughOf.GetValueOrDefault(missing[0], _notEnough), price) with { AllMissing = missing };

    public bool Lacks(ResourceType resource) => AllMissing?.Contains(resource) == true;

    public string ReasonIn(int language) => string.Format(Reason[language], About);

    public string RemarkIn(int language) => Remark == default ? ReasonIn(language) : string.Format(Remark[language], About);
}
