using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Tests.Country;

public sealed class PoliticianTests : GameTest
{
    [Theory]
    [InlineData(MinistryType.FinanceMinistry, false, new[] { 0.1f }, new LeaderTraitType[0], 2)]
    [InlineData(MinistryType.HeadOfState, true, new[] { 0.1f, 0.15f }, new[] { LeaderTraitType.Hawk }, 0.6f)]
    [InlineData(MinistryType.HeadOfState, false, new float[0], new[] { LeaderTraitType.Hawk }, 0.1f)]
    public void The_salary_follows_what_a_person_is_good_at(
        MinistryType post, bool isGood, float[] values, LeaderTraitType[] traits, float expected)
    {
        var modificators = values.Select(value => new ModificatorElement { value = value }).ToList();
        Assert.Equal(expected, PoliticPersonGenerator.CalculateMaintenance(modificators, isGood, traits, post), 4);
    }

    [Fact]
    public void Generated_politicians_keep_to_the_rules_of_their_post()
    {
        StartToMenu();
        var factory = Get<IGameFactory>();
        var persons = Enumerable.Range(0, 800).Select(i => factory.CreateRandomPoliticPerson(
            (MinistryType)(i % 4), i % 8 >= 4, (GovernmentType)(i / 8 % 8), 2025, 3, new CountryConfig { CultureType = CultureWideListType.Korean })).ToList();

        Assert.All(persons, person =>
        {
            var good = person.modificatorElements.Where(element => PoliticModifierLibrary.Good[person.ministryType].Contains(element.modificatorType));
            var bad = person.modificatorElements.Where(element => PoliticModifierLibrary.Bad.Contains(element.modificatorType));
            Assert.Equal(person.modificatorElements.Length, good.Count() + bad.Count());
            var isGood = person.currenceMaintancePerMonth == CurrencyType.Gold;
            Assert.InRange(person.modificatorElements.Length, 1, isGood ? 2 : 1);
            Assert.InRange(good.Count(), isGood ? 1 : 0, 2);
            Assert.All(person.modificatorElements, element => Assert.Equal(0, element.value / 0.05f % 1, 3));
            Assert.Equal(person.visibleTraits.Length + person.hiddenTraits.Length, person.visibleTraits.Union(person.hiddenTraits).Count());
            Assert.InRange(2025 - person.bio.birthYear, 28, 78);
        });
        Assert.Equal(persons.Count, persons.DistinctBy(person => person.id).Count());
    }

    [Fact]
    public void A_hidden_trait_counts_half_and_nothing_leaves_the_limits()
    {
        var populist = LeaderTraitGenerator.BuildLeaderTraits([LeaderTraitType.Populist], [LeaderTraitType.Populist]);
        Assert.Equal((0.6f, -0.15f), (populist.popularityFocus, populist.pragmatism));

        var hawk = LeaderTraitGenerator.BuildLeaderTraits([LeaderTraitType.Hawk, LeaderTraitType.Hawk, LeaderTraitType.Hawk], [LeaderTraitType.Cautious]);
        Assert.Equal(0.925f, hawk.aggressiveness, 4);
    }

    [Theory]
    [InlineData(0, 0, "a")]
    [InlineData(0, 5, "b")]
    [InlineData(-3, 0, "a")]
    public void A_weighted_pick_leaves_out_what_has_no_weight(int a, int b, string expected)
    {
        var weights = new OrderedDictionary<string, int> { ["x"] = 100, ["a"] = a, ["b"] = b };
        Assert.Equal(expected, WeightedRandomUtil.PickWeighted(weights, ["x"]));
        Assert.Null(WeightedRandomUtil.PickWeighted(weights, ["x", "a", "b"]));
    }
}
