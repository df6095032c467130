/*
 * Registers, under the two paths that UIFactory instantiates, builders that make a new scene
 * object carrying the WindowsHolder which the factory then fetches.
 */
using Kestrava.Engine;
using Kestrava.Game.Startup;

namespace Kestrava.Ui.Framework;

internal static class Templates
{
    public static void Register()
    {
        Game.Startup.Templates.Add("UI/UIRoot", () => Root("UIRoot"));
        Game.Startup.Templates.Add("UI/MenuUIRoot", () => Root("MenuUIRoot"));
    }

    private static SceneObject Root(string name)
    {
        var root = new SceneObject(name);
        root.AddComponent<WindowsHolder>();
        return root;
    }
}
