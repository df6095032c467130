using Kestrava.Game.Core;
using Kestrava.Game.Ui.Framework;
using Kestrava.Game.Ui.Hud;

namespace Kestrava.Game.Map;

/// <summary>Starts the calendar and its window.</summary>
public sealed partial class MapGameController
{
    internal TimeWindow? TimeWindow => Services.UIFactory.windowsGameHolder?.GetWindow<TimeWindow>();

    /// <summary>Gives time back to the game after a break.</summary>
    public void TimeOn() => TimeWindow?.TimeOn();

    internal void OpenTimeWindowSetDefaultTime() => OpenTimeWindow(Period.startYear, Period.startMonth, Period.startDay);

    internal void OpenTimeWindowSetSavedTime(TimeConfig timeData) => OpenTimeWindow(timeData.startYear, timeData.startMonth, timeData.startDay);

    private TimeConfig Period => Services.StaticData.TimeConfigs[(int)Services.GameData.selectedPeriodType];

    private void OpenTimeWindow(int year, int month, int day)
    {
        TimeWindow?.Open();
        Services.Time.InitTime(map, this, TimeWindow, Period, new TimeData(year, month, day));
    }
}
