/*
 * Keeps the diplomacy window open on Sweden while news and a war arrive, and expects its acts and
 * relation to follow without reopening it.
 */
using Kestrava.Game.Core;
using Kestrava.Game.Diplomacy;
using Kestrava.Ui.Diplomacy;

namespace Kestrava.Game.Tests.Ui.Diplomacy;

public sealed class DiplomacyWindowTests : GameTest
{
    [Fact]
    public void What_happens_while_the_leaders_talk_shows_at_once()
    {
        var player = StartGame();
        var diplomacy = Get<IDiplomacyService>();
        var window = Window<DiplomacyWindow>();
        window.Open();
        window.SelectedOtherCountry(ComputerCountry(Sweden));
        var actsInPeace = Acts();

        // News that change nothing must not take a tile away from under the pointer.
        var tile = window.Acts[0];
        Get<IMessegesService>().CreateMassege(MessegeType.Diplomatic, Sweden, player.CountryIndex, "greets us");
        // Same compares the objects themselves, so a tile rebuilt with an equal title would fail
        // here.
        Assert.Same(tile, window.Acts[0]);

        diplomacy.DeclareWar(Sweden, player.CountryIndex);
        Assert.NotEqual(actsInPeace, Acts());
        Assert.Equal(player.diplomaticReletions.GetCountryRelationIndex(Sweden), window.Relation);

        // Reads the titles anew at each call, which lets one helper give the state before and
        // after the war.
        string Acts() => string.Join(", ", window.Acts.Select(act => act.Title));
    }
}
