using Kestrava.Game.Core;
using Kestrava.Game.Events;
using Kestrava.Game.Menu;
using Kestrava.Game.Military;
using Kestrava.Game.Startup;
using Kestrava.Game.Ui.Framework;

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
        GameExhibits.Start();
        Show(NeutralRandomGameEventType.PieceSammit);
    }

    /// <summary>Lets an event happen in the running game, in place of the last one.</summary>
    public static void Show(Enum kind, int language = Languages.English)
    {
        UIPopupController.CloseAllPopUp();
        var services = AllServices.Container;
        services.Get<IGameData>().SetGameLanguage(language);
        var player = services.Get<IGameFactory>().MapGameController!;
        var model = services.Get<IStaticDataService>().GetUnitConfigByType(ArmyUnit.T34)!;
        var army = services.Get<IGameFactory>().DropArmy(player, model, player.provinces[0].Centre, isNew: false);
        army.AssignGeneral(new General { name = "Julien" });

        var events = (RandomGameEvents)services.Get<IRandomGameEvents>();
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
