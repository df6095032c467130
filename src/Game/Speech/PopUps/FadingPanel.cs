using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Engine;

namespace Kestrava.Game.Speech;

/// <summary>Something to read that goes by itself.</summary>
public abstract partial class FadingPanel : Component
{
    private const float StepSeconds = 0.03f;

    [ObservableProperty]
    public partial float Alpha { get; private set; }

    /// <summary>
    /// The button, row or window part that the panel explains; the view knows where it is. Nothing for a panel with a
    /// place of its own.
    /// </summary>
    [ObservableProperty]
    public partial object? Anchor { get; private set; }

    protected virtual float FadeStep => 0.03f;

    /// <summary>Takes the panel away before its time.</summary>
    public void Dismiss() => Owner.SetActive(false);

    /// <summary>Shows what the panel holds now for the given seconds, then fades it out.</summary>
    protected void Appear(object? anchor, float seconds)
    {
        Anchor = anchor;
        Alpha = 1;
        Owner.MoveToEnd();
        Owner.SetActive(true);
        // The end of what was shown before must not take this away.
        StopAllRoutines();
        StartRoutine(HoldThenFade(seconds));
    }

    private IEnumerator<Wait> HoldThenFade(float seconds)
    {
        yield return Wait.RealSeconds(seconds);
        while (Alpha > 0)
        {
            Alpha -= FadeStep;
            yield return Wait.RealSeconds(StepSeconds);
        }
        Owner.SetActive(false);
    }
}
