using System.Collections.Specialized;
using Avalonia.Controls.Primitives;

namespace Kestrava.Desktop.Ui;

/// <summary>Cards of one size: up to four stand in a row, more of them in two.</summary>
public sealed class CardGrid : UniformGrid
{
    private const int MostInRow = 4;

    public CardGrid() => (ColumnSpacing, RowSpacing) = (10, 10);

    protected override void ChildrenChanged(object? sender, NotifyCollectionChangedEventArgs e)
    {
        base.ChildrenChanged(sender, e);
        Columns = Children.Count <= MostInRow ? Children.Count : (Children.Count + 1) / 2;
    }
}
