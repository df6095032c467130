using Avalonia.Controls;
using Avalonia.Data.Converters;

namespace Kestrava.Desktop.Ui.Hud;

public sealed partial class UltimatumSlotView : UserControl
{
    public UltimatumSlotView() => InitializeComponent();

    public static FuncValueConverter<float, double> ToAngle { get; } = new(share => -360 * share);
}
