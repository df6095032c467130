using Avalonia;
using Avalonia.Controls;
using Avalonia.Media;

namespace Kestrava.Desktop.Ui.Framework;

/// <summary>A country's difficulty in stars. The theme gives each count its colour.</summary>
public sealed class StarRow : Control
{
    public static readonly StyledProperty<int> CountProperty = AvaloniaProperty.Register<StarRow, int>(nameof(Count));

    public static readonly StyledProperty<double> SizeProperty = AvaloniaProperty.Register<StarRow, double>(nameof(Size), 13);

    public static readonly StyledProperty<IBrush?> FillProperty = AvaloniaProperty.Register<StarRow, IBrush?>(nameof(Fill));

    private const double UnitsPerStar = 24;

    private static readonly Geometry _star =
        Geometry.Parse("M12,1.6 L15.2,8.6 L22.8,9.4 L17.1,14.6 L18.8,22.1 L12,18.2 L5.2,22.1 L6.9,14.6 L1.2,9.4 L8.8,8.6 Z");

    static StarRow()
    {
        AffectsMeasure<StarRow>(CountProperty, SizeProperty);
        AffectsRender<StarRow>(FillProperty);
        CountProperty.Changed.AddClassHandler<StarRow>((row, _) => row.MarkDifficulty());
    }

    public int Count
    {
        get => GetValue(CountProperty);
        set => SetValue(CountProperty, value);
    }

    /// <summary>The width and height of a star.</summary>
    public double Size
    {
        get => GetValue(SizeProperty);
        set => SetValue(SizeProperty, value);
    }

    public IBrush? Fill
    {
        get => GetValue(FillProperty);
        set => SetValue(FillProperty, value);
    }

    public override void Render(DrawingContext context)
    {
        for (var i = 0; i < Count; i++)
        {
            using (context.PushTransform(Matrix.CreateScale(Size / UnitsPerStar, Size / UnitsPerStar) * Matrix.CreateTranslation(i * Size, 0)))
                context.DrawGeometry(Fill, null, _star);
        }
    }

    protected override Size MeasureOverride(Size availableSize) => new(Count * Size, Size);

    private void MarkDifficulty()
    {
        PseudoClasses.Set(":easy", Count == 1);
        PseudoClasses.Set(":hard", Count > 2);
    }
}
