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
        new FuncTemplate<Panel?>(() => new UniformGrid { Columns = count, ColumnSpacing = Gap, RowSpacing = Gap });
}
