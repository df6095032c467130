using Avalonia;
using Avalonia.Controls;
using Avalonia.VisualTree;

namespace Kestrava.Desktop.Ui.Framework;

/// <summary>
/// Covers the window and places its child right above what that explains, or below it. Where there is no room on that
/// side, the child stands on the other.
/// </summary>
public sealed class AnchoredPanel : Decorator
{
    /// <summary>A button's action, or the component that a part of a window shows.</summary>
    public static readonly StyledProperty<object?> AnchorProperty = AvaloniaProperty.Register<AnchoredPanel, object?>(nameof(Anchor));

    public static readonly StyledProperty<bool> IsBelowProperty = AvaloniaProperty.Register<AnchoredPanel, bool>(nameof(IsBelow));

    private const double Gap = 6;

    private Control? _anchor;
    private Rect _place;

    // The anchor may move without this panel being laid out anew.
    public AnchoredPanel() => LayoutUpdated += (_, _) => FollowAnchor();

    public object? Anchor
    {
        get => GetValue(AnchorProperty);
        set => SetValue(AnchorProperty, value);
    }

    public bool IsBelow
    {
        get => GetValue(IsBelowProperty);
        set => SetValue(IsBelowProperty, value);
    }

    protected override void OnPropertyChanged(AvaloniaPropertyChangedEventArgs change)
    {
        base.OnPropertyChanged(change);
        if (change.Property == AnchorProperty)
            _anchor = null;
    }

    protected override Size ArrangeOverride(Size finalSize)
    {
        if (Child is null)
            return finalSize;
        var size = Child.DesiredSize;
        var above = _place.Top - size.Height - Gap;
        var below = _place.Bottom + Gap;
        var isBelow = IsBelow ? below + size.Height <= finalSize.Height : above < 0;
        var left = Math.Clamp(_place.Center.X - size.Width / 2, 0, Math.Max(0, finalSize.Width - size.Width));
        Child.Arrange(new Rect(new Point(left, isBelow ? below : above), size));
        return finalSize;
    }

    private void FollowAnchor()
    {
        if (!IsEffectivelyVisible || Anchor is null || Child is null)
            return;
        if (_anchor is not { IsEffectivelyVisible: true })
            _anchor = FindAnchor();
        // Without its anchor the text would explain nothing.
        Child.IsVisible = _anchor is not null;
        // In languages that run from right to left both ends of this way are mirrored.
        if (_anchor?.TransformToVisual(this) is not { } toHere)
            return;
        var place = new Rect(_anchor.Bounds.Size).TransformToAABB(toHere);
        if (place == _place)
            return;
        _place = place;
        InvalidateArrange();
    }

    private Control? FindAnchor() =>
        TopLevel.GetTopLevel(this)?.GetVisualDescendants().OfType<Control>().FirstOrDefault(
            control => ((control as GameButton)?.Does == Anchor || control.DataContext == Anchor) && control.IsEffectivelyVisible);
}
