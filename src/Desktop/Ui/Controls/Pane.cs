using Avalonia;
using Avalonia.Controls;

namespace Kestrava.Desktop.Ui;

/// <summary>
/// A border that is kept as a picture while the map moves behind it. It covers whole pixels of the screen:
/// else the picture would be stretched by a part of a pixel, which blurs its texts and takes ten times as long.
/// </summary>
public sealed class Pane : Border
{
    public Pane() => CacheMode = GameCanvas.PanelCache;

    protected override Type StyleKeyOverride => typeof(Border);

    protected override Size ArrangeOverride(Size finalSize)
    {
        // A little more than whole, so that no rounding on the way to the screen makes it one less.
        const double spare = 0.01;
        var scale = GameCanvas.PixelsPerUnit(this);
        return base.ArrangeOverride(new Size(Fit(finalSize.Width), Fit(finalSize.Height)));

        double Fit(double length) => Math.Min(length, (Math.Floor(length * scale) + spare) / scale);
    }
}
