using System.Diagnostics;
using Kestrava.Engine;
using Kestrava.Game.Map;

namespace Kestrava.Trials;

/// <summary>Measures what a day and a month of the game cost, and who takes the time.</summary>
public sealed class PhaseClock
{
    private readonly List<(string Name, PhaseTime Time)> _phases = [];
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
        .. _phases.OrderByDescending(phase => phase.Time.Total),
    ];

    public void MeasureDay(Action step)
    {
        var month = _time.Month;
        var start = Stopwatch.GetTimestamp();
        step();
        (_time.Month == month ? _days : _monthChanges).Add(Stopwatch.GetElapsedTime(start));
    }

    /// <summary>Takes apart what the listeners of an event cost, by their kind.</summary>
    private void Watch(EventList calendarEvent, string name)
    {
        var phases = new Dictionary<Type, PhaseTime>();
        calendarEvent.CallAll = listeners =>
        {
            // There are thousands a day: reading the clock once for each is enough.
            var start = Stopwatch.GetTimestamp();
            foreach (var listener in listeners)
            {
                Guarded.Run(listener);
                var end = Stopwatch.GetTimestamp();
                var kind = listener.Target!.GetType();
                if (!phases.TryGetValue(kind, out var phase))
                {
                    phases[kind] = phase = new PhaseTime();
                    _phases.Add(($"{name} {kind.Name}", phase));
                }
                phase.Add(Stopwatch.GetElapsedTime(start, end));
                start = end;
            }
        };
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
