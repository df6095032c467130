using Kestrava.Game.Startup;
using Kestrava.Ui.Hud;
using Kestrava.Ui.Map;
using Kestrava.Ui.Menu;

namespace Kestrava.Ui.Framework;

/// <summary>Builds the roots of the interface and the windows below them.</summary>
public interface IUIFactory : IScreen
{
    /// <summary>The root of the running game; nothing in the menu.</summary>
    WindowsHolder? windowsGameHolder { get; }

    /// <summary>The root of the menu; nothing while a game runs.</summary>
    WindowsHolder? windowsMenuHolder { get; }

    LoadingCurtain? LoadingCurtain { get; set; }

    /// <summary>The main screen of the running game.</summary>
    HudUI? HudUI { get; }

    /// <summary>Makes the root for the windows of a game. It goes with its scene.</summary>
    WindowsHolder CreateUIRoot();

    WindowsHolder CreateMenuUIRoot();

    /// <summary>Makes a window, open, above all that its root has: <c>uiFactory.Create&lt;ProvinceWindow&gt;(root).Close()</c>.</summary>
    TWindow Create<TWindow>(WindowsHolder root) where TWindow : WindowBase, new();

    /// <summary>The settings of the main menu, switched off. It lies above the windows made before it.</summary>
    GlobalSettingWindow CreateGlobalSettingWindow();

    /// <summary>Makes the main screen of the game that begins. The windows it leads to must stand already.</summary>
    HudUI CreateHud(IPointerObserver pointerObserver);
}
