using Avalonia.Controls;
using Avalonia.Data.Converters;

namespace Kestrava.Desktop.Ui.Menu;

public sealed partial class DailyRewardWindowView : UserControl
{
    private const int PlacesBelowTitle = 3;

    public DailyRewardWindowView() => InitializeComponent();

    /// <summary>Whether something above the day at this place would cover the title.</summary>
    public static IValueConverter IsAtStart { get; } = new FuncValueConverter<int, bool>(place => place < PlacesBelowTitle);
}
