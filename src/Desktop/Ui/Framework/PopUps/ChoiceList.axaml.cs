using Avalonia.Controls;
using Avalonia.Data.Converters;

namespace Kestrava.Desktop.Ui.Framework;

public sealed partial class ChoiceList : UserControl
{
    private const int MostAnswers = 2;

    public ChoiceList() => InitializeComponent();

    public static FuncValueConverter<int, bool> IsSingle { get; } = new(count => count == 1);

    public static FuncValueConverter<int, bool> AreCards { get; } = new(count => count > MostAnswers);
}
