using Kestrava.Game.Core;

namespace Kestrava.Game.Diplomacy;

/// <summary>Small gestures of one leader toward another: respect, deference, protest and insult.</summary>
public sealed partial class DiplomacyService
{
    private static readonly Dictionary<DiplomacyActionType, Gesture> _gestures = new()
    {
        [DiplomacyActionType.Respect] = new(5, MemoryEventType.Respect, 0.4f, 0.7f, new("gesture.respect")),
        [DiplomacyActionType.Deference] = new(10, MemoryEventType.Respect, 0.6f, 1.35f, new("gesture.deference"), DiplomaticInfluenceEventType.DiplomaticDeference),
        [DiplomacyActionType.IssueProtest] = new(-10, MemoryEventType.Threat, 0.35f, 0.8f, new("gesture.protest")),
        [DiplomacyActionType.DiplomaticInsult] = new(-25, MemoryEventType.Threat, 0.55f, 1.6f, new("gesture.insult"), DiplomaticInfluenceEventType.DiplomaticInsult),
    };

    public void MakeGesture(DiplomacyActionType gestureType, int offerCountryIndex, int toCountryIndex)
    {
        if (!TryFind(offerCountryIndex, toCountryIndex, out var from, out var to) || !HaveEmbassies(from, to) || !TryPay(from, gestureType))
            return;
        var gesture = _gestures[gestureType];
        to.countryEconomy.AddDiplomaticInfluence(gesture.Standing, 1);
        ChangeRelations(from, to, gesture.Relation, true);

        // The stronger memory is the target's; toward the player the computer country keeps that one.
        var isToPlayer = to.IsPlayer;
        Remember(from, to, gesture.Memory, isToPlayer ? gesture.TargetIntensity : gesture.OffererIntensity);
        Remember(to, from, gesture.Memory, isToPlayer ? gesture.OffererIntensity : gesture.TargetIntensity);
        if (!from.IsPlayer && !isToPlayer)
            return;
        Announce(from, to, gesture.News);
        if (from.IsPlayer)
            PlayAnswer(true);
    }

    /// <param name="Relation">What both sides gain or lose.</param>
    /// <param name="Standing">What it does to the target's influence in the world.</param>
    private sealed record Gesture(
        int Relation,
        MemoryEventType Memory,
        float OffererIntensity,
        float TargetIntensity,
        LocalizedText News,
        DiplomaticInfluenceEventType Standing = DiplomaticInfluenceEventType.None);
}
