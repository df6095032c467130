/*
 * Starts the program to the menu, then enters and leaves the game again and again to find what is
 * left behind. Visit plays a few days, leaves, and returns the remaining listeners and the load of
 * the game loop as one string, so two visits can be compared and a failure shows which number
 * grew.
 */
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Diplomacy;
using Kestrava.Game.Map;
using Kestrava.Game.Menu;

namespace Kestrava.Game.Tests.Core;

public sealed class StartUpTests : GameTest
{
    [Fact]
    public void The_program_comes_up_in_the_menu_without_an_error()
    {
        StartToMenu();
        Assert.IsType<LoadMenuState>(AllServices.Container.Get<IGameFactory>().StateMachine.ActiveState);
        Assert.Empty(Errors);
    }

    [Fact]
    public void Menu_and_map_leave_nothing_behind_when_they_are_left()
    {
        StartToMenu();
        // The first visit is the measure, so whatever is set up once and kept is already counted
        // in it.
        var first = Visit();
        for (var visit = 0; visit < 20; visit++)
            Assert.Equal(first, Visit());
        Assert.Empty(Errors);
    }

    private static string Visit()
    {
        var time = AllServices.Container.Get<ITimeService>();
        var controller = StartGame();
        var day = time.AllDayCounter;
        // Lets at least four new days pass, so that daily work has run before the game is left.
        Assert.True(GameLoop.StepUntil(() => time.AllDayCounter > day + 3, 30));
        LeaveGame(controller);
        var services = AllServices.Container;
        var listeners = (
            time.NewDayEvent.Count,
            time.NewMonthEvent.Count,
            time.NewYearEvent.Count,
            services.Get<IGameData>().OnGoldChanged.Count,
            services.Get<IMessegesService>().NewMessegeEvent.Count,
            services.Get<IDiplomacyService>().OnUltimatumStatusChanged.Count);
        return $"listeners {listeners}, components and routines {GameLoop.Load}";
    }
}
