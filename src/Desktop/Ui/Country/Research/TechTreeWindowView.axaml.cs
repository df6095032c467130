using Avalonia.Controls;
using Avalonia.Data.Converters;

namespace Kestrava.Desktop.Ui.Country;

public sealed partial class TechTreeWindowView : UserControl
{
    private const int LongestLine = 5;
    private const double BranchWidth = 218;

    public TechTreeWindowView() => InitializeComponent();

    /// <summary>How wide so many branches may lie: what needs two lines is shared out evenly.</summary>
    public static FuncValueConverter<int, double> WidthOfBranches { get; } =
        new(count => BranchWidth * (count > LongestLine ? (count + 1) / 2 : LongestLine));
}
