using Avalonia.Input;

namespace Kestrava.Desktop.Ui;

internal static class PointerRelease
{
    /// <summary>
    /// Lets the pointer go once no button is held. A program that came to the front in the middle of a drag has taken the
    /// release. True if whatever was held is so no more.
    /// </summary>
    public static bool ReleaseIfNotHeld(this PointerEventArgs e)
    {
        if (e.Properties is not { IsLeftButtonPressed: false, IsRightButtonPressed: false, IsMiddleButtonPressed: false })
            return false;
        e.Pointer.Capture(null);
        return true;
    }
}
