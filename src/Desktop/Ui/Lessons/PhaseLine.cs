using Avalonia;
using Avalonia.Controls;
using Avalonia.Media;

namespace Kestrava.Desktop.Ui.Lessons;

/// <summary>The twelve phases of the lessons as short strokes: what is done, what goes on, what is to come.</summary>
public sealed class PhaseLine : Control
{
    public static readonly StyledProperty<int> PhaseProperty = AvaloniaProperty.Register<PhaseLine, int>(nameof(Phase), 1);

    private const int PhaseCount = 12;
    private const double Gap = 3;

    static PhaseLine() => AffectsRender<PhaseLine>(PhaseProperty);

    public int Phase
    {
        get => GetValue(PhaseProperty);
        set => SetValue(PhaseProperty, value);
    }

    public override void Render(DrawingContext context)
    {
        var width = (Bounds.Width - (PhaseCount - 1) * Gap) / PhaseCount;
        for (var phase = 1; phase <= PhaseCount; phase++)
        {
            var brush = phase < Phase ? "DeepAccent" : phase == Phase ? "BrightAccent" : "Line";
            context.FillRectangle((IBrush)this.FindResource(brush)!, new Rect((phase - 1) * (width + Gap), 0, width, Bounds.Height), 2);
        }
    }
}
