using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Engine;
using Kestrava.Game.Speech;
using Kestrava.Game.Tactical;
using Kestrava.Ui.Framework;

namespace Kestrava.Ui.Tactical;

/// <summary>How the battle has ended, and the way out of it.</summary>
public sealed partial class FinishCombatWindow : WindowBase
{
    // Long enough to see the last unit go up in smoke.
    private const float SecondsOfLastHit = 1.3f;

    private Action? _leave;

    public FinishCombatWindow() : base(WindowId.TurnBaseFinish) => ContinueButton = new AnimatedButton(this, LoadMainScene);

    public AnimatedButton ContinueButton { get; }

    /// <summary>The battlefield has been seen as it was at the end.</summary>
    [ObservableProperty]
    public partial bool IsShown { get; private set; }

    [ObservableProperty]
    public partial bool IsWin { get; private set; }

    /// <summary>What a battle from the menu has earned; nothing after one on the map.</summary>
    [ObservableProperty]
    public partial DirectBattleResult? Result { get; private set; }

    public void Show(bool isWin, DirectBattleResult? result, Action leave)
    {
        (IsShown, IsWin, Result, _leave) = (false, isWin, result, leave);
        if (isWin)
            ClientMusicPlayer.PlayCombatWinSound();
        else
            ClientMusicPlayer.PlayCombatDefeatSound();
        Open();
        StartRoutine(Appear());
    }

    private IEnumerator<Wait> Appear()
    {
        yield return Wait.RealSeconds(SecondsOfLastHit);
        IsShown = true;
    }

    private void LoadMainScene()
    {
        var leave = _leave;
        _leave = null;
        Close();
        leave?.Invoke();
    }
}
