namespace Kestrava.Game.Core;

/// <summary>
/// The one answer to "may I?": whether an act is open now, what it costs, and what stands in its way. Button, act and,
/// where he follows the same rule, the computer player ask the same check; the act always asks again, since the game
/// goes on while a window is open.
/// </summary>
/// <param name="Price">What the act takes. Also told when it is refused, so that a button can show it.</param>
/// <param name="Reason">Why it is refused; no text if it is not.</param>
/// <param name="About">What the reason speaks of, such as a technology: it takes the place of "{0}".</param>
public readonly record struct Permission(IReadOnlyList<ResourceValueSimple> Price, LocalizedText Reason = default, string About = "")
{
    public bool IsGiven => Reason == default;

    /// <summary>The resource that is short; nothing if the act is open or something else stands in its way.</summary>
    public ResourceType? Missing { get; init; }

    public static Permission Given(params IReadOnlyList<ResourceValueSimple> price) => new(price);

    public static Permission Refused(LocalizedText reason, params IReadOnlyList<ResourceValueSimple> price) => new(price, reason);

    public string ReasonIn(int language) => string.Format(Reason[language], About);
}
