using Kestrava.Game.Menu;
using Kestrava.Game.Military;
using Kestrava.Game.Startup;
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

    [Fact]
    public void Nobody_for_hire_has_the_face_of_an_own_general()
    {
        var player = StartGame();
        var army = PutArmy(player);
        // As from a saved game: the program has not drawn them itself.
        var faces = Enumerable.Range(0, 200).Select(_ => General.Recruit(Get<IStaticDataService>(), player.countryConfig).idImage).Distinct().ToList();
        foreach (var face in faces.Skip(faces.Count / 2))
            player.army.AddGeneral(new General { idImage = face });
        Engine.Scenes.Find<PointerObserver>()!.Select(army);
        var window = Window<ItemActionWindow>();
        Press(window.GeneralButton);
        Assert.All(window.Generals.Entries, entry => Assert.Contains(entry.General.Who.idImage, faces.Take(faces.Count / 2)));
    }
}
