using Kestrava.Engine;
using Kestrava.Ui.Hud;

namespace Kestrava.Ui.Framework;

/// <summary>The windows of one root, in the order in which they were made.</summary>
public sealed class WindowsHolder : Component
{
    public List<WindowBase> windows { get; } = [];

    public WindowBase? GetWindow(WindowId windowId) => windows.Find(window => window.windowId == windowId);

    public T? GetWindow<T>() where T : WindowBase => windows.OfType<T>().FirstOrDefault();

    /// <summary>Closes all open windows but the clock.</summary>
    public void CloseAllWindow()
    {
        foreach (var window in windows)
        {
            if (window.active && window.windowId != WindowId.Time)
                window.Close();
        }
    }

    public void Clear() => windows.Clear();
}
