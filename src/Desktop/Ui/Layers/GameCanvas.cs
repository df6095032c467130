using Avalonia;
using Avalonia.Controls;
using Avalonia.Layout;
using Avalonia.Media;
using Avalonia.VisualTree;

namespace Kestrava.Desktop.Ui;

/// <summary>
/// Gives its child at least 1280 x 720 units and scales these to the window, as a game does: views are laid out for
/// one size and look the same on every screen. A wider or higher window gives more units in that direction.
/// </summary>
public sealed class GameCanvas : Decorator
{
    public static Size SmallestSize { get; } = new(1280, 720);

    /// <summary>Keeps a panel as a picture, so that the moving map behind it costs no text. It follows the scale to stay sharp.</summary>
    public static BitmapCache PanelCache { get; } = new() { SnapsToDevicePixels = true };

    /// <summary>How many pixels of the screen a unit of the views covers.</summary>
    public static double PixelsPerUnit(Visual part) => PanelCache.RenderAtScale * (TopLevel.GetTopLevel(part)?.RenderScaling ?? 1);

    protected override Size MeasureOverride(Size availableSize)
    {
        Child?.Measure(availableSize / ScaleFor(availableSize));
        return availableSize;
    }

    protected override Size ArrangeOverride(Size finalSize)
    {
        if (Child is null)
            return finalSize;
        var scale = ScaleFor(finalSize);
        if (PanelCache.RenderAtScale != scale)
        {
            PanelCache.RenderAtScale = scale;
            foreach (var part in Child.GetVisualDescendants().OfType<Layoutable>().Where(part => part is Pane or UnitScene))
                part.InvalidateArrange();
        }
        Child.RenderTransformOrigin = RelativePoint.TopLeft;
        Child.RenderTransform = new ScaleTransform(scale, scale);
        Child.Arrange(new Rect(finalSize / scale));
        return finalSize;
    }

    private static double ScaleFor(Size window) =>
        Math.Max(0.1, Math.Min(window.Width / SmallestSize.Width, window.Height / SmallestSize.Height));
}
