using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Lessons;
using Kestrava.Game.Map;
using Kestrava.Game.Menu;
using Kestrava.Game.Saving;
using Kestrava.Game.Speech;
using Kestrava.Game.Startup;
using Kestrava.Ui.Country;

namespace Kestrava.Ui.Tests.Country;

public sealed class TechTreeWindowTests : GameTest
{
    private readonly MapGameController _player;
    private readonly TechTreeWindow _window;

    public TechTreeWindowTests()
    {
        _player = StartGame(period: PeriodType.Period1960);
        _player.countryEconomy.Inflation.Value = 1.27f;
        _window = Window<TechTreeWindow>();
        _window.Open();
    }

    private static AskChoiceImagePopUp Question => PopUp<AskChoiceImagePopUp>();

    [Fact]
    public void The_player_starts_a_research_for_the_price_that_is_shown()
    {
        var tech = Choose(TechType.Admin, 0);
        var money = _player.countryEconomy.Money.Value = 1000;
        Press(_window.ResearchButton);
        Assert.Equal([$"-{_window.SelectedTech!.Price.Amount}", _window.SelectedTech.DaysText], Question.Choices[1].Resources.Select(resource => resource.Amount));

        var freeSlots = _window.FreeSlots;
        Take(1);
        Assert.Equal(_window.SelectedTech.Price.Amount, $"{money - _player.countryEconomy.Money.Value}");
        Assert.Equal((TechState.Searching, true, freeSlots - 1), (tech.State, tech.Progress.IsShown, _window.FreeSlots));
        Assert.False(_window.ResearchButton.Interactable);
    }

    [Fact]
    public void A_government_that_takes_slots_away_stops_no_research()
    {
        var tech = Choose(TechType.Admin, 0);
        var days = _player.techTree.GetResearchDays(tech.techConfig);
        _player.techTree.StartResearchTech(tech.techConfig, premium: false);
        _player.techTree.researchSlotGovModificartor = -10;
        Assert.Equal(0, _window.FreeSlots);
        BeginDays(days);
        Assert.Equal((TechState.Researched, 0), (tech.State, _window.FreeSlots));
    }

    [Theory]
    [InlineData(0, TechState.Available, 0)]
    [InlineData(12, TechState.Researched, 7)]
    public void Gold_brings_a_technology_at_once(float gold, TechState state, float left)
    {
        SetGold(gold);
        var tech = Choose(TechType.Admin, 0);
        Press(_window.ResearchButton);
        Take(0);
        Assert.Equal((state, left), (tech.State, Get<IGameData>().Gold));
        Assert.Equal(gold == 0, MessageBox.IsActiveAndEnabled);
        Assert.Equal(state == TechState.Researched ? TechState.Available : TechState.Locked, _window.Panel.teches[1].State);
    }

    [Fact]
    public void A_unit_of_a_later_year_can_only_be_waited_for_or_bought()
    {
        _window.SelectBranch(TechType.Tank);
        var tech = _window.Panel.teches.Last(tech => tech.YearText.Length > 0);
        foreach (var earlier in tech.Prerequisites)
            _player.techTree.DoTechAbility(earlier.techConfig);
        _window.ShowTechInfo(tech);
        Assert.Equal($"{Get<IStaticDataService>().GetUnitConfigByType(tech.techConfig.unlockArmyUnit)!.armyBaseUnit.unitPeriodYear}", tech.YearText);
        Press(_window.ResearchButton);
        Assert.Equal(["Quick research", "Wait until the technology is available"], Question.Choices.Select(choice => choice.Title));
        Take(1);
        Assert.Empty(_player.techTree.researchingTeches);
    }

    [Fact]
    public void Without_a_free_slot_the_window_only_says_so()
    {
        Choose(TechType.Admin, 0);
        Press(_window.ResearchButton);
        _player.techTree.researchSlotGovModificartor -= _player.techTree.freeResearchSlots;
        Take(1);
        Assert.Empty(_player.techTree.researchingTeches);

        _window.ShowTechInfo(_window.Panel.teches[0]);
        Press(MessageBox.AcceptButton);
        Press(_window.ResearchButton);
        Assert.Equal(("All research slots are taken", false), (MessageBox.Body, _window.IsResearchOpen));
    }

    [Fact]
    public void A_late_answer_researches_nothing_twice()
    {
        var tech = Choose(TechType.Admin, 0);
        Press(_window.ResearchButton);
        _player.techTree.StartResearchTech(tech.techConfig, premium: false);
        _window.ShowTechInfo(_window.Panel.teches[1]);
        Take(1);
        Assert.Same(tech.techConfig, Assert.Single(_player.techTree.researchingTeches).techConfig);
    }

    [Theory]
    [InlineData(true, 0)]
    [InlineData(false, 1)]
    public void The_adviser_introduces_the_window_unless_the_tutorial_does(bool isTutorial, int told)
    {
        Preferences.SetInt(TechTreeWindow.FirstTimeTechnologyKey, 0);
        Get<ITutorialService>().IsTutorial = isTutorial;
        _window.Open();
        Assert.Equal(told, Preferences.GetInt(TechTreeWindow.FirstTimeTechnologyKey));
    }

    [Fact]
    public void In_every_tree_each_technology_has_its_place_behind_what_it_builds_on()
    {
        foreach (var branch in _window.Tabs.SelectMany(tab => tab.Branches))
        {
            _window.SelectBranch(branch);
            Assert.NotEmpty(_window.Panel.teches);
            Assert.DoesNotContain(".", _window.Panel.Title);
            Assert.Equal(_window.Panel.teches.Count, _window.Panel.teches.DistinctBy(tech => (tech.Column, tech.Line)).Count());
            Assert.All(_window.Panel.teches, tech => Assert.All(tech.Prerequisites, earlier => Assert.True(earlier.Column < tech.Column)));
        }
    }

    private static void Take(int choice) => Press(Question.Choices[choice].SelectButton!);

    private Tech Choose(TechType branch, int number)
    {
        _window.SelectBranch(branch);
        var tech = _window.Panel.teches[number];
        _window.ShowTechInfo(tech);
        return tech;
    }
}
