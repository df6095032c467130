using Kestrava.Game.Ai;
using Kestrava.Game.Lessons;
using Kestrava.Game.Map;

namespace Kestrava.Game.Tests.Lessons;

public sealed class TutorialServiceTests : GameTest
{
    [Fact]
    public void The_last_lesson_ends_the_guidance_and_sets_the_other_countries_free()
    {
        StartToMenu();
        var tutorial = Get<ITutorialService>();
        tutorial.StartTutirial();
        tutorial.StartFirstTimeHints();
        StartGame();
        var countries = Get<ICountryAIService>().CountryAIList;
        Assert.All(countries, country => Assert.True(country.tutorialBehaviour));
        var phases = new List<int>();
        tutorial.OnTutorialStepUpdated.Add(phases.Add);

        foreach (var step in new[] { 1, 2, 25, 25.1f, 29, 30 })
            tutorial.NextStep(step);

        Assert.Equal([1, 9, 12], phases);
        Assert.Equal((false, false), (tutorial.IsTutorial, tutorial.isHintFirstTime));
        Assert.All(countries, country => Assert.False(country.tutorialBehaviour));
    }
}
