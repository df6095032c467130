using Avalonia.Controls;
using Avalonia.Data.Converters;
using Kestrava.Game.Core;

namespace Kestrava.Desktop.Ui.Menu;

public sealed partial class DailyRewardSlotView : UserControl
{
    public DailyRewardSlotView() => InitializeComponent();

    /// <summary>So high is the picture that a bar of gold is as large alone as among others.</summary>
    public static IValueConverter HeightOf { get; } = new FuncValueConverter<Sprite?, double>(picture => picture?.Key switch
    {
        "bars_1" => 45,
        "bars_2" => 56,
        "bars_3" => 62,
        _ => 52,
    });
}
