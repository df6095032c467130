using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Game.Tactical;
using Kestrava.Game.Ui.Framework;

namespace Kestrava.Game.Ui.Tactical;

/// <summary>How the battle has ended, and the way out of it.</summary>
public sealed partial class FinishCombatWindow : WindowBase
{
    private Action? _leave;

    public FinishCombatWindow() : base(WindowId.TurnBaseFinish) => ContinueButton = new AnimatedButton(this, LoadMainScene);

    public AnimatedButton ContinueButton { get; }

    [ObservableProperty]
    public partial bool IsWin { get; private set; }

    /// <summary>What a battle from the menu has earned; nothing after one on the map.</summary>
    [ObservableProperty]
    public partial DirectBattleResult? Result { get; private set; }

    public void Show(bool isWin, DirectBattleResult? result, Action leave)
    {
        (IsWin, Result, _leave) = (isWin, result, leave);
        if (isWin)
            ClientMusicPlayer.PlayCombatWinSound();
        else
            ClientMusicPlayer.PlayCombatDefeatSound();
        Open();
    }

    private void LoadMainScene()
    {
        var leave = _leave;
        _leave = null;
        Close();
        leave?.Invoke();
    }
}
