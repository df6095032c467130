/*
 * Loads the person info window's markup and adds no logic.
 */
using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Store;

public sealed partial class PersonInfoWindowView : UserControl
{
    public PersonInfoWindowView() => InitializeComponent();
}
