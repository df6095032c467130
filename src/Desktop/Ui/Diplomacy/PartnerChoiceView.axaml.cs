using Avalonia.Controls;
using Avalonia.Data.Converters;

namespace Kestrava.Desktop.Ui.Diplomacy;

public sealed partial class PartnerChoiceView : UserControl
{
    private const double NameSize = 13;
    private const double LettersInLine = 13;

    public PartnerChoiceView() => InitializeComponent();

    /// <summary>The longest words are written smaller, so that they stay whole.</summary>
    public static FuncValueConverter<string?, double> SizeOfName { get; } = new(name =>
        NameSize * Math.Min(1, LettersInLine / (name ?? "").Split(' ', '-', '・').Max(word => Math.Max(word.Length, 1))));
}
