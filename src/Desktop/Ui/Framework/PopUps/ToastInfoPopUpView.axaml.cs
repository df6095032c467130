using Avalonia;
using Avalonia.Controls;
using Avalonia.VisualTree;
using Kestrava.Game.Ui.Framework.PopUps;

namespace Kestrava.Desktop.Ui.Framework.PopUps;

/// <summary>Places the text right above what it explains, or below where there is no room above.</summary>
public sealed partial class ToastInfoPopUpView : UserControl
{
    private const double Gap = 6;

    public ToastInfoPopUpView()
    {
        InitializeComponent();
        // Windows move, and the size of the text is known only after the layout.
        LayoutUpdated += (_, _) => Place();
    }

    private void Place()
    {
        if (!IsEffectivelyVisible || (DataContext as ToastInfoPopUp)?.Anchor is not { } anchor)
            return;
        var control = FindControl(anchor);
        _contentWindow.IsVisible = control is not null;
        // In languages that run from right to left both ends of this way are mirrored.
        if (control?.TransformToVisual(this) is not { } toHere)
            return;
        var place = new Rect(control.Bounds.Size).TransformToAABB(toHere);
        var size = _contentWindow.DesiredSize;
        var top = place.Top - size.Height - Gap;
        Canvas.SetLeft(_contentWindow, Math.Clamp(place.Center.X - size.Width / 2, 0, Math.Max(0, Bounds.Width - size.Width)));
        Canvas.SetTop(_contentWindow, top >= 0 ? top : place.Bottom + Gap);
    }

    private Control? FindControl(object anchor) =>
        TopLevel.GetTopLevel(this)?.GetVisualDescendants().OfType<Control>().FirstOrDefault(
            control => ((control as GameButton)?.Does == anchor || control.DataContext == anchor) && control.IsEffectivelyVisible);
}
