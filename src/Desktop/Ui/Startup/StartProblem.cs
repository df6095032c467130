using Kestrava.Engine;
using Kestrava.Game.Core;

namespace Kestrava.Desktop.Ui.Startup;

/// <summary>Tells the player in plain words why the game cannot start.</summary>
public sealed class StartProblem : Component
{
    public string Title
    {
        get => field ??= new LocalizedText("start.problem")[Languages.OfPlayer];
        set;
    }

    public string Message { get; set; } = "";

    public void Quit() => Device.Quit();
}
