using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Engine;
using Kestrava.Game.Core;

namespace Kestrava.Ui.Framework;

/// <summary>
/// Follows something that is being built or learnt. It stops listening by itself: at the end, when it follows
/// something else, and with its row or window. Put it on the row: <c>Progress = Owner.AddComponent&lt;ProgressSlot&gt;()</c>.
/// </summary>
public sealed partial class ProgressSlot : Component
{
    private EventList<float>? _source;
    private Action? _onFinished;
    private float _end;

    /// <summary>From 0 to 1.</summary>
    [ObservableProperty]
    [NotifyPropertyChangedFor(nameof(Percent))]
    public partial float Fraction { get; private set; }

    [ObservableProperty]
    public partial bool IsShown { get; private set; }

    public string Percent => Figures.Whole(Fraction * 100) + "%";

    /// <summary>Shows the present fraction, then each new one; what reaches <paramref name="end"/> counts as finished.</summary>
    public void Follow(EventList<float> source, float fraction, Action? onFinished = null, float end = 1)
    {
        UnLinkEvent();
        (_source, _onFinished, _end) = (source, onFinished, end);
        source.Add(UpdateProgress);
        Fraction = fraction;
        IsShown = true;
    }

    public void UnLinkEvent()
    {
        _source?.Remove(UpdateProgress);
        _source = null;
        IsShown = false;
    }

    protected override void OnDestroyed() => UnLinkEvent();

    private void UpdateProgress(float fraction)
    {
        Fraction = Math.Clamp(fraction, 0, 1);
        if (fraction < _end)
            return;
        UnLinkEvent();
        _onFinished?.Invoke();
    }
}
