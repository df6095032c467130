namespace Kestrava.Game.Core;

/// <summary>The calendar of a period.</summary>
public sealed class TimeConfig
{
    public PeriodType periodType;
    public int startDay;
    public int startMonth;
    public int startYear;

    // The speeds of fast and of normal play
    public float _maxTimeScale;
    public float _minimumTimeScale;
}

/// <summary>A date of the running calendar.</summary>
public readonly record struct TimeData(int year, int month, int day);
