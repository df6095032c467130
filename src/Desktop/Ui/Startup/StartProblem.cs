using Kestrava.Engine;

namespace Kestrava.Desktop.Ui.Startup;

/// <summary>Tells the player in plain words why the game cannot start.</summary>
public sealed class StartProblem : Component
{
    public string Message { get; set; } = "";

    public void Quit() => Device.Quit();
}
