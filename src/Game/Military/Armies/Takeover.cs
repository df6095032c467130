using Kestrava.Game.Map;

namespace Kestrava.Game.Military;

/// <summary>The days in which an army takes a province, or frees one of its own country or an ally.</summary>
public sealed record Takeover(Province Province, bool IsLiberation, int FirstDay, int LastDay)
{
    /// <summary>The army has not only waited for a war with the land's owner.</summary>
    public bool HasBegun { get; init; }

    /// <summary>More units are quicker; a bunker doubles the time.</summary>
    public static Takeover ToOccupy(Province province, int units, int period, int today, float defence)
    {
        var half = period * 0.5f * (province.IsBunker() ? 2 : 1);
        return new Takeover(province, false, today, today + Math.Max(1, (int)(defence * (half + half / Math.Max(units, 1)))));
    }

    public static Takeover ToFree(Province province, int units, int period, int today)
    {
        var quarter = period * 0.25f * (province.IsBunker() ? 1.5f : 1);
        return new Takeover(province, true, today, today + Math.Max(1, (int)(quarter + quarter / Math.Max(units, 1))));
    }

    public float Progress(int today) => Math.Clamp((float)(today - FirstDay) / (LastDay - FirstDay), 0, 1);
}
