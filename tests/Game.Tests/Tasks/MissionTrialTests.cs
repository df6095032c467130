using Kestrava.Trials;

namespace Kestrava.Game.Tests.Tasks;

/// <summary>The quickest of the missions, as players find them.</summary>
public sealed class MissionTrialTests : GameTest
{
    [Theory]
    [InlineData("0.172.0", true, MissionEnd.Won)]
    [InlineData("0.172.0", false, MissionEnd.Lost)]
    [InlineData("0.172.1", true, MissionEnd.Won)]
    public void A_simple_rule_wins_and_doing_nothing_loses(string mission, bool isLed, MissionEnd end) =>
        Assert.Equal(end, MissionTrial.Begin(mission, seed: 2, isLed).Play());
}
