using Kestrava.Game.Menu;
using Kestrava.Ui.Country;
using Kestrava.Ui.Map;

namespace Kestrava.Ui.Tests.Country;

public sealed class GeneralSelectionTests : GameTest
{
    [Fact]
    public void A_general_is_paid_only_after_a_question()
    {
        var player = StartGame();
        var army = PutArmy(player);
        SetGold(5);
        Engine.Scenes.Find<PointerObserver>()!.Select(army);
        var window = Window<ItemActionWindow>();
        Press(window.GeneralButton);
        Assert.All(window.Generals.Entries, entry => Assert.True(entry.Price!.IsShort));

        SetGold(100);
        var offer = window.Generals.Entries[0];
        Press(offer.TakeButton);
        Press(MessageBox.DeclineButton);
        Assert.Equal((100, null), (Get<IGameData>().Gold, army.Commander));
        Press(offer.TakeButton);
        Press(MessageBox.AcceptButton);
        Assert.Equal((100 - offer.General.Who.price, offer.General.Who), (Get<IGameData>().Gold, army.Commander));
    }
}
