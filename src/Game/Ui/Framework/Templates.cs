/*
 * Registers the menu and game roots under the paths UIFactory asks for, each a new scene object
 * with the WindowsHolder that the factory reads from it.
 */
using Kestrava.Engine;

namespace Kestrava.Game.Ui.Framework;

internal static class Templates
{
    public static void Register()
    {
        Startup.Templates.Add("UI/UIRoot", () => Root("UIRoot"));
        Startup.Templates.Add("UI/MenuUIRoot", () => Root("MenuUIRoot"));
    }

    private static SceneObject Root(string name)
    {
        var root = new SceneObject(name);
        root.AddComponent<WindowsHolder>();
        return root;
    }
}
