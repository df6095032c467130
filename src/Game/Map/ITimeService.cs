using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Map;

/// <summary>
/// The calendar of the running game. Its three events drive every daily, monthly and yearly step of the world;
/// who listens unsubscribes when its own game ends.
/// </summary>
public interface ITimeService : IPlayedService
{
    int Year { get; }

    /// <summary>1 to 12; 13 while the month event of a January runs, as the year changes after it.</summary>
    int Month { get; }

    int Day { get; }

    /// <summary>Days that have begun since the program started.</summary>
    int AllDayCounter { get; }

    bool isPause { get; }

    bool isFastPlay { get; }

    /// <summary>Months have been played since the game began or was loaded: the player would miss them.</summary>
    bool HasMuchToLose { get; }

    /// <summary>The months of fast play that one purchase grants.</summary>
    float fastPlayMaxMonthAccess { get; }

    /// <summary>The months of fast play that are still paid for, with the one that runs.</summary>
    float FastPlayMonths { get; set; }

    bool IsFastPlayAccess { get; }

    EventList NewMonthEvent { get; }

    EventList NewYearEvent { get; }

    EventList NewDayEvent { get; }

    /// <summary>The date is another one, also when a game begins.</summary>
    EventList OnDateChanged { get; }

    /// <summary>Time has been stopped.</summary>
    EventList OnPaused { get; }

    /// <summary>The bought months of fast play have run out.</summary>
    EventList OnFastPlayOver { get; }

    /// <summary>Raised each month with the months of fast play that are left.</summary>
    EventList<float> OnUpdateFastPlayAccessEvent { get; }

    /// <summary>Begins the calendar of a game on a date of its period. Time stands still until the time window starts it.</summary>
    void InitTime(WorldMap map, MapGameController mapGameController, TimeConfig period, TimeData start);

    /// <summary>The present date and speeds, as saved games keep them.</summary>
    TimeConfig GetCurrentTimeData();

    void OnPause(bool isPause);

    void FastPlayTimeScale();

    /// <summary>Lets the time of one frame pass.</summary>
    void UpdateTime();

    /// <summary>Months since the period's first year; its first January is month 1. The clock of cooldowns and ages.</summary>
    int GetMonthCountFromStartGame();

    void NormalPlayTimeScale();

    void StartFastPlayAccess();

    /// <summary>What fast play costs, and whether the player can pay it.</summary>
    Permission MayBuyFastPlay();

    /// <summary>Pays for <see cref="fastPlayMaxMonthAccess"/> months of fast play. A refusal costs nothing.</summary>
    Permission BuyFastPlay();
}
