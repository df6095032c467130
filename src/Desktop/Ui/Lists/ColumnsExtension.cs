using Avalonia;
using Avalonia.Controls;
using Avalonia.Controls.Primitives;
using Avalonia.Controls.Templates;
using Avalonia.Markup.Xaml;

namespace Kestrava.Desktop.Ui;

/// <summary>Lets the entries of a list stand in columns, all of one size: <c>ItemsPanel="{ui:Columns 4, Gap=8}"</c>.</summary>
public sealed class ColumnsExtension(int count) : MarkupExtension
{
    /// <summary>The room between two entries, beside and below each other.</summary>
    public double Gap { get; set; }

    public override object ProvideValue(IServiceProvider serviceProvider) =>
        new FuncTemplate<Panel?>(() => new WholeGrid { Columns = count, ColumnSpacing = Gap, RowSpacing = Gap });

    /// <summary>Its columns begin and end at whole units. Else each would be rounded up, and the last one cut off at its edge.</summary>
    private sealed class WholeGrid : UniformGrid
    {
        protected override Size ArrangeOverride(Size finalSize)
        {
            var entries = Children.Where(child => child.IsVisible).ToList();
            var rows = (entries.Count + Columns - 1) / Columns;
            var width = (finalSize.Width + ColumnSpacing) / Columns;
            var height = (finalSize.Height + RowSpacing) / Math.Max(1, rows);
            for (var i = 0; i < entries.Count; i++)
            {
                var (row, column) = Math.DivRem(i, Columns);
                var left = Math.Round(column * width);
                entries[i].Arrange(new Rect(left, row * height, Math.Round((column + 1) * width - ColumnSpacing) - left, height - RowSpacing));
            }
            return finalSize;
        }
    }
}
