using Avalonia;
using Avalonia.Controls;
using Avalonia.Media;
using Avalonia.Media.Imaging;
using Kestrava.Desktop.Tactical;
using SkiaSharp;

namespace Kestrava.Desktop.Ui;

/// <summary>
/// A picture that is painted in the background for the very pixels that it covers. It takes the room that it is given and
/// asks for none itself; until it is painted, what lies below is seen.
/// </summary>
public abstract class PaintedPicture : Control
{
    private IPaintedLook? _look;
    private Bitmap? _picture;
    private bool _isAwaiting;

    // Its pixels are those of the screen already, and anything better takes several times as long.
    protected PaintedPicture() => RenderOptions.SetBitmapInterpolationMode(this, BitmapInterpolationMode.LowQuality);

    // What is painted looks the same way in every language.
    protected override bool BypassFlowDirectionPolicies => true;

    public override void Render(DrawingContext context)
    {
        if (_picture is not null)
            context.DrawImage(_picture, new Rect(Bounds.Size));
    }

    protected override Size MeasureOverride(Size availableSize) => default;

    protected override Size ArrangeOverride(Size finalSize)
    {
        var scale = (float)GameCanvas.PixelsPerUnit(this);
        var pixels = new SKSizeI((int)Math.Round(finalSize.Width * scale), (int)Math.Round(finalSize.Height * scale));
        var look = pixels.Width < 1 || pixels.Height < 1 ? null : LookFor(pixels, scale);
        if (Equals(look, _look))
            return finalSize;
        _look = look;
        if (!_isAwaiting)
            AskForPicture();
        return finalSize;
    }

    /// <summary>Something else is to be shown. Without this, the old picture is stretched until the new one is painted.</summary>
    protected void Forget()
    {
        (_picture, _look) = (null, null);
        InvalidateVisual();
        InvalidateArrange();
    }

    /// <param name="pixels">The size on the screen.</param>
    /// <param name="scale">Pixels per unit of the window.</param>
    private protected abstract IPaintedLook? LookFor(SKSizeI pixels, float scale);

    private void AskForPicture()
    {
        if (_look is not { } look)
            return;
        _isAwaiting = true;
        PaintedPictures.Ask(look, picture =>
        {
            _isAwaiting = false;
            // Something else is wanted by now.
            if (!look.Equals(_look))
            {
                AskForPicture();
                return;
            }
            _picture = picture;
            InvalidateVisual();
        });
    }
}
