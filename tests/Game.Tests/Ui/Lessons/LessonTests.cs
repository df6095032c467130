/*
 * Lets a simulated Beginner play through the lessons, once straight and once straying, and also
 * leave them early. Beginner.Begin comes first in both tests, since Learn plays in the game that
 * it sets up.
 */
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Startup;
using Kestrava.Ui.Lessons;
using Kestrava.Ui.Tools;

namespace Kestrava.Game.Tests.Ui.Lessons;

public sealed class LessonTests : GameTest
{
    [Theory]
    [InlineData(0)]
    [InlineData(0.4f)]
    public void A_beginner_gets_to_the_end_even_if_he_strays(float wandersAt)
    {
        Beginner.Begin(seed: 1);

        var lessons = new Beginner(wandersAt).Learn();

        var player = Get<IGameFactory>().MapGameController!;
        // The last lesson reached must be step 29, with the tutorial over, no war left with Sweden
        // and the game running on.
        Assert.Equal(29, lessons[^1].Step);
        Assert.Equal((false, false), (Get<ITutorialService>().IsTutorial, player.diplomaticReletions.IsWarWith(Sweden)));
        Assert.Contains(player.provinces, province => province.IsHasTypeBuilding(BuildingType.MilitaryFactory));
        Assert.True(player.isGamePlaying);
    }

    [Fact]
    public void Whoever_ends_the_lessons_is_back_in_the_menu()
    {
        Beginner.Begin(seed: 1);
        new Beginner().Learn(upTo: 3);

        Press(Scenes.Find<Teacher>()!.Panel.EndButton);

        // The menu is loaded while the loop steps, so the test waits for the scene, up to a limit.
        Assert.True(GameLoop.StepUntil(() => Scenes.ActiveName == "MenuScene", 30));
        Assert.False(Get<ITutorialService>().IsTutorial);
    }
}
