using Avalonia.Controls;
using Avalonia.Data.Converters;

namespace Kestrava.Desktop.Ui.Country;

public sealed partial class TechTreeWindowView : UserControl
{
    public TechTreeWindowView() => InitializeComponent();

    public static FuncValueConverter<int, bool> AreFew { get; } = new(count => count <= 2);
}
