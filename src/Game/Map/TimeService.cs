using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Menu;
using Kestrava.Game.Ui.Framework;
using Kestrava.Game.Ui.Hud;

namespace Kestrava.Game.Map;

public sealed class TimeService : ITimeService
{
    private const double TimePerDay = 2;
    private const int RunningTimeMode = 3;

    private static readonly string[] _monthNames =
        ["Jan", "Feb", "Mar", "Apr", "May", "Jun", "Jul", "Aug", "Sep", "Oct", "Nov", "Dec"];

    private TimeWindow? _timeWindow;
    private WorldMap? _map;
    private MapGameController? _mapGameController;
    private IGameData? _gameData;
    private bool _isTimeInited;
    private float _maxTimeScale;
    private float _minimumTimeScale;
    private float _currentTimeScale;
    private int _timeMode;
    private int _hour;

    // Time that has passed of the present day.
    private double _second;
    private float _currentFastPlayMaxMonthAccess;

    public int Year { get; private set; }

    public int Month { get; private set; }

    public int Day { get; private set; }

    public int AllDayCounter { get; private set; }

    public bool isPause { get; private set; }

    public bool isFastPlay { get; private set; }

    public float fastPlayMaxMonthAccess => 24;

    public bool IsFastPlayAccess { get; private set; }

    public EventList NewMonthEvent { get; } = new();

    public EventList NewYearEvent { get; } = new();

    public EventList NewDayEvent { get; } = new();

    public EventList<float> OnUpdateFastPlayAccessEvent { get; } = new();

    // A game that is still being set up has no months yet.
    private bool IsGameReady => _mapGameController is { isSaveGameFinishedIniting: true };

    public void InitTime(
        WorldMap map,
        MapGameController mapGameController,
        IUIFactory uiFactory,
        IGameData gameData,
        int timeMode,
        int startHour,
        int startDay,
        int startMonth,
        int startYear,
        float minScale,
        float maxScale)
    {
        _map = map;
        _mapGameController = mapGameController;
        _gameData = gameData;
        _timeMode = timeMode;
        _hour = startHour;
        SetYear(startYear);
        Month = startMonth;
        SetDay(startDay);
        _minimumTimeScale = minScale;
        _maxTimeScale = maxScale;
        _isTimeInited = true;

        _timeWindow = uiFactory.windowsGameHolder?.GetWindow<TimeWindow>(WindowId.Time);
        _timeWindow?.OnFastTimeScaleEvent.Add(FastPlayTimeScale);
        _timeWindow?.OnNormalTimeScaleEvent.Add(NormalPlayTimeScale);
        ShowDate();
    }

    public void UpdateTime()
    {
        if (isPause || !_isTimeInited || _timeMode != RunningTimeMode)
            return;
        _second += Clock.FrameTime * _map!.TimeSpeed;
        while (_second >= TimePerDay)
        {
            _second -= TimePerDay;
            AdvanceOneDay();
        }
    }

    public void OnPause(bool isPause)
    {
        _map ??= WorldMap.Current;
        this.isPause = isPause;
        if (_map is not null)
            _map.IsPaused = isPause;
        if (isPause)
            _timeWindow?.CheckIfIsPause();
        else
            UseSpeed(_currentTimeScale == 0 ? _minimumTimeScale : _currentTimeScale);
    }

    public void NormalPlayTimeScale() => Play(_minimumTimeScale, isFast: false);

    public void FastPlayTimeScale() => Play(_maxTimeScale, isFast: true);

    public void StartFastPlayAccess()
    {
        IsFastPlayAccess = true;
        _currentFastPlayMaxMonthAccess = fastPlayMaxMonthAccess;
    }

    public int GetMonthCountFromStartGame()
    {
        _gameData ??= AllServices.Container.Single<IGameData>();
        if (_gameData is null || !_isTimeInited)
            return 0;
        return (Year - FirstYear(_gameData.selectedPeriodType)) * 12 + Month;
    }

    public TimeConfig GetCurrentTimeData() => new()
    {
        timeMode = _timeMode,
        startHour = _hour,
        startDay = Day,
        startMonth = Month,
        startYear = Year,
        _maxTimeScale = _maxTimeScale,
        _minimumTimeScale = _minimumTimeScale,
    };

    public void Clear()
    {
        _timeWindow?.OnFastTimeScaleEvent.Remove(FastPlayTimeScale);
        _timeWindow?.OnNormalTimeScaleEvent.Remove(NormalPlayTimeScale);
        IsFastPlayAccess = false;
        _isTimeInited = false;
        (_map, _mapGameController, _timeWindow) = (null, null, null);
    }

    private static int FirstYear(PeriodType period) => period switch
    {
        PeriodType.Period1990 => 1990,
        PeriodType.Period1960 => 1960,
        _ => 2025,
    };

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
        if (Day >= RollingDay())
        {
            Month++;
            SetDay(1);
        }
        if (Month > 12)
        {
            Month = 1;
            SetYear(Year + 1);
        }
        ShowDate();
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
        NewDayEvent.Raise();
        AllDayCounter++;
        if (day != 1 || !IsGameReady)
            return;
        NewMonthEvent.Raise();
        UpdateFastPlayAccess();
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
        if (_currentFastPlayMaxMonthAccess > 0)
        {
            _currentFastPlayMaxMonthAccess--;
            OnUpdateFastPlayAccessEvent.Raise(_currentFastPlayMaxMonthAccess);
            return;
        }
        _timeWindow?.OnPLay();
        _timeWindow?.FinishFastPlay();
        IsFastPlayAccess = false;
    }

    private void ShowDate()
    {
        if (_timeWindow is not null && _timeMode == RunningTimeMode)
            _timeWindow.calendarTxt = $"{_monthNames[Month - 1]} {Day} {Year}";
    }
}
