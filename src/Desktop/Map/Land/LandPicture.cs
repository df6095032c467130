using Kestrava.Engine;
using SkiaSharp;

namespace Kestrava.Desktop.Map;

/// <summary>
/// Land, borders and names as one picture, half as large again as the view, so that moving the map costs next to
/// nothing. When the view nears its edge, the zoom changes or land changes hands, a background task paints it anew.
/// </summary>
internal sealed class LandPicture(MapPainter painter)
{
    // On each side, as a share of the view; and how much of that may be used up before the next picture is begun.
    private const float Margin = 0.25f;
    private const float MarginToUse = 0.5f;

    // More bands gain little, and the game needs a processor, too.
    private static readonly int _bands = Math.Clamp(Environment.ProcessorCount / 2, 1, 4);

    private readonly Lock _lock = new();
    private Painted? _shown;
    private Painted? _next;
    private MapContent? _content;
    private MapView _view;
    private Task _painting = Task.CompletedTask;

    /// <summary>Whether the last call of <see cref="Follow"/> found nothing to do.</summary>
    public bool IsSettled { get; private set; }

    /// <summary>Has a new picture painted if the last one no longer fits. Called with every frame.</summary>
    public void Follow(MapView view, MapContent content)
    {
        IsSettled = _painting.IsCompleted && content == _content && Fits(view);
        if (IsSettled || !_painting.IsCompleted)
            return;
        _content = content;
        _view = WithMargin(view);
        _painting = Task.Run(() => Guarded.Run(() => Paint(_view, content)));
    }

    /// <summary>Draws the latest picture where the view wants it. May run on any thread, and again without a new frame.</summary>
    public void Draw(SKCanvas canvas, MapView view)
    {
        lock (_lock)
        {
            // Only here is nobody else drawing the old one.
            if (_next is not null)
            {
                _shown?.Image.Dispose();
                (_shown, _next) = (_next, null);
            }
            if (_shown is not { } picture)
                return;
            var scale = view.Scale / picture.View.Scale;
            var corner = view.ToPicture(picture.View.Area.Location);
            if (Math.Abs(scale - 1) < 1e-4f)
                canvas.DrawImage(picture.Image, MathF.Round(corner.X), MathF.Round(corner.Y));
            else
                canvas.DrawImage(picture.Image, SKRect.Create(corner.X, corner.Y, picture.View.Width * scale, picture.View.Height * scale),
                    new SKSamplingOptions(SKFilterMode.Linear));
        }
    }

    private static MapView WithMargin(MapView view) => view with
    {
        Width = view.Width + 2 * MathF.Round(view.Width * Margin),
        Height = view.Height + 2 * MathF.Round(view.Height * Margin),
    };

    private bool Fits(MapView view)
    {
        var used = view.Area;
        used.Inflate(used.Width * Margin * (1 - MarginToUse), used.Height * Margin * (1 - MarginToUse));
        return view.Scale == _view.Scale && _view.Area.Contains(used);
    }

    private void Paint(MapView view, MapContent content)
    {
        using var recorder = new SKPictureRecorder();
        painter.Paint(recorder.BeginRecording(SKRect.Create(view.Width, view.Height)), view, content);
        using var drawing = recorder.EndRecording();
        var picture = new Painted(Fill(drawing, new SKImageInfo((int)view.Width, (int)view.Height)), view);
        lock (_lock)
        {
            _next?.Image.Dispose();
            _next = picture;
        }
    }

    /// <summary>Fills the picture in bands, each on a processor of its own: that halves the time until a change is seen.</summary>
    private static SKImage Fill(SKPicture drawing, SKImageInfo info)
    {
        using var pixels = SKData.Create(info.BytesSize);
        Parallel.For(0, _bands, band =>
        {
            var top = info.Height * band / _bands;
            var bottom = info.Height * (band + 1) / _bands;
            using var surface = SKSurface.Create(info.WithSize(info.Width, bottom - top), pixels.Data + top * info.RowBytes, info.RowBytes);
            surface.Canvas.Translate(0, -top);
            surface.Canvas.DrawPicture(drawing);
        });
        return SKImage.FromPixels(info, pixels, info.RowBytes);
    }

    private sealed record Painted(SKImage Image, MapView View);
}
