/*
 * Orders a fleet to take troops aboard when it cannot, and reads the reason from the toast.
 */
using Kestrava.Game.Core;
using Kestrava.Game.Military;
using Kestrava.Game.Speech;
using Kestrava.Ui.Country;
using Kestrava.Ui.Map;

namespace Kestrava.Ui.Tests.Country;

public sealed class ArmyOrdersTests : GameTest
{
    [Theory]
    [InlineData(false, "bring your ground forces")]
    [InlineData(true, "are busy")]
    public void Whoever_cannot_take_troops_aboard_is_told_why(bool isNear, string reason)
    {
        var player = StartGame();
        // Clears the starting army, so that no other troops near the port can change the answer.
        player.army.DemobilizeAll();
        var port = player.provinces.First(province => province.Shape.CanHavePort);
        var fleet = PutArmy(player, unit: ArmyUnit.PT109, place: port.Shape.SeaPoint);
        var troops = PutArmy(player, place: isNear ? port.Shape.SeaPoint : port.Centre.Away(2000, 0));
        // The troops fight in both cases, yet far ones give the distance as the reason; being busy
        // only counts once they are at the fleet's place.
        troops.SetBehaviourFight();
        Engine.Scenes.Find<PointerObserver>()!.Select(fleet);
        Press(Window<ItemActionWindow>().Orders.LandingInButton);
        Assert.Contains(reason, PopUp<ToastPopUp>().Description);
    }
}
