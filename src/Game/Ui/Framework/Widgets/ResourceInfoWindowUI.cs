using CommunityToolkit.Mvvm.ComponentModel;

namespace Kestrava.Game.Ui.Framework;

/// <summary>Tells below the button of a resource what comes in, what goes out and why.</summary>
public sealed partial class ResourceInfoWindowUI : FadingPanel
{
    // Long enough to read it all.
    private const float Seconds = 9;

    [ObservableProperty]
    public partial string ResourceName { get; private set; } = "";

    [ObservableProperty]
    public partial string Earnings { get; private set; } = "";

    [ObservableProperty]
    public partial string Spending { get; private set; } = "";

    [ObservableProperty]
    public partial string Explanation { get; private set; } = "";

    protected override float FadeStep => 0.05f;

    public void ShowResInfoWindow(object? anchor, string resourceName, string earnings, string spending, string explanation)
    {
        (ResourceName, Earnings, Spending, Explanation) = (resourceName, earnings, spending, explanation);
        Appear(anchor, Seconds);
    }
}
