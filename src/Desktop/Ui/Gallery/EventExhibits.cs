using Kestrava.Game.Core;
using Kestrava.Game.Events;
using Kestrava.Game.Menu;
using Kestrava.Game.Military;
using Kestrava.Game.Speech;
using Kestrava.Game.Startup;
using static Kestrava.Desktop.Ui.Gallery.SampleGame;

namespace Kestrava.Desktop.Ui.Gallery;

/// <summary>The boxes of random events, over a game in which each of them can happen.</summary>
public static class EventExhibits
{
    public static IEnumerable<Enum> All =>
    [
        .. Enum.GetValues<GoodRandomGameEventType>(),
        .. Enum.GetValues<BadRandomGameEventType>(),
        .. Enum.GetValues<NeutralRandomGameEventType>(),
    ];

    public static void ShowSummit()
    {
        StartGame();
        Show(NeutralRandomGameEventType.PieceSammit, Languages.OfPlayer);
    }

    /// <summary>Lets an event happen in the running game, in place of the last one.</summary>
    public static void Show(Enum kind, int language = Languages.English)
    {
        UIPopupController.CloseAllPopUp();
        Services.GameData.SetGameLanguage(language);
        var model = Services.StaticData.GetUnitConfigByType(ArmyUnit.T34)!;
        var army = Services.GameFactory.DropArmy(Player, model, Player.provinces[0].Centre, isNew: false);
        army.AssignGeneral(new General { name = "Julien" });

        var events = (RandomGameEvents)Services.RandomEvents;
        switch (kind)
        {
            case GoodRandomGameEventType good:
                events.DoGoodRandomGameEventType(good);
                break;
            case BadRandomGameEventType bad:
                events.DoBadRandomGameEventType(bad);
                break;
            case NeutralRandomGameEventType neutral:
                events.DoNeutralRandomGameEventType(neutral);
                break;
        }
    }
}
