using Kestrava.Engine;
using Kestrava.Engine.Geography;
using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Military;
using Kestrava.Game.Online;

namespace Kestrava.Game.Speech;

/// <summary>
/// Hangs on a marching army of the player and hurries it on for gold. It shows while the army is selected or under the
/// pointer, and goes when the march ends.
/// </summary>
public sealed class UpSpeedPin : Component, IMapPin
{
    private const int GoldCost = 1;

    // So long the pointer may take from the army to the button.
    private const float SecondsToReach = 0.6f;

    private ArmyBase _army = null!;
    private double _shownUntil;

    public UpSpeedPin() => Button = new AnimatedButton(this, UpSpeed);

    public AnimatedButton Button { get; }

    public ResourceSlotUI Price { get; private set; } = null!;

    /// <summary>The pointer is over the button.</summary>
    public bool IsPointedAt { get; set; }

    public MapPoint Position => _army.Position;

    public MovingObject Bearer => _army;

    private Permission MayPay => _army.Country.countryEconomy.MayPay(ResourceValueSimple.Of(ResourceType.Gold, GoldCost));

    public static void Show(ArmyBase army)
    {
        if (army.Owner.ComponentsInChildren<UpSpeedPin>().Any())
            return;
        SceneObject.With<UpSpeedPin>(army.Owner, pin =>
        {
            pin._army = army;
            pin.Price = ResourceSlotUI.PriceOf(pin.MayPay)[0];
            pin.Button.IsVisible = false;
        });
    }

    protected override void OnFrame()
    {
        if (!_army.CanUpSpeed)
            Owner.Destroy();
        var map = WorldMap.Current;
        if (map?.PointedArmy == _army || IsPointedAt)
            _shownUntil = Clock.RealTime + SecondsToReach;
        // While a battle is led on its board, there is no map to hang on.
        Button.IsVisible = map is { IsActiveAndEnabled: true } && (_army.IsSelected || Clock.RealTime < _shownUntil);
    }

    private void UpSpeed()
    {
        if (_army is not { CanUpSpeed: true, IsMoving: true })
            return;
        var permission = MayPay;
        if (!permission.IsGiven)
        {
            UIPopupController.ShowToast(permission.ReasonIn(Languages.OfPlayer), 3);
            return;
        }
        ClientMusicPlayer.PlayUpgradeSound();
        FirebaseInit.LogEvent(AnalyticsEvents.BuySpeedUpEvent);
        _army.Country.countryEconomy.Pay(permission.Price);
        _army.UpSpeedMove();
    }
}
