using Kestrava.Game.Startup;
using Kestrava.Game.Tools;
using Kestrava.Trials;
using Kestrava.Ui;

namespace Kestrava.Game.Tests.Tools;

public sealed class DataCheckTests : GameTest
{
    [Fact]
    public void The_data_fit_together() => Assert.Empty(DataCheck.Run(StaticDataService.LoadAll(), typeof(GameScenes).Assembly).Problems);

    [Fact]
    public void Every_country_can_arm_and_grow_from_the_first_day() => Assert.Empty(StartCheck.Run().Problems);

    [Fact]
    public void Every_language_says_everything() => Assert.Empty(TranslationCheck.Run().Problems);
}
