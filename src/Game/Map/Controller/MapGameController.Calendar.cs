using Kestrava.Game.Core;
using Kestrava.Game.Ui.Framework;
using Kestrava.Game.Ui.Hud;

namespace Kestrava.Game.Map;

/// <summary>Starts the calendar and its window.</summary>
public sealed partial class MapGameController
{
    internal TimeWindow? TimeWindow => _uIFactory.windowsGameHolder?.GetWindow<TimeWindow>(WindowId.Time);

    /// <summary>Gives time back to the game after a break.</summary>
    public void TimeOn() => TimeWindow?.TimeOn();

    private void OpenTimeWindowSetDefaultTime()
    {
        var period = _staticDataService.TimeConfigs[(int)_gameData.selectedPeriodType];
        TimeWindow?.Open();
        timeService.InitTime(map, this, TimeWindow, period, new TimeData(period.startYear, period.startMonth, period.startDay));
    }
}
