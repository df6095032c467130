using Avalonia;
using Avalonia.Controls;
using Kestrava.Ui.Country;

namespace Kestrava.Desktop.Ui.Country;

/// <summary>Spreads the technologies of a branch over the room it has.</summary>
public sealed class TechTreePanel : Panel
{
    protected override Size MeasureOverride(Size availableSize)
    {
        Visit(availableSize, (child, place) => child.Measure(place.Size));
        return default;
    }

    protected override Size ArrangeOverride(Size finalSize)
    {
        Visit(finalSize, (child, place) => child.Arrange(place));
        return finalSize;
    }

    private void Visit(Size room, Action<Control, Rect> show)
    {
        var grid = new TechTreeGrid([.. Children.Select(child => child.DataContext).OfType<Tech>()], room);
        foreach (var child in Children)
        {
            if (child.DataContext is Tech tech)
                show(child, grid.Find(tech));
        }
    }
}
