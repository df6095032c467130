/*
 * Hangs a ForeignAct on an object in the menu, starts a game and looks at what Sweden has done to
 * the player after a short run.
 */
using Kestrava.Engine;
using Kestrava.Game.Diplomacy;
using Kestrava.Game.Speech;
using Kestrava.Trials;

namespace Kestrava.Game.Tests.Tools;

public sealed class ForeignActTests : GameTest
{
    [Theory]
    [InlineData(ForeignActType.Offer, false, false)]
    [InlineData(ForeignActType.Ultimatum, false, false)]
    [InlineData(ForeignActType.Peace, true, false)]
    [InlineData(ForeignActType.War, true, false)]
    [InlineData(ForeignActType.Spy, false, true)]
    public void A_named_country_acts_on_the_player_once_the_game_runs(ForeignActType type, bool isAtWar, bool hasSpy)
    {
        StartToMenu();
        var prepared = new SceneObject("act");
        // The act is prepared before the game exists, so its object has to outlive the change of
        // scene.
        Scenes.KeepAcrossScenes(prepared);
        prepared.AddComponent<ForeignAct>(act => (act.Country, act.Act) = ("sweden", type));
        var player = StartGame();
        Run(3);

        // The player is asked something in all five cases; only war and spy leave their own
        // further mark.
        Assert.Equal(
            (true, isAtWar, hasSpy),
            (UIPopupController.IsAsking, player.diplomaticReletions.IsWarWith(Sweden), Scenes.Find<Spy>() is not null));
    }
}
