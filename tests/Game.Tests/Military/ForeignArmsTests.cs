using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Military;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Tests.Military;

public sealed class ForeignArmsTests : GameTest
{
    [Fact]
    public void Arms_are_offered_that_can_be_used_and_by_nobody_who_fights_us()
    {
        var player = StartGame();
        var province = player.provinces.First(province => province.Shape.CanHavePort);
        // Each call draws other sellers.
        var offers = Enumerable.Range(0, 30).SelectMany(_ => Find()).ToList();
        Assert.NotEmpty(offers);
        Assert.DoesNotContain(offers, offer => offer.armyStaticData.armyUnitType == ArmyUnitType.Missiles);

        foreach (var seller in offers.Select(offer => offer.countryAI.CountryIndex).Distinct())
            player.diplomaticReletions.GetCountryRelation(seller)!.isWar = true;
        Assert.DoesNotContain(Enumerable.Range(0, 30).SelectMany(_ => Find()), offer => player.diplomaticReletions.IsWarWith(offer.countryAI.CountryIndex));

        IEnumerable<ForeignArmy> Find() => Enum.GetValues<ArmyTypeId>().SelectMany(branch => ForeignArmy.Find(player.map.Game!, branch, province));
    }

    [Theory]
    [InlineData(ArmyUnit.GFord, "army.needsTechnology")]
    [InlineData(ArmyUnit.T90, "army.cannotBuild")]
    [InlineData(ArmyUnit.Marines, "army.cannotBuild")]
    public void Only_who_can_learn_a_model_is_told_to_research_it(ArmyUnit unit, string reason)
    {
        var player = StartGame(Norway);
        var model = Get<IStaticDataService>().GetUnitConfigByType(unit)!;
        Assert.Equal(reason, player.UnitOrders.CanCreateUnit(player.provinces[0], model).Reason.Key);
    }
}
