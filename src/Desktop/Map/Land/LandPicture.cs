using Kestrava.Engine;
using SkiaSharp;

namespace Kestrava.Desktop.Map;

/// <summary>
/// Land, borders and names as one picture, half as large again as the view, so that moving the map costs next to
/// nothing. When the view nears its edge, the zoom changes or land changes hands, a background task paints it anew.
/// </summary>
/// <param name="paint">Paints a view from scratch, on any thread; without a ground the land is flat.</param>
internal sealed class LandPicture(Func<MapView, MapContent, Ground?, SKImage> paint)
{
    // On each side, as a share of the view; and how much of that may be used up before the next picture is begun.
    private const float Margin = 0.25f;
    private const float MarginToUse = 0.5f;

    private readonly Lock _lock = new();
    private Painted? _shown;
    private Painted? _next;
    private int _count;
    private MapContent? _content;
    private Ground? _ground;
    private MapView _view;
    private Task _painting = Task.CompletedTask;

    /// <summary>Whether the last call of <see cref="Follow"/> found nothing to do.</summary>
    public bool IsSettled { get; private set; }

    /// <summary>How many pictures have been finished: a new one wants the whole window drawn anew.</summary>
    public int Count => Volatile.Read(ref _count);

    /// <summary>Has a new picture painted if the last one no longer fits. Called with every frame.</summary>
    public void Follow(MapView view, MapContent content)
    {
        var ground = Ground.Shipped.IsCompleted ? Ground.Shipped.GetAwaiter().GetResult() : null;
        var isCurrent = content == _content && ground == _ground && Fits(view);
        IsSettled = isCurrent && _painting.IsCompleted && Ground.Shipped.IsCompleted;
        if (isCurrent || !_painting.IsCompleted)
            return;
        (_content, _ground, _view) = (content, ground, WithMargin(view));
        _painting = Task.Run(() => Paint(_view, content, ground));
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
            // Whoever zooms out quickly sees beyond its edges until the next one is there.
            if (!picture.View.Area.Contains(view.Area))
                canvas.Clear(picture.Water);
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

    /// <summary>If that fails, it is tried once more without the relief: flat land is better than none.</summary>
    private void Paint(MapView view, MapContent content, Ground? ground)
    {
        var before = Count;
        Guarded.Run(() => PaintOnce(view, content, ground));
        if (Count == before)
            Guarded.Run(() => PaintOnce(view, content, ground: null));
    }

    private void PaintOnce(MapView view, MapContent content, Ground? ground)
    {
        var picture = new Painted(paint(view, content, ground), view, content.Water);
        lock (_lock)
        {
            _next?.Image.Dispose();
            _next = picture;
        }
        Interlocked.Increment(ref _count);
    }

    private sealed record Painted(SKImage Image, MapView View, SKColor Water);
}
