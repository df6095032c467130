using Kestrava.Engine;
using Kestrava.Game.Speech;
using Kestrava.Ui.Framework;

namespace Kestrava.Ui.Menu;

/// <summary>What the adviser says in the menu stands beside the home screen and its countries. Behind any other window it waits.</summary>
public sealed class PatientAdviser : Component
{
    private static readonly WindowId[] _companions = [WindowId.GameRegime, WindowId.CountrySelect, WindowId.CountrySelectShortInfo];

    private WindowsHolder _root = null!;

    private bool IsCovered =>
        _root.windows.Exists(window => window.IsActiveAndEnabled && !_companions.Contains(window.windowId)) || Scenes.Find<GlobalSettingWindow>() is not null;

    protected override void OnCreated() => _root = Owner.GetComponent<WindowsHolder>()!;

    protected override void OnFrame()
    {
        foreach (var box in UIPopupController.SideBoxes)
            box.IsAside = box.Topic is null && IsCovered;
    }
}
