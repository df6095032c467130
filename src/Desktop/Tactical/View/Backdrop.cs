using Kestrava.Engine;
using SkiaSharp;

namespace Kestrava.Desktop.Tactical;

/// <summary>Has the stage painted in the background, and again after a zoom or a change of the window. Until then the last one is stretched.</summary>
internal sealed class Backdrop(BoardPlan plan, Landscape landscape) : IDisposable
{
    // What hills and shadows need to know of the land beyond the edge.
    private const float Margin = 40;

    private Terrain? _terrain;
    private SKRect _area;
    private float _scale;
    private Task<Stage>? _painting;

    public BoardPlan Plan => plan;

    public Stage? Stage { get; private set; }

    /// <summary>Whether the stage is painted for what is wanted now.</summary>
    public bool IsSettled => _painting is null && Stage is not null;

    /// <summary>Called with every frame.</summary>
    /// <param name="area">The land that can be seen.</param>
    /// <param name="scale">Pixels per unit.</param>
    /// <param name="units">Who is there.</param>
    public void Follow(SKRect area, float scale, IReadOnlyList<UnitSight> units)
    {
        if (_painting is { IsCompleted: true } painted)
            Take(painted);
        if (_painting is not null || (area == _area && scale == _scale))
            return;
        var terrain = _terrain is not null && area == _area ? _terrain : null;
        (_area, _scale) = (area, scale);
        _painting = Task.Run(() =>
        {
            _terrain = terrain ?? new Terrain(plan, landscape.HasDunes, SKRect.Inflate(area, Margin, Margin));
            return Stage.Build(_terrain, landscape, area, scale, units);
        });
    }

    public void Dispose()
    {
        Stage?.Dispose();
        Stage = null;
        _painting?.ContinueWith(late => late.GetAwaiter().GetResult().Dispose(), TaskContinuationOptions.OnlyOnRanToCompletion);
    }

    private void Take(Task<Stage> painted)
    {
        _painting = null;
        Guarded.Run(() =>
        {
            var stage = painted.GetAwaiter().GetResult();
            Stage?.Dispose();
            Stage = stage;
        });
    }
}
