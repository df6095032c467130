using Kestrava.Game.Core;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Tools;

/// <summary>Each period has its calendar.</summary>
internal static class CalendarRules
{
    public static void Check(StaticDataService data, DataReport report)
    {
        report.Require(data.TimeConfigs.Count == Enum.GetValues<PeriodType>().Length, "time.json: there must be one calendar for each period.");
        for (var place = 0; place < data.TimeConfigs.Count; place++)
        {
            var calendar = data.TimeConfigs[place];
            report.Require((int)calendar.periodType == place, $"time.json: {calendar.periodType} is not in the order of the periods.");
            report.Require(
                $"Period{calendar.startYear}" == calendar.periodType.ToString(),
                $"time.json: {calendar.periodType} starts in {calendar.startYear}.");
            report.Require(
                calendar._minimumTimeScale > 0 && calendar._maxTimeScale > calendar._minimumTimeScale,
                $"time.json: fast play of {calendar.periodType} is not faster than normal play.");
            report.Require(
                DateRules.IsDate(calendar.startDay, calendar.startMonth, calendar.startYear),
                $"time.json: {calendar.periodType} starts on no day of the calendar.");
        }
    }
}
