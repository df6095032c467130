namespace Kestrava.Game.Country;

/// <summary>How a leader decides; each value runs from -1 to 1.</summary>
public record struct LeaderBehaviorProfileType
{
    public float aggressiveness;
    public float pragmatism;
    public float honor;
    public float paranoia;
    public float popularityFocus;

    /// <summary>The leader shows no inclination at all, as one whose profile was never made.</summary>
    public readonly bool IsNeutral =>
        IsZero(aggressiveness) && IsZero(pragmatism) && IsZero(honor) && IsZero(paranoia) && IsZero(popularityFocus);

    /// <summary>The profile with a share of another added, kept within its limits.</summary>
    public readonly LeaderBehaviorProfileType With(LeaderBehaviorProfileType effect, float share = 1) => new()
    {
        aggressiveness = Limit(aggressiveness + effect.aggressiveness * share),
        pragmatism = Limit(pragmatism + effect.pragmatism * share),
        honor = Limit(honor + effect.honor * share),
        paranoia = Limit(paranoia + effect.paranoia * share),
        popularityFocus = Limit(popularityFocus + effect.popularityFocus * share),
    };

    private static bool IsZero(float value) => Math.Abs(value) < 0.0001f;

    private static float Limit(float value) => Math.Clamp(value, -1, 1);
}
