/*
 * Runs the playground as a scene of its own; view and scene are registered before the scene is
 * loaded by name.
 */
using Kestrava.Desktop.Ui;
using Kestrava.Engine;
using Kestrava.Workshop.Playground;

namespace Kestrava.Desktop.Workshop.Playground;

internal static class PlaygroundTool
{
    public static void Open()
    {
        ViewTable.Show<PlaygroundWindow, PlaygroundView>(ViewLayer.Ground);
        Scenes.Define("Playground", () => SceneObject.With<PlaygroundWindow>());
        Scenes.Load("Playground");
    }
}
