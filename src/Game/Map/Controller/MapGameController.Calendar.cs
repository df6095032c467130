using Kestrava.Game.Core;
using Kestrava.Game.Ui.Framework;
using Kestrava.Game.Ui.Hud;

namespace Kestrava.Game.Map;

/// <summary>Starts the calendar and its window.</summary>
public sealed partial class MapGameController
{
    internal TimeWindow? TimeWindow => _uIFactory.windowsGameHolder?.GetWindow<TimeWindow>(WindowId.Time);

    private TimeConfig PeriodTime => _staticDataService.TimeConfigs[(int)_gameData.selectedPeriodType];

    /// <summary>Gives time back to the game after a break.</summary>
    public void TimeOn() => TimeWindow?.TimeOn();

    private void OpenTimeWindowSetDefaultTime() => OpenTimeWindow(PeriodTime, PeriodTime.startDay, PeriodTime.startMonth, PeriodTime.startYear);

    private void OpenTimeWindow(TimeConfig time, int day, int month, int year)
    {
        TimeWindow?.Open();
        timeService.InitTime(
            map,
            this,
            _uIFactory,
            _gameData,
            time.timeMode,
            time.startHour,
            day,
            month,
            year,
            PeriodTime._minimumTimeScale,
            PeriodTime._maxTimeScale);
    }
}
