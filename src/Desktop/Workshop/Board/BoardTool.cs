/*
 * Registers the board's view on the layer for windows, then creates the window's object.
 */
using Kestrava.Desktop.Ui;
using Kestrava.Engine;
using Kestrava.Workshop.Board;

namespace Kestrava.Desktop.Workshop.Board;

internal static class BoardTool
{
    public static void Open()
    {
        ViewTable.Show<BoardWindow, BoardWindowView>(ViewLayer.Windows);
        SceneObject.With<BoardWindow>();
    }
}
