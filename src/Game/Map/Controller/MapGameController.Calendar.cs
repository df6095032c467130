using Kestrava.Game.Core;

namespace Kestrava.Game.Map;

/// <summary>Starts the calendar and its window.</summary>
public sealed partial class MapGameController
{
    /// <summary>Gives time back to the game after a break.</summary>
    public void TimeOn() => Services.Screen.TimeOn();

    internal void OpenTimeWindowSetDefaultTime() => OpenTimeWindow(Period.startYear, Period.startMonth, Period.startDay);

    internal void OpenTimeWindowSetSavedTime(TimeConfig timeData) => OpenTimeWindow(timeData.startYear, timeData.startMonth, timeData.startDay);

    internal void OpenTimeWindowSetCampaignTime(MissionData mission) => OpenTimeWindow(mission.startYear, mission.startMonth, mission.startDay);

    private TimeConfig Period => Services.StaticData.TimeConfigs[(int)Services.GameData.selectedPeriodType];

    private void OpenTimeWindow(int year, int month, int day)
    {
        Services.Screen.OpenClock();
        Services.Time.InitTime(map, this, Period, new TimeData(year, month, day));
    }
}
