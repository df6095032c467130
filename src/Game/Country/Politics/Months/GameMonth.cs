namespace Kestrava.Game.Country;

/// <summary>
/// A month of the calendar. While a January begins, the calendar still shows the old year and month 13: that is the same
/// month here.
/// </summary>
public readonly record struct GameMonth
{
    public GameMonth(int year, int month) => AbsMonth = year * 12 + month - 1;

    /// <summary>The months since the year 0; what the fields named so hold.</summary>
    public int AbsMonth { get; }

    public int Year => AbsMonth / 12;

    public int Month => AbsMonth % 12 + 1;

    public GameMonth AddMonths(int months) => new(Year, Month + months);
}
