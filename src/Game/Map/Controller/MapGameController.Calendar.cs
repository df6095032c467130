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

    internal void OpenTimeWindowSetDefaultTime()
    {
        var period = Services.StaticData.TimeConfigs[(int)Services.GameData.selectedPeriodType];
        TimeWindow?.Open();
        Services.Time.InitTime(map, this, TimeWindow, period, new TimeData(period.startYear, period.startMonth, period.startDay));
    }
}
