namespace Kestrava.Game.Diplomacy;

/// <summary>What countries remember of each other. Saves hold the numbers.</summary>
public enum MemoryEventType : byte
{
    WarDeclared,
    PeaceOffer,
    PeaceSigned,
    PeaceOfferReject,
    AllianceSigned,
    AllianceOfferReject,
    AllianceCancelled,
    PactSigned,
    PactOfferCancelled,
    PactCancelled,
    SentMoney,
    HumanitarianAid,
    SpyAction,
    SpyCaught,
    EmbassyOpened,
    SatelliteOffer,
    SatelliteCreated,
    SatelliteOfferReject,
    SatelliteCancelled,
    Respect,
    Threat,
    Betrayal,
}

/// <summary>How much each kind of event counts, and how soon it is forgotten.</summary>
public sealed class MemoryTuning
{
    private static readonly Weight _unknown = new(0, 18, 48);

    // By the number of the event.
    private static readonly Weight[] _weights =
    [
        new(-35, 48, 96, ShapesPolicy: true),
        new(0, 18, 48),
        new(12, 12, 48, ShapesPolicy: true),
        new(0, 18, 48),
        new(18, 24, 48, ShapesPolicy: true),
        new(-8, 18, 48),
        new(-18, 36, 72, ShapesPolicy: true),
        new(10, 18, 48, ShapesPolicy: true),
        new(-5, 18, 48),
        new(-10, 24, 48, ShapesPolicy: true),
        new(6, 12, 48),
        new(12, 18, 48),
        new(-14, 24, 48),
        new(-18, 18, 48, ShapesPolicy: true),
        new(8, 18, 48),
        new(-4, 12, 24),
        new(16, 36, 72, ShapesPolicy: true),
        new(-14, 30, 60),
        new(-16, 36, 72, ShapesPolicy: true),
        new(8, 14, 30, ShapesPolicy: true),
        new(-11, 24, 42, ShapesPolicy: true),
        new(-25, 60, 120, ShapesPolicy: true),
    ];

    public float BaseImpact(MemoryEventType type) => Find(type).Impact;

    /// <summary>Whether a country thinks its foreign policy over after such an event.</summary>
    public bool ShapesForeignPolicy(MemoryEventType type) => Find(type).ShapesPolicy;

    /// <summary>What is left of an event after some months: 1 at first, half after each half-life, nothing from the cut-off on.</summary>
    public float DecayWeight(MemoryEventType type, int ageMonths)
    {
        var weight = Find(type);
        if (ageMonths >= weight.Cutoff)
            return 0;
        return ageMonths < 1 ? 1 : MathF.Pow(2, -ageMonths / (float)weight.HalfLife);
    }

    private static Weight Find(MemoryEventType type) => (int)type < _weights.Length ? _weights[(int)type] : _unknown;

    private readonly record struct Weight(float Impact, int HalfLife, int Cutoff, bool ShapesPolicy = false);
}

public static class DiplomacyMemory
{
    public static MemoryTuning Tuning { get; } = new();
}
