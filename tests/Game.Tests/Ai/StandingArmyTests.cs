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
        ArmAnew(sweden, money, months: 24);

        var context = sweden.GetOrBuildContext();
        var units = sweden.army.GetAllArmyUnitsCount();
        Assert.Equal(money > 0, units > 0);
        Assert.True(units <= context.armyCap);
        Assert.True(sweden.army.GetAllArmyMaintanceSpend() <= 0.12f * context.monthIncome);
        Assert.DoesNotContain(sweden.army.LandArmy, army => army.armyBaseUnits[0].ArmyUnitType == ArmyUnitType.Missiles);
    }

    [Fact]
    public void A_country_at_the_sea_keeps_a_fleet_even_if_it_fears_nobody()
    {
        StartGame();
        Run(3);
        var states = ComputerCountry(UnitedStates);
        Assert.True(states.GetOrBuildContext().maxThreat01 < 0.3f);
        ArmAnew(states, money: 5000, months: 60);
        Assert.InRange(states.army.CountUnitsWithUnfinished(ArmyTypeId.Ship) / (float)states.army.GetAllArmyUnitsCount(), 0.07f, 0.12f);
    }

    [Fact]
    public void A_country_whose_aircraft_fill_its_limit_still_raises_a_soldier()
    {
        StartGame();
        Run(3);
        var sweden = ComputerCountry(Sweden);
        sweden.army.DemobilizeAll();
        PutArmy(sweden, sweden.GetOrBuildContext().armyMaxCap, ArmyUnit.Mig21);
        (sweden.countryEconomy.Money.Value, sweden.countryEconomy.Recruit.Value) = (1000, 10);

        for (var month = 0; month < 3; month++)
            sweden.Forces.KeepStandingArmy();

        Assert.Equal(1, sweden.army.CountUnitsWithUnfinished(ArmyTypeId.Land));
    }

    [Fact]
    public void A_small_people_wants_as_many_soldiers_as_a_neighbour_that_it_has_to_fear()
    {
        StartGame();
        Run(3);
        var (sweden, finland) = (ComputerCountry(Sweden), ComputerCountry(Finland));
        sweden.army.DemobilizeAll();
        finland.army.DemobilizeAll();
        sweden.diplomaticReletions.GetCountryRelation(Finland)!.relationIndex = 0;
        var before = sweden.GetOrBuildContext(forceRebuild: true).armyCap;

        PutArmy(finland, before + 2);

        Assert.Equal(before + 2, sweden.GetOrBuildContext(forceRebuild: true).armyCap);
    }

    private static void ArmAnew(CountryAI country, int money, int months)
    {
        country.army.DemobilizeAll();
        for (var month = 0; month < months; month++)
        {
            country.countryEconomy.Money.Value = money;
            country.countryEconomy.Recruit.Value = 10;
            country.Forces.KeepStandingArmy();
            // The units are ready at once, and the factories free again.
            foreach (var army in country.army.LandArmy.Concat(country.army.Airplanes).Concat(country.army.Ships).ToList())
                army.SetBehaviourIdle();
        }
    }
}
