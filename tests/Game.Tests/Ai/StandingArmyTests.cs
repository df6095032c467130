using Kestrava.Game.Ai;
using Kestrava.Game.Core;
using Kestrava.Game.Military;

namespace Kestrava.Game.Tests.Ai;

public sealed class StandingArmyTests : GameTest
{
    [Theory]
    [InlineData(1000)]
    [InlineData(0)]
    public void A_country_raises_soldiers_until_it_has_enough_or_they_cost_too_much(int money)
    {
        StartGame();
        Run(3);
        var sweden = ComputerCountry(Sweden);
        sweden.army.DemobilizeAll();
        for (var month = 0; month < 24; month++)
        {
            sweden.countryEconomy.Money.Value = money;
            sweden.countryEconomy.Recruit.Value = 10;
            sweden.Forces.KeepStandingArmy();
            // The units are ready at once, and the factories free again.
            foreach (var army in sweden.army.LandArmy.Concat(sweden.army.Airplanes).Concat(sweden.army.Ships).ToList())
                army.SetBehaviourIdle();
        }

        var context = sweden.GetOrBuildContext();
        var units = sweden.army.GetAllArmyUnitsCount();
        Assert.Equal(money > 0, units > 0);
        Assert.True(units <= context.armyCap);
        Assert.True(sweden.army.GetAllArmyMaintanceSpend() <= 0.12f * context.monthIncome);
        Assert.DoesNotContain(sweden.army.LandArmy, army => army.armyBaseUnits[0].ArmyUnitType == ArmyUnitType.Missiles);
    }
}
