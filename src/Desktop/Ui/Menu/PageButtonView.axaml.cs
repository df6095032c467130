/*
 * Loads the page button's markup, which holds what it shows.
 */
using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Menu;

public sealed partial class PageButtonView : UserControl
{
    public PageButtonView() => InitializeComponent();
}
