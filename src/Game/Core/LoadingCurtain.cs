using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Engine;

namespace Kestrava.Game.Core;

/// <summary>The screen that covers every change of scene: how far the loading is, and a hint to read meanwhile.</summary>
public sealed partial class LoadingCurtain : Component
{
    private const float FadeStep = 0.04f;

    private bool _isActive;

    /// <summary>1 covers everything, 0 is gone.</summary>
    [ObservableProperty]
    public partial float Alpha { get; private set; }

    /// <summary>From 0 to 1.</summary>
    [ObservableProperty]
    public partial float Progress { get; private set; }

    [ObservableProperty]
    public partial string LoadingText { get; set; } = "";

    [ObservableProperty]
    public partial string HintText { get; set; } = "";

    public void Show()
    {
        if (!_isActive)
        {
            _isActive = true;
            Owner.SetActive(true);
        }
        Alpha = 1;
    }

    public void ShowLoadingProgress(float value) => Progress = value;

    /// <summary>Fades out within about a second.</summary>
    public void Hide() => StartRoutine(FadeOut());

    private IEnumerator<Wait> FadeOut()
    {
        while (Alpha > 0)
        {
            Alpha -= FadeStep;
            yield return Wait.Seconds(FadeStep);
        }
        _isActive = false;
        Owner.SetActive(false);
    }
}
