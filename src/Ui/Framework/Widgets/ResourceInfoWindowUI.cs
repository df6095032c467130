using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Game.Speech;

namespace Kestrava.Ui.Framework;

/// <summary>Tells below the button of a resource what comes in, what goes out and why.</summary>
public sealed partial class ResourceInfoWindowUI : FadingPanel
{
    // Long enough to read it all.
    private const float Seconds = 9;

    [ObservableProperty]
    public partial ResourceHint? Hint { get; private set; }

    protected override float FadeStep => 0.05f;

    public void ShowResInfoWindow(object? anchor, ResourceHint hint)
    {
        Hint = hint;
        Appear(anchor, Seconds);
    }
}
