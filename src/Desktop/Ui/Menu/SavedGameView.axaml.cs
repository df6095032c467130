using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Menu;

/// <summary>A saved game as a card shows it: its country, how far it has come, and when it was left.</summary>
public sealed partial class SavedGameView : UserControl
{
    public SavedGameView() => InitializeComponent();
}
