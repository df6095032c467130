using Avalonia.Controls;
using Avalonia.LogicalTree;
using Avalonia.Media;

namespace Kestrava.Desktop.Ui;

/// <summary>Lets a window fade in and rise a little each time it comes up. It takes presses from the first moment.</summary>
internal sealed class Entrance(Control view)
{
    private const double Duration = 0.16;
    private const double Height = 14;

    // What cannot be seen at all might not be pressed either.
    private const double FaintOpacity = 0.05;

    // A window that takes long to be built must not miss its own entrance.
    private const double LongestStep = 0.04;

    private readonly TranslateTransform _shift = new();
    private double? _passed;

    public bool IsOver => _passed >= Duration || !view.IsVisible;

    /// <summary>Called with every frame, so that a hidden window already waits as it will first be seen.</summary>
    public void Advance(double seconds)
    {
        if (!view.IsVisible)
            Show(null);
        else if (!(_passed >= Duration))
            Show(_passed + Math.Min(seconds, LongestStep) ?? 0);
    }

    private void Show(double? passed)
    {
        if (passed == _passed && _shift.Y > 0)
            return;
        _passed = passed;
        var left = 1 - Math.Clamp((passed ?? 0) / Duration, 0, 1);
        view.Opacity = Math.Max(FaintOpacity, 1 - left * left * left);
        _shift.Y = Height * left * left * left;
        // The veil behind a window covers the whole screen and stays where it is.
        var window = view.GetLogicalDescendants().OfType<Control>().FirstOrDefault(part => part is WindowFrame || part.Classes.Contains("scene")) ?? view;
        window.RenderTransform = left > 0 ? _shift : null;
        // A hint that hangs on one of its buttons follows the layout alone.
        if (left == 0)
            window.InvalidateArrange();
    }
}
