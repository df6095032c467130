namespace Kestrava.Desktop.Ui;

/// <summary>What lies over what in the window, from the ground up.</summary>
public enum ViewLayer
{
    /// <summary>The map or the battle.</summary>
    Ground,

    /// <summary>Panels that stand above places of the map. Their components tell where.</summary>
    Pins,
    Hud,
    Windows,

    /// <summary>What an adviser says in passing. It never covers a question, even one that came before it.</summary>
    Hints,
    PopUps,

    /// <summary>A line that answers the last press, such as that gold is short. The question may already stand there again.</summary>
    Toasts,

    /// <summary>The adviser of a beginner, who may point at anything.</summary>
    Lessons,
    Curtain,
}
