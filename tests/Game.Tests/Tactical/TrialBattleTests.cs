using Kestrava.Engine;
using Kestrava.Game.Startup;
using Kestrava.Trials;

namespace Kestrava.Game.Tests.Tactical;

public class TrialBattleTests : GameTest
{
    /// <summary>The boards as they ship, with the units as they ship.</summary>
    [Theory]
    [InlineData(1960, 5)]
    [InlineData(1990, 11)]
    [InlineData(2025, 20)]
    public void Battles_of_computers_come_to_an_end(int year, int units)
    {
        var data = StaticDataService.LoadAll();
        TrialBattle.Hurry(data.BattleConfig);
        for (var i = 0; i < 10; i++)
        {
            var army = TrialBattle.DrawArmy(data.AllStaticArmyDictionary.Values, year, units);
            var report = TrialBattle.Fight(data.BattleConfig, new Contender(army), new Contender(army, IsNaive: i % 2 == 0));

            Assert.InRange(report.Rounds, 2, 60);
            Assert.True(report.Losses[1 - report.Winner!.Value] > report.Losses[report.Winner.Value]);
        }
        Assert.Equal((0, 0), GameLoop.Load);
        Assert.Equal(1, Clock.TimeScale);
    }
}
