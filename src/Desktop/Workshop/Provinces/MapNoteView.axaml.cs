/*
 * Builds the note's controls from markup, without further logic.
 */
using Avalonia.Controls;

namespace Kestrava.Desktop.Workshop.Provinces;

public sealed partial class MapNoteView : UserControl
{
    public MapNoteView() => InitializeComponent();
}
