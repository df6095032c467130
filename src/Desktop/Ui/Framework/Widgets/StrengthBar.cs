using Avalonia;
using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Framework;

/// <summary>What is left of a unit or an army, from 0 to 1: <c>&lt;views:StrengthBar Value="{Binding Health}" /&gt;</c>.</summary>
public sealed class StrengthBar : ProgressBar
{
    /// <summary>Above this part the bar is green, on the map as well.</summary>
    public const float Good = 0.6f;

    /// <summary>Above this part it is yellow, and red below.</summary>
    public const float Fair = 0.3f;

    public StrengthBar()
    {
        Maximum = 1;
        Show();
    }

    protected override Type StyleKeyOverride => typeof(ProgressBar);

    protected override void OnPropertyChanged(AvaloniaPropertyChangedEventArgs change)
    {
        base.OnPropertyChanged(change);
        if (change.Property == ValueProperty)
            Show();
    }

    private void Show()
    {
        Classes.Set("good", Value > Good);
        Classes.Set("fair", Value is > Fair and <= Good);
        Classes.Set("bad", Value <= Fair);
    }
}
