using System.Globalization;
using Kestrava.Engine;

namespace Kestrava.Game.Menu;

/// <summary>Refills the tickets for battles: a day after the player has used one, he has three again.</summary>
public sealed class CountdownTimerDB(IGameData gameData)
{
    private const string isActiveTimerStringDB = "ActiveTimerDB";
    private const string timerStringDB = "TimerStringDB";
    private const float _countdownTimeDB = 86400;
    private const int _defaulCountDB = 3;

    /// <summary>How long the player has to wait; nothing while nobody waits. Tickets that are due are given now.</summary>
    public TimeSpan? Look()
    {
        if (Preferences.GetInt(isActiveTimerStringDB) != 1)
            return null;
        var left = GetSecondsLeft();
        if (left > 0)
            return TimeSpan.FromSeconds(left);
        Preferences.SetInt(isActiveTimerStringDB, 0);
        if (gameData.battle.Value < _defaulCountDB)
            gameData.ChangeBattle(_defaulCountDB - gameData.battle.Value, true);
        return null;
    }

    /// <summary>The player has used a ticket.</summary>
    public void StartCountdownTimer()
    {
        if (gameData.battle.Value >= _defaulCountDB || Look() is not null)
            return;
        var now = Clock.Now.ToString("o", CultureInfo.InvariantCulture);
        Preferences.SetRecord(timerStringDB, new CountDownSave { saveCountDownTime = _countdownTimeDB, savedTime = now });
        Preferences.SetInt(isActiveTimerStringDB, 1);
        Preferences.Flush();
    }

    /// <summary>A clock that was set back makes nobody wait longer than a day; a record that can't be read is none.</summary>
    private static double GetSecondsLeft()
    {
        if (Preferences.GetRecord<CountDownSave>(timerStringDB) is not { } save
            || !DateTimeOffset.TryParse(save.savedTime, CultureInfo.InvariantCulture, out var savedTime))
            return 0;
        return Math.Min(save.saveCountDownTime - (Clock.Now - savedTime).TotalSeconds, _countdownTimeDB);
    }
}
