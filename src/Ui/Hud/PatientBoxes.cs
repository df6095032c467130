using Kestrava.Engine;
using Kestrava.Game.Lessons;
using Kestrava.Game.Speech;
using Kestrava.Game.Startup;
using Kestrava.Ui.Framework;
using Kestrava.Ui.Tactical;

namespace Kestrava.Ui.Hud;

/// <summary>
/// Lets the boxes at the side of the map wait. An offer gives way to all else. What an adviser has said before a window
/// opened waits until that closes; what he says then concerns it, and waits while another window lies above. On the board
/// of a battle, nobody speaks of the map.
/// </summary>
public sealed class PatientBoxes : Component
{
    private WindowsHolder _root = null!;
    private bool _wasWindowOpen;

    protected override void OnCreated() => _root = Owner.GetComponent<WindowsHolder>()!;

    protected override void OnFrame()
    {
        var top = _root.windows.FindLast(window => window.active && window.windowId != WindowId.Time);
        var isOpen = top is not null;
        var isBattle = _root.GetWindow<TurnBaseGUIWindow>() is { active: true };
        if (isOpen != _wasWindowOpen && !(isOpen && AllServices.Container.Get<ITutorialService>().IsTutorial))
        {
            foreach (var box in UIPopupController.SideBoxes)
                box.IsAside = isOpen && box.Topic is null;
        }
        foreach (var box in UIPopupController.SideBoxes)
        {
            if (box.Topic is WindowBase topic && _root.windows.Contains(topic))
                box.IsAside = topic != top;
            else if (box.IsPatient || isBattle)
                box.IsAside = isOpen;
        }
        _wasWindowOpen = isOpen;
        foreach (var offer in UIPopupController.PackPopUps)
            offer.IsAside = isOpen || UIPopupController.IsTalking;
    }
}
