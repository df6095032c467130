using Avalonia;
using Avalonia.Controls;
using Avalonia.Media;
using Kestrava.Game.Saving;
using Kestrava.Ui.Country;

namespace Kestrava.Desktop.Ui.Country;

/// <summary>
/// Joins each technology with what it builds on. The lines show how far research has come: bright up to what can be
/// researched, faint beyond.
/// </summary>
public sealed class TechTreeLines : Control
{
    public static readonly StyledProperty<IReadOnlyCollection<Tech>?> TechnologiesProperty =
        AvaloniaProperty.Register<TechTreeLines, IReadOnlyCollection<Tech>?>(nameof(Technologies));

    public static readonly StyledProperty<int> ChangesProperty = AvaloniaProperty.Register<TechTreeLines, int>(nameof(Changes));

    public static readonly StyledProperty<IBrush?> KnownProperty = AvaloniaProperty.Register<TechTreeLines, IBrush?>(nameof(Known));

    public static readonly StyledProperty<IBrush?> OpenProperty = AvaloniaProperty.Register<TechTreeLines, IBrush?>(nameof(Open));

    public static readonly StyledProperty<IBrush?> FarProperty = AvaloniaProperty.Register<TechTreeLines, IBrush?>(nameof(Far));

    static TechTreeLines() => AffectsRender<TechTreeLines>(TechnologiesProperty, ChangesProperty);

    public IReadOnlyCollection<Tech>? Technologies
    {
        get => GetValue(TechnologiesProperty);
        set => SetValue(TechnologiesProperty, value);
    }

    /// <summary>A new value says that technologies have changed.</summary>
    public int Changes
    {
        get => GetValue(ChangesProperty);
        set => SetValue(ChangesProperty, value);
    }

    /// <summary>The line to a technology that is researched.</summary>
    public IBrush? Known
    {
        get => GetValue(KnownProperty);
        set => SetValue(KnownProperty, value);
    }

    /// <summary>The line to one that can be researched now.</summary>
    public IBrush? Open
    {
        get => GetValue(OpenProperty);
        set => SetValue(OpenProperty, value);
    }

    /// <summary>The line to one that must wait.</summary>
    public IBrush? Far
    {
        get => GetValue(FarProperty);
        set => SetValue(FarProperty, value);
    }

    public override void Render(DrawingContext context)
    {
        if (Technologies is null)
            return;
        var grid = new TechTreeGrid(Technologies, Bounds.Size);

        // Bright lines run over faint ones where they share their way.
        foreach (var tech in Technologies.OrderBy(tech => tech.State))
        {
            var pen = new Pen(BrushFor(tech.State), 2);
            foreach (var prerequisite in tech.Prerequisites)
                context.DrawGeometry(null, pen, Join(grid.Find(prerequisite), grid.Find(tech)));
        }
    }

    /// <summary>Leaves the first technology horizontally, turns half-way and arrives horizontally.</summary>
    private static PolylineGeometry Join(Rect from, Rect to)
    {
        var (start, end) = (new Point(from.Right, from.Center.Y), new Point(to.X, to.Center.Y));
        var middle = end.X - TechTreeGrid.Turn;
        return new PolylineGeometry([start, new Point(middle, start.Y), new Point(middle, end.Y), end], isFilled: false);
    }

    private IBrush? BrushFor(TechState state) => state switch
    {
        TechState.Researched => Known,
        TechState.Locked => Far,
        _ => Open,
    };
}
