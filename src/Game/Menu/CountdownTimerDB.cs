namespace Kestrava.Game.Menu;

/// <summary>Refills the tickets for battles: a day after the player has used one, he has three again.</summary>
public sealed class CountdownTimerDB(IGameData gameData)
{
    private const float _countdownTimeDB = 86400;
    private const int _defaulCountDB = 3;

    private readonly SavedCountdown _countdown = new("ActiveTimerDB", "TimerStringDB", _countdownTimeDB);

    /// <summary>How long the player has to wait. When he need not wait, the tickets that he lacks are given now.</summary>
    public TimeSpan? Look()
    {
        var left = _countdown.Left;
        if (left > TimeSpan.Zero)
            return left;
        if (left is not null)
            _countdown.End();
        if (gameData.battle.Value < _defaulCountDB)
            gameData.ChangeBattle(_defaulCountDB - gameData.battle.Value, true);
        return null;
    }

    /// <summary>The player has used a ticket.</summary>
    public void StartCountdownTimer()
    {
        if (gameData.battle.Value < _defaulCountDB && _countdown.Left is not { Ticks: > 0 })
            _countdown.Start();
    }
}
