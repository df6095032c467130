using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Engine;

namespace Kestrava.Ui.Hud;

/// <summary>A figure of the main screen as it is written there.</summary>
public sealed partial class HudFigure(Component screen) : ObservableObject
{
    private const float FreshSeconds = 0.6f;

    private Routine? _freshness;

    [ObservableProperty]
    public partial string Text { get; private set; } = "";

    /// <summary>A change for the better, or none at all.</summary>
    [ObservableProperty]
    public partial bool IsGain { get; private set; }

    [ObservableProperty]
    public partial bool IsLoss { get; private set; }

    /// <summary>It has just been replaced, which should catch the eye.</summary>
    [ObservableProperty]
    public partial bool IsFresh { get; private set; }

    public void Show(string text) => Text = text;

    /// <summary>Shows an amount and draws the eye to it if it reads differently now.</summary>
    public void Replace(string text)
    {
        if (text == Text)
            return;
        Text = text;
        _freshness?.Stop();
        IsFresh = false;
        if (screen.IsActiveAndEnabled)
            _freshness = screen.StartRoutine(BeFresh());
    }

    /// <summary>Shows what a month brings or takes.</summary>
    public void ShowChange(float change, string text)
    {
        IsLoss = change < 0;
        IsGain = !IsLoss;
        Text = IsLoss ? text : "+" + text;
    }

    private IEnumerator<Wait> BeFresh()
    {
        IsFresh = true;
        yield return Wait.RealSeconds(FreshSeconds);
        IsFresh = false;
    }
}
