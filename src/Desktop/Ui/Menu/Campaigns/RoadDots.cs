using Avalonia;
using Avalonia.Controls;
using Avalonia.Media;
using Kestrava.Game.Core;

namespace Kestrava.Desktop.Ui.Menu;

/// <summary>How far a story has gone, in little room: a dot for each mission, a ring for the next.</summary>
public sealed class RoadDots : Control
{
    public static readonly StyledProperty<IReadOnlyList<MissionStep>?> RoadProperty = AvaloniaProperty.Register<RoadDots, IReadOnlyList<MissionStep>?>(nameof(Road));

    public static readonly StyledProperty<double> SizeProperty = AvaloniaProperty.Register<RoadDots, double>(nameof(Size), 10);

    public static readonly StyledProperty<double> NewestProperty = AvaloniaProperty.Register<RoadDots, double>(nameof(Newest), 1);

    static RoadDots()
    {
        AffectsRender<RoadDots>(RoadProperty, NewestProperty);
        AffectsMeasure<RoadDots>(RoadProperty, SizeProperty);
    }

    public IReadOnlyList<MissionStep>? Road
    {
        get => GetValue(RoadProperty);
        set => SetValue(RoadProperty, value);
    }

    /// <summary>The width of a dot.</summary>
    public double Size
    {
        get => GetValue(SizeProperty);
        set => SetValue(SizeProperty, value);
    }

    /// <summary>How much of the last won dot is filled, from 0 to 1.</summary>
    public double Newest
    {
        get => GetValue(NewestProperty);
        set => SetValue(NewestProperty, value);
    }

    private double Stride => Size * 1.7;

    public override void Render(DrawingContext context)
    {
        var road = Road ?? [];
        var newest = road.ToList().LastIndexOf(MissionStep.Won);
        for (var i = 0; i < road.Count; i++)
        {
            var middle = new Point(Size / 2 + i * Stride, Size / 2);
            var radius = Size / 2;
            if (road[i] == MissionStep.Next)
            {
                context.DrawEllipse(null, new Pen(Brush("BrightAccent"), 2), middle, radius - 1, radius - 1);
                continue;
            }
            var part = i == newest ? Newest : 1;
            if (road[i] == MissionStep.Later || part < 1)
                context.DrawEllipse(Brush("StrongLine"), null, middle, radius, radius);
            if (road[i] == MissionStep.Won)
                context.DrawEllipse(Brush("BrightAccent"), null, middle, radius * part, radius * part);
        }
    }

    protected override Size MeasureOverride(Size availableSize) =>
        Road is { Count: > 0 } road ? new Size((road.Count - 1) * Stride + Size, Size) : default;

    private IBrush? Brush(string key) => this.FindResource(key) as IBrush;
}
