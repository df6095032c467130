/*
 * Turns frame time into calendar days and tells the rest of the game when a day, month or year
 * begins. InitTime must come first, since it supplies the map, the controller and the speeds; then
 * UpdateTime gathers scaled time, and AdvanceOneDay carries each full day through SetDay and
 * SetYear, which raise the events. Month and year events wait until the game is set up, while day
 * events do not. Fast play is granted in months and used up at each month's start.
 */
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Country;

namespace Kestrava.Game.Map;

public sealed class TimeService : ITimeService
{
    private const double TimePerDay = 2;
    private const int FewestMonthsToMiss = 7;
    private const int GoldForFastPlay = 10;

    /// <summary>The only one of four modes in which the calendar runs.</summary>
    private const int CalendarMode = 3;

    private WorldMap? _map;
    private MapGameController? _mapGameController;
    private TimeConfig? _period;
    private float _currentTimeScale;

    // Time that has passed of the present day.
    private double _second;

    // Since this game was begun or loaded.
    private int _playedMonthThisGame;

    public int Year { get; private set; }

    public int Month { get; private set; }

    public int Day { get; private set; }

    public int AllDayCounter { get; private set; }

    public bool HasMuchToLose => _playedMonthThisGame >= FewestMonthsToMiss;

    public bool isPause { get; private set; }

    public bool isFastPlay { get; private set; }

    public float fastPlayMaxMonthAccess => 24;

    public float FastPlayMonths { get; set; }

    public bool IsFastPlayAccess => FastPlayMonths > 0;

    public EventList NewMonthEvent { get; } = new();

    public EventList NewYearEvent { get; } = new();

    public EventList NewDayEvent { get; } = new();

    public EventList OnDateChanged { get; } = new();

    public EventList OnPaused { get; } = new();

    public EventList OnFastPlayOver { get; } = new();

    public EventList<float> OnUpdateFastPlayAccessEvent { get; } = new();

    // A game that is still being set up has no months yet.
    private bool IsGameReady => _mapGameController is { isSaveGameFinishedIniting: true };

    /// <summary>
    /// The fields are set before the date, because SetYear and SetDay ask the controller whether
    /// month and year events may be raised. Year and Month precede SetDay, which builds the log
    /// date from them.
    /// </summary>
    public void InitTime(WorldMap map, MapGameController mapGameController, TimeConfig period, TimeData start)
    {
        (_map, _mapGameController, _period) = (map, mapGameController, period);
        _currentTimeScale = period._minimumTimeScale;
        _second = 0;
        isPause = map.IsPaused = true;
        SetYear(start.year);
        Month = start.month;
        SetDay(start.day);
        OnDateChanged.Raise();
    }

    public TimeConfig GetCurrentTimeData() => new()
    {
        startDay = Day,
        startMonth = Month,
        startYear = Year,
        _maxTimeScale = _period?._maxTimeScale ?? 0,
        _minimumTimeScale = _period?._minimumTimeScale ?? 0,
        timeMode = CalendarMode,
    };

    public void UpdateTime()
    {
        if (isPause || _map is not { IsStill: false } map)
            return;
        _second += Clock.FrameTime * map.TimeSpeed;
        // A long frame can hold several days: with 4.2 gathered, two days pass and 0.2 stays for
        // the next frame.
        while (_second >= TimePerDay)
        {
            _second -= TimePerDay;
            AdvanceOneDay();
        }
    }

    public void OnPause(bool isPause)
    {
        this.isPause = isPause;
        if (_map is not null)
            _map.IsPaused = isPause;
        // Only pausing raises an event; going on restores the speed last chosen.
        if (isPause)
            OnPaused.Raise();
        else
            UseSpeed(_currentTimeScale);
    }

    public void NormalPlayTimeScale() => Play(_period!._minimumTimeScale, isFast: false);

    public void FastPlayTimeScale() => Play(_period!._maxTimeScale, isFast: true);

    /// <summary>
    /// The extra month covers the one in progress: 25 falls to 24 at the next month's start, and
    /// the 25th start ends access after 24 full months.
    /// </summary>
    public void StartFastPlayAccess() => FastPlayMonths = fastPlayMaxMonthAccess + 1;

    public Permission MayBuyFastPlay() => _mapGameController!.countryEconomy.MayPay(ResourceValueSimple.Of(ResourceType.Gold, GoldForFastPlay));

    public Permission BuyFastPlay()
    {
        var permission = MayBuyFastPlay();
        if (permission.IsGiven)
        {
            _mapGameController!.countryEconomy.Pay(permission.Price);
            StartFastPlayAccess();
        }
        return permission;
    }

    /// <summary>
    /// Counts from January of the period's start year, whatever the start month: with 2020, March
    /// 2021 gives 12 + 3 = 15.
    /// </summary>
    public int GetMonthCountFromStartGame() => _period is null ? 0 : (Year - _period.startYear) * 12 + Month;

    public void Clear()
    {
        FastPlayMonths = 0;
        _playedMonthThisGame = 0;
        Log.GameDate = null;
        (_map, _mapGameController, _period) = (null, null, null);
    }

    private void Play(float speed, bool isFast)
    {
        isPause = false;
        isFastPlay = isFast;
        if (_map is not null)
            _map.IsPaused = false;
        UseSpeed(speed);
    }

    private void UseSpeed(float speed)
    {
        _currentTimeScale = speed;
        if (_map is not null)
            _map.TimeSpeed = speed;
    }

    private void AdvanceOneDay()
    {
        SetDay(Day + 1);
        // From 29 April the step reaches day 30, the rolling day, and goes straight on to 1 May,
        // so NewDayEvent is raised twice.
        if (Day >= RollingDay())
        {
            Month++;
            CheckAutosave();
            SetDay(1);
        }
        // After December Month is 13 until here, so the day and month events come before the year
        // event.
        if (Month > 12)
        {
            Month = 1;
            SetYear(Year + 1);
        }
        OnDateChanged.Raise();
    }

    /// <summary>The day that begins only to turn into the first of the next month.</summary>
    private int RollingDay() => Month switch
    {
        2 => Year % 4 == 0 && Year % 100 != 0 ? 30 : 29,
        4 or 6 or 9 or 11 => 30,
        _ => 31,
    };

    private void SetDay(int day)
    {
        Day = day;
        var month = new GameMonth(Year, Month);
        Log.GameDate = $"{month.Year}-{month.Month:00}-{day:00}";
        NewDayEvent.Raise();
        // Raised after the event, so listeners still see the count without this day.
        AllDayCounter++;
        if (day != 1 || !IsGameReady)
            return;
        _playedMonthThisGame++;
        NewMonthEvent.Raise();
        UpdateFastPlayAccess();
    }

    /// <summary>Twice a year.</summary>
    private void CheckAutosave()
    {
        // Month has already moved on, so 2 and 7 stand for the end of January and of June.
        if (Month is not (2 or 7) || !HasMuchToLose || !IsGameReady)
            return;
        Log.Info($"CheckAutosave {Month - 1}");
        _mapGameController!.AutoSave();
    }

    private void SetYear(int year)
    {
        Year = year;
        if (IsGameReady)
            NewYearEvent.Raise();
    }

    private void UpdateFastPlayAccess()
    {
        if (!IsFastPlayAccess)
            return;
        FastPlayMonths--;
        if (IsFastPlayAccess)
        {
            // Leaves out the month in progress: when 1 is left, 0 is reported.
            OnUpdateFastPlayAccessEvent.Raise(FastPlayMonths - 1);
            return;
        }
        OnFastPlayOver.Raise();
    }
}
