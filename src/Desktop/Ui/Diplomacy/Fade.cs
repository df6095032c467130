using Avalonia.Data.Converters;
using Avalonia.Media;

namespace Kestrava.Desktop.Ui.Diplomacy;

/// <summary>Small changes of look that bindings ask for.</summary>
public static class Fade
{
    /// <summary>What there is none of steps back.</summary>
    public static IValueConverter None { get; } = new FuncValueConverter<int, double>(count => count == 0 ? 0.45 : 1);

    /// <summary>Lets the other side of a table mirror this one, whichever way the language runs.</summary>
    public static IValueConverter Mirror { get; } = new FuncValueConverter<FlowDirection, FlowDirection>(
        flow => flow == FlowDirection.LeftToRight ? FlowDirection.RightToLeft : FlowDirection.LeftToRight);
}
