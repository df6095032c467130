using Kestrava.Game.Ai;
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Diplomacy;
using Kestrava.Game.Lessons;
using Kestrava.Game.Map;
using Kestrava.Game.Menu;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Tests.Country;

public sealed class ResearchTests : GameTest
{
    private readonly MapGameController _player;

    public ResearchTests()
    {
        _player = StartGame(Norway);
        Get<IGameData>().ChangeGold(100, true);
        TechTree.ChangeResearchTechTimeCoef(1, true);
    }

    private TechTree TechTree => _player.techTree;

    private static float Gold => Get<IGameData>().Gold;

    [Theory]
    [InlineData(1, 30, 30)]
    [InlineData(0.5f, 30, 15)]
    [InlineData(0.33f, 30, 9)]
    [InlineData(0.01f, 30, 3)]
    public void Good_scientists_save_days_but_never_more_than_nine_tenths(float factor, int days, int expected)
    {
        TechTree.ChangeResearchTechTimeCoef(1 - factor, false);
        Assert.Equal(expected, TechTree.GetResearchDays(new() { useSetResearchConditions = true, researchPeriodDays = days }));
    }

    [Fact]
    public void A_research_holds_a_slot_until_its_last_day_and_then_works_once()
    {
        var technology = Technology(days: 2, ModificatorTechType.AddTechSlot);
        var freeSlots = TechTree.freeResearchSlots;
        var known = TechTree.researchedTechsId.Count;
        var announced = new List<int>();
        TechTree.OnChangedFreeResearchSlots.Add(announced.Add);

        var research = TechTree.StartResearchTech(technology, premium: false);
        BeginDays(1);
        Assert.Equal(0.5f, research.currentOccupationStepImg);
        Assert.Same(research, TechTree.GetResearchingTech(technology));
        Assert.False(TechTree.IsTechResearched(technology.techId));

        BeginDays(1);
        BeginDays(1);
        Assert.True(TechTree.IsTechResearched(technology.techId));
        Assert.False(TechTree.IsTechResearching(technology.techId));
        Assert.Equal(known + 1, TechTree.researchedTechsId.Count);
        Assert.Equal([freeSlots - 1, freeSlots + 1], announced);
        Assert.Contains(Get<IMessegesService>().MessegeDataList, message => message.WholeText.StartsWith("Research completed:"));
    }

    [Theory]
    [InlineData(false, 0, 5)]
    [InlineData(false, 15, 15)]
    [InlineData(true, 15, 0)]
    public void Gold_finishes_a_research_at_once_and_the_tutorial_gives_it_away(bool isTutorial, int goldBoosterCost, float paid)
    {
        Get<ITutorialService>().IsTutorial = isTutorial;
        var technology = Technology(days: 300);
        technology.goldBoosterCost = goldBoosterCost;
        var gold = Gold;
        TechTree.StartResearchTech(technology, premium: true);
        Assert.True(TechTree.IsTechResearched(technology.techId));
        Assert.Empty(TechTree.researchingTeches);
        Assert.Equal(paid, gold - Gold);
    }

    [Theory]
    [InlineData(CurrencyType.Money, false, 15, 0)]
    [InlineData(CurrencyType.Gold, false, 0, 7)]
    [InlineData(CurrencyType.Gold, true, 15, 0)]
    public void The_player_may_pay_in_gold_while_computer_countries_have_none(CurrencyType currency, bool isBot, float money, float gold)
    {
        ICountry country = isBot ? Get<ICountryAIService>().CountryAIList[0] : _player;
        country.countryEconomy.Money.Value = 100;
        country.countryEconomy.Inflation.Value = 1.25f;
        var technology = Technology(days: 9);
        (technology.currencyType, technology.goldCost) = (currency, 7);
        var before = Gold;
        country.techTree.StartResearchTech(technology, premium: false);
        Assert.Equal((money, gold), (100 - country.countryEconomy.Money.Value, before - Gold));
    }

    [Fact]
    public void A_save_remembers_the_slots_that_research_has_brought()
    {
        var slot = Find(technology => technology.modificatorTechType == ModificatorTechType.AddTechSlot);
        var free = TechTree.freeResearchSlots;
        TechTree.InitFromSaveData(new TechTreeData { researchedTechIds = [slot.techId, slot.techId] });
        Assert.Equal(free + 1, TechTree.freeResearchSlots);
        Assert.Single(TechTree.researchedTechsId, slot.techId);
    }

    [Fact]
    public void The_next_game_hears_nothing_of_a_research_left_behind()
    {
        var left = TechTree;
        var technology = Technology(days: 1);
        left.StartResearchTech(technology, premium: false);
        LeaveGame(_player);
        StartGame(Norway);
        BeginDays(1);
        Assert.False(left.IsTechResearched(technology.techId));
    }

    private static TechConfig Find(Predicate<TechConfig> match) => Get<IStaticDataService>().TechTreeConfigList.First(match.Invoke);

    private static TechConfig Technology(int days, ModificatorTechType effect = ModificatorTechType.UnlockNewTech) => new()
    {
        techId = 99999,
        modificatorTechType = effect,
        useSetResearchConditions = true,
        researchPeriodDays = days,
        moneyCost = 12.7f,
    };
}
