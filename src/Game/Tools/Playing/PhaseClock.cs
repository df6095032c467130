using System.Diagnostics;
using Kestrava.Engine;
using Kestrava.Game.Map;

namespace Kestrava.Game.Tools.Playing;

/// <summary>Measures what a day and a month of the game cost, and who takes the time.</summary>
public sealed class PhaseClock
{
    private readonly Dictionary<string, PhaseTime> _phases = [];
    private readonly PhaseTime _days = new();
    private readonly PhaseTime _monthChanges = new();
    private readonly ITimeService _time;

    public PhaseClock(ITimeService time)
    {
        _time = time;
        Watch(time.NewDayEvent, "day");
        Watch(time.NewMonthEvent, "month");
        Watch(time.NewYearEvent, "year");
    }

    /// <summary>
    /// Whole days, those on which a month began apart, then what each listener of the calendar took of them, the longest
    /// first.
    /// </summary>
    public IEnumerable<(string Name, PhaseTime Time)> All =>
    [
        ("a day", _days),
        ("a day with a new month", _monthChanges),
        .. _phases.Select(phase => (phase.Key, phase.Value)).OrderByDescending(phase => phase.Value.Total),
    ];

    public void MeasureDay(Action step)
    {
        var month = _time.Month;
        var start = Stopwatch.GetTimestamp();
        step();
        (_time.Month == month ? _days : _monthChanges).Add(Stopwatch.GetElapsedTime(start));
    }

    private void Watch(EventList calendarEvent, string name) => calendarEvent.Call = listener =>
    {
        var start = Stopwatch.GetTimestamp();
        Guarded.Run(listener);
        Find($"{name} {listener.Method.DeclaringType!.Name}").Add(Stopwatch.GetElapsedTime(start));
    };

    private PhaseTime Find(string name)
    {
        if (!_phases.TryGetValue(name, out var phase))
            _phases[name] = phase = new PhaseTime();
        return phase;
    }
}

public sealed class PhaseTime
{
    public int Count { get; private set; }

    public TimeSpan Total { get; private set; }

    public TimeSpan Longest { get; private set; }

    public TimeSpan Average => Count == 0 ? TimeSpan.Zero : Total / Count;

    internal void Add(TimeSpan time)
    {
        Count++;
        Total += time;
        Longest = time > Longest ? time : Longest;
    }
}
