using Avalonia;
using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Country;

/// <summary>Lays the parts of an amount end to end; each takes its share of the whole width.</summary>
public sealed class BudgetBar : Panel
{
    public static readonly AttachedProperty<double> ShareProperty = AvaloniaProperty.RegisterAttached<BudgetBar, Control, double>("Share");

    private const double Gap = 2;

    static BudgetBar() => AffectsParentArrange<BudgetBar>(ShareProperty);

    public static double GetShare(Control part) => part.GetValue(ShareProperty);

    public static void SetShare(Control part, double share) => part.SetValue(ShareProperty, share);

    protected override Size ArrangeOverride(Size finalSize)
    {
        var start = 0.0;
        foreach (var part in Children)
        {
            var width = GetShare(part) * finalSize.Width;
            part.Arrange(new Rect(start, 0, Math.Max(0, width - Gap), finalSize.Height));
            start += width;
        }
        return finalSize;
    }
}
