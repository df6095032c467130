namespace Kestrava.Game.Core;

/// <summary>The calendar of a period.</summary>
public sealed class TimeConfig
{
    public PeriodType periodType;
    [Optional] public int startHour;
    public int startDay;
    public int startMonth;
    public int startYear;

    // The speeds of fast and of normal play
    public float _maxTimeScale;
    public float _minimumTimeScale;

    [Optional] public float _timeChangeStep;
    [Optional] public int timeMode;
}

/// <summary>A date of the running calendar.</summary>
public readonly record struct TimeData(int year, int month, int day)
{
    private static readonly LocalizedText _date = new("month.date");
    private static readonly LocalizedText _day = new("month.day");
    private static readonly LocalizedText _monthOfYear = new("month.ofYear");

    /// <summary>As the clock of the game shows it, in the order that the player's language wants.</summary>
    public string Text => string.Format(_date[Languages.OfPlayer], MonthText, day, year);

    /// <summary>The number of the day, as a date in the player's language has it.</summary>
    public string DayText => string.Format(_day[Languages.OfPlayer], day);

    public string MonthText => new LocalizedText($"month.{month}")[Languages.OfPlayer];

    /// <summary>Some languages go from the year over the month to the day.</summary>
    public static bool IsMonthFirst => _monthOfYear[Languages.OfPlayer].StartsWith("{1}", StringComparison.Ordinal);

    public string MonthOfYearText => string.Format(_monthOfYear[Languages.OfPlayer], MonthText, year);
}
