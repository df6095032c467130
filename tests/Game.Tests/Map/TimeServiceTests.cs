using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Map;

namespace Kestrava.Game.Tests.Map;

public sealed class TimeServiceTests : GameTest
{
    private readonly TimeService _time = new();
    private readonly List<string> _events = [];
    private readonly MapGameController _controller;
    private readonly WorldMap _map;

    public TimeServiceTests()
    {
        StartToMenu();
        _map = TinyMap.Start();
        _controller = new SceneObject("controller").AddComponent<MapGameController>();
        _time.NewDayEvent.Add(() => _events.Add($"day {_time.Day}.{_time.Month}"));
        _time.NewMonthEvent.Add(() => _events.Add($"month {_time.Month} {_time.Year} #{_time.GetMonthCountFromStartGame()}"));
        _time.NewYearEvent.Add(() => _events.Add($"year {_time.Year}"));
    }

    [Theory]
    [InlineData(30, 1, 1990, "day 31.1, day 1.2, month 2 1990 #2")]
    [InlineData(28, 2, 1990, "day 29.2, day 1.3, month 3 1990 #3")]
    [InlineData(28, 2, 1992, "day 29.2")]
    [InlineData(29, 2, 1992, "day 30.2, day 1.3, month 3 1992 #27")]
    [InlineData(29, 4, 1990, "day 30.4, day 1.5, month 5 1990 #5")]
    [InlineData(30, 12, 1990, "day 31.12, day 1.13, month 13 1990 #13, year 1991")]
    public void A_month_rolls_over_on_the_day_after_its_last(int day, int month, int year, string expected)
    {
        Start(day, month, year);
        Pass(2);
        Assert.Equal(expected, string.Join(", ", _events));
        Assert.InRange(_time.Month, 1, 12);
    }

    [Fact]
    public void A_long_frame_passes_several_days_and_a_failing_listener_stops_none_of_them()
    {
        Start(1, 1, 1990);
        _time.NewDayEvent.Add(() => throw new InvalidOperationException("listener"));
        _time.NewDayEvent.Add(() => _events.Add("last"));
        Pass(5);
        Assert.Equal(["day 2.1", "last", "day 3.1", "last"], _events);
        Pass(1.1f);
        Assert.Equal(4, _time.Day);
        ExpectErrors("listener", "listener", "listener");
    }

    [Fact]
    public void Time_stands_still_in_a_pause_and_until_the_game_stands_no_month_begins()
    {
        Start(30, 1, 1990);
        _time.OnPause(true);
        Assert.True(_map.IsPaused);
        Pass(10);
        Assert.Empty(_events);

        _time.OnPause(false);
        _controller.isSaveGameFinishedIniting = false;
        Pass(2);
        Assert.Equal(["day 31.1", "day 1.2"], _events);
    }

    [Fact]
    public void Fast_play_is_granted_for_24_months()
    {
        Start(1, 1, 1990);
        var left = new List<float>();
        _time.OnUpdateFastPlayAccessEvent.Add(left.Add);
        _time.StartFastPlayAccess();
        while (_time.Year < 1992)
            Pass(2.1f);
        Assert.Equal(Enumerable.Range(0, 24).Reverse().Select(month => (float)month), left);
        Assert.True(_time.IsFastPlayAccess);
        while (_time.Month < 2)
            Pass(2.1f);
        Assert.False(_time.IsFastPlayAccess);
    }

    [Fact]
    public void The_game_is_saved_twice_a_year_once_seven_months_were_played()
    {
        var saves = new List<string>();
        Log.Written += Note;
        Start(1, 1, 1990);
        while (_time.Year < 1992)
            Pass(2.1f);
        Log.Written -= Note;
        Assert.Equal(["CheckAutosave 1 1991", "CheckAutosave 6 1991"], saves);

        void Note(LogLevel level, string message)
        {
            if (message.StartsWith("CheckAutosave", StringComparison.Ordinal))
                saves.Add($"{message} {_time.Year}");
        }
    }

    private void Start(int day, int month, int year)
    {
        var period = new TimeConfig { startYear = 1990, _minimumTimeScale = 1, _maxTimeScale = 4 };
        _time.InitTime(_map, _controller, period, new TimeData(year, month, day));
        _time.OnPause(false);
        _controller.isSaveGameFinishedIniting = true;
        _events.Clear();
    }

    /// <summary>Lets one frame pass in which the calendar gains the given time; a day takes 2.</summary>
    private void Pass(float time)
    {
        _map.TimeSpeed = time / Clock.FrameTime;
        _time.UpdateTime();
    }
}
