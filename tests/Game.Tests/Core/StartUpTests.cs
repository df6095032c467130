using Kestrava.Engine;
using Kestrava.Game.Core;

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
        var machine = AllServices.Container.Get<IGameFactory>().StateMachine;
        var first = Visit(machine);
        for (var visit = 0; visit < 20; visit++)
            Assert.Equal(first, Visit(machine));
        Assert.Empty(Errors);
    }

    private static (int Components, int Routines) Visit(GameStateMachine machine)
    {
        machine.Enter<LoadMapState, string>("GameScene");
        Assert.True(GameLoop.StepUntil(() => machine.ActiveState is GameLoopState, 20));
        machine.Enter<LoadMenuState, string>("MenuScene");
        Assert.True(GameLoop.StepUntil(() => Scenes.ActiveName == "MenuScene", 10));
        GameLoop.StepUntil(() => false, 3);
        return GameLoop.Load;
    }
}
