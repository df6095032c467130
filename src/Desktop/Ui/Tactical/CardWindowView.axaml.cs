/*
 * Loads the card window's markup when the view is constructed.
 */
using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Tactical;

public sealed partial class CardWindowView : UserControl
{
    public CardWindowView() => InitializeComponent();
}
