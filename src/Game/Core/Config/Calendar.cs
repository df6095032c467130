namespace Kestrava.Game.Core;

/// <summary>The calendar of a period, and that of a saved game.</summary>
public sealed class TimeConfig
{
    public PeriodType periodType;
    public int startHour;
    public int startDay;
    public int startMonth;
    public int startYear;
    public float _maxTimeScale;
    public float _minimumTimeScale;
    public float _timeChangeStep;

    /// <summary>The calendar runs only in mode 3.</summary>
    public int timeMode;
}

/// <summary>A date of the running calendar.</summary>
public sealed class TimeData(int year, double month, double day)
{
    public int year = year;
    public double month = month;
    public double day = day;
}
