using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Engine;

namespace Kestrava.Game.Ui.Framework.PopUps;

/// <summary>A short text that goes by itself.</summary>
public partial class ToastPopUp : Component
{
    private const float FadeStep = 0.03f;

    [ObservableProperty]
    public partial string Description { get; private set; } = "";

    [ObservableProperty]
    public partial float Alpha { get; private set; }

    public void Show(string popupBodyText, float timer)
    {
        Description = popupBodyText;
        Alpha = 1;
        Owner.MoveToEnd();
        Owner.SetActive(true);
        // The end of the last text must not take this one away.
        StopAllRoutines();
        StartRoutine(HoldThenFade(timer));
    }

    private IEnumerator<Wait> HoldThenFade(float timer)
    {
        yield return Wait.RealSeconds(timer);
        while (Alpha > 0)
        {
            Alpha -= FadeStep;
            yield return Wait.RealSeconds(FadeStep);
        }
        Owner.SetActive(false);
    }
}

/// <summary>A toast that stands right above what it explains.</summary>
public sealed partial class ToastInfoPopUp : ToastPopUp
{
    /// <summary>The button or part of a window that the text belongs to; the view knows where it is.</summary>
    [ObservableProperty]
    public partial object? Anchor { get; private set; }

    public void Show(object anchor, string resourceInfo, float timer)
    {
        Anchor = anchor;
        Show(resourceInfo, timer);
    }
}
