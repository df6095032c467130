using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Diplomacy;

public sealed partial class PiecePropositionWindowView : UserControl
{
    public PiecePropositionWindowView() => InitializeComponent();
}
