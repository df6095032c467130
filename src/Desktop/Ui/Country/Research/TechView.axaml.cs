using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Country;

public sealed partial class TechView : UserControl
{
    private const double LowHeight = 90;

    public TechView()
    {
        InitializeComponent();
        SizeChanged += (_, change) => PseudoClasses.Set(":low", change.NewSize.Height < LowHeight);
    }
}
