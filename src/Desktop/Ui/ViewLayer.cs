namespace Kestrava.Desktop.Ui;

/// <summary>What lies over what in the window, from the ground up.</summary>
public enum ViewLayer
{
    /// <summary>The map or the battle.</summary>
    Ground,
    Hud,
    Windows,
    PopUps,
    Curtain,
}
