using SkiaSharp;

namespace Kestrava.Desktop.Map;

/// <summary>All that the painters of one picture of the land share. Several work at once.</summary>
/// <param name="Shapes">The world's shapes.</param>
/// <param name="View">What the picture shows.</param>
/// <param name="Content">The state of the game.</param>
/// <param name="Ground">The earth's surface, if it is known.</param>
internal sealed record LandScene(MapShapes Shapes, MapView View, MapContent Content, Ground? Ground) : IDisposable
{
    // From here on, lines between the provinces of a country help more than they clutter.
    private const float ProvinceLineNearness = 0.13f;

    private readonly Lazy<BorderLines> _lines = new(() => new BorderLines(Shapes, Shapes.For(View.Scale), View.Area, Content.Map, View.Nearness >= ProvinceLineNearness));

    /// <summary>The part of the plane in view.</summary>
    public SKRect Area { get; } = View.Area;

    public DetailedShapes Detail { get; } = Shapes.For(View.Scale);

    public bool ShowsProvinces => View.Nearness >= ProvinceLineNearness;

    public BorderLines Lines => _lines.Value;

    /// <summary>The provinces of which some land may be in view.</summary>
    public IEnumerable<int> Provinces
    {
        get
        {
            for (var province = 1; province < Detail.ProvinceCount; province++)
            {
                if (Shapes.ProvinceBoxes[province].IntersectsWithInclusive(Area))
                    yield return province;
            }
        }
    }

    /// <summary>A pen for lines on the plane, its width in units of the interface; 0 is a hair line of one pixel.</summary>
    public SKPaint Pen(SKColor colour, float width) => new()
    {
        IsAntialias = true,
        Style = SKPaintStyle.Stroke,
        Color = colour,
        StrokeWidth = width * View.Unit,
        StrokeJoin = SKStrokeJoin.Bevel,
    };

    public void Dispose()
    {
        if (_lines.IsValueCreated)
            _lines.Value.Dispose();
    }
}
