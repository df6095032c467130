/*
 * Plays three years from the 1960 period with well-funded computer countries and then examines
 * what each has researched. Technologies must suit the country's doctrine, have their
 * prerequisites, unlock no unit ahead of its time and add up to the right income bonus.
 */
using Kestrava.Game.Ai;
using Kestrava.Game.Core;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Tests.Ai;

public sealed class ComputerResearchTests : GameTest
{
    [Fact]
    public void Countries_research_what_their_own_doctrine_has_one_after_the_other()
    {
        var player = StartGame(period: PeriodType.Period1960);
        LetCountriesAct();
        var countries = Get<ICountryAIService>().CountryAIList.ToList();
        // The count serves as an offset below: ids after it are taken as found during play, which
        // relies on new ones being appended.
        var atStart = countries.ToDictionary(country => country, country => country.techTree.researchedTechsId.Count);
        for (var day = 0; day < 3 * 365; day++)
        {
            // Money is refilled before each day so that costs do not hold research up.
            foreach (var country in countries)
                country.countryEconomy.Money.Value = 1000;
            PassDays(player, 1);
        }

        var technologies = Get<IStaticDataService>().TechTreeConfigList.ToDictionary(technology => technology.techId);
        var units = Get<IStaticDataService>().AllStaticArmyDictionary;
        Assert.All(countries, country =>
        {
            var tree = country.techTree;
            var found = tree.researchedTechsId.Skip(atStart[country]).Select(id => technologies[id]).ToList();
            Assert.All(found, technology => Assert.True(technology.IsFor(country.countryConfig.doctrine)));
            Assert.All(found, technology => Assert.True(tree.ArePrerequisitesResearched(technology)));
            // Three years from 1960 make 1963 the latest year allowed for an unlocked unit.
            Assert.All(found, technology => Assert.True(
                !technology.UnlocksUnit || units[technology.unlockArmyUnit].armyBaseUnit.unitPeriodYear <= 1963));
            // Each income technology found adds 0.02, so three of them make 0.06.
            Assert.Equal(
                0.02f * found.Count(technology => technology.modificatorTechType == ModificatorTechType.MoneyIncomeUp),
                country.countryEconomy.taxTechIncomePoints,
                tolerance: 0.001f);
        });
        // The checks above would also pass on empty lists, so countries must average more than one
        // find.
        Assert.True(countries.Average(country => country.techTree.researchedTechsId.Count - atStart[country]) > 1);
    }
}
