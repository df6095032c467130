using Kestrava.Engine;
using Kestrava.Game.Ai;
using Kestrava.Game.Core;
using Kestrava.Game.Lessons;
using Kestrava.Game.Map;
using Kestrava.Game.Speech;
using Kestrava.Game.Startup;
using Kestrava.Trials;
using Kestrava.Ui.Country;
using Kestrava.Ui.Diplomacy;
using Kestrava.Ui.Hud;
using Kestrava.Ui.Lessons;

namespace Kestrava.Ui.Tests.Lessons;

public sealed class LessonTests : GameTest
{
    [Theory]
    [InlineData(0)]
    [InlineData(0.4f)]
    public void A_beginner_gets_to_the_end_even_if_he_strays(float wandersAt)
    {
        Beginner.Begin(seed: 1);

        var lessons = new Beginner(wandersAt).Learn();

        var player = Get<IGameFactory>().MapGameController!;
        Assert.Equal(29, lessons[^1].Step);
        Assert.Equal((false, false), (Get<ITutorialService>().IsTutorial, player.diplomaticReletions.IsWarWith(Sweden)));
        Assert.Contains(player.provinces, province => province.IsHasTypeBuilding(BuildingType.MilitaryFactory));
        Assert.True(player.isGamePlaying);
    }

    [Fact]
    public void The_first_promotion_is_celebrated_before_the_beginner_leaves_for_the_menu()
    {
        Beginner.Begin(seed: 1);
        new Beginner().Learn(upTo: 29);
        FollowHand();
        Run(1);
        Press(PopUp<AskChoiceImagePopUp>().Choices[^1].SelectButton);
        Run(2);
        Assert.EndsWith("military rank: 2", PopUp<CenterImagePopUp>().Body);
        Assert.Equal((true, "GameScene"), (PopUp<CenterImagePopUp>().IsActiveAndEnabled, Scenes.ActiveName));
        Press(PopUp<CenterImagePopUp>().AcceptButton);
        Assert.True(GameLoop.StepUntil(() => Scenes.ActiveName == "MenuScene", 10));
    }

    [Fact]
    public void Room_for_the_lesson_is_no_loss_to_the_country()
    {
        Beginner.Begin(seed: 1);
        new Beginner().Learn(upTo: 2);
        BeginMonth();
        Assert.Equal(0, Get<IGameFactory>().MapGameController!.countryEconomy.PlaneGdp.Value, 0.5f);
    }

    [Fact]
    public void The_adviser_asks_for_whatever_stands_in_the_way()
    {
        Beginner.Begin(seed: 1);
        new Beginner().Learn(upTo: 3);
        var teacher = Scenes.Find<Teacher>()!;
        Run(0.1f);
        var order = teacher.Panel.Text;

        Window<WikiWindow>().Open();
        Run(0.1f);
        Assert.Equal(("Close this window first, please.", Window<WikiWindow>().CloseButton), (teacher.Panel.Text, teacher.Pointer.Target));
        Press(Window<WikiWindow>().CloseButton);
        Run(0.1f);
        Assert.Equal(order, teacher.Panel.Text);

        new Beginner().Learn(upTo: 14);
        Run(0.1f);
        Assert.Equal(Window<TimeWindow>().playNormalTimeScaleBtn, teacher.Pointer.Target);
    }

    [Fact]
    public void The_hand_leads_out_of_a_box_that_offers_something_else()
    {
        Beginner.Begin(seed: 1);
        new Beginner().Learn(upTo: 23.2f);
        var talks = Window<DiplomacyWindow>();
        // A choice that the lesson has not asked for would cost gold or the friendship of the enemy-to-be.
        foreach (var act in talks.Undertakings.Take(5).ToList())
        {
            Press(act.Button);
            Assert.True(UIPopupController.IsCovering, act.Title);
            FollowHand();
            Assert.False(UIPopupController.IsCovering, act.Title);
        }
        FollowHand();
        FollowHand();
        Assert.True(Get<IGameFactory>().MapGameController!.diplomaticReletions.IsWarWith(Sweden));
    }

    [Fact]
    public void The_hand_finds_a_research_that_can_begin_from_wherever_the_beginner_is()
    {
        Beginner.Begin(seed: 1);
        new Beginner().Learn(upTo: 28);
        var window = Window<TechTreeWindow>();
        foreach (var (tab, branch) in window.Tabs.SelectMany((tab, number) => tab.Branches.Select(branch => (number, branch))))
        {
            window.SelectTab(tab);
            window.SelectBranch(branch);
            window.ShowTechInfo(window.Panel.teches[^1]);
            for (var presses = 0; !PopUp<AskChoiceImagePopUp>().IsActiveAndEnabled; presses++)
            {
                Assert.True(presses < 5, $"{branch}");
                FollowHand();
            }
            PopUp<AskChoiceImagePopUp>().Hide();
            Run(0.6f);
        }
    }

    [Fact]
    public void Whoever_has_spent_his_money_sees_more_of_it_come()
    {
        Beginner.Begin(seed: 1);
        new Beginner().Learn(upTo: 12);
        var economy = Get<IGameFactory>().MapGameController!.countryEconomy;
        economy.Money.Value = 0;
        Run(0.2f);
        Assert.Equal((200, true), (economy.Money.Value, Scenes.Find<CoinCollector>()!.Notes[0].IsFlying));
    }

    [Fact]
    public void A_beginner_who_tears_the_factory_down_builds_it_again()
    {
        Beginner.Begin(seed: 1);
        new Beginner().Learn(upTo: 16);
        var capital = WorldMap.Current!.Provinces[LessonPlaces.Capital];
        capital.FreeBuildingSlots(1);
        new Beginner().Learn(upTo: 19);
        Assert.True(capital.IsHasTypeBuilding(BuildingType.MilitaryFactory));
    }

    [Fact]
    public void Whoever_leads_a_battle_that_was_meant_for_the_staff_is_guided_there_too()
    {
        Beginner.Begin(seed: 1);
        new Beginner().Learn(upTo: 25.1f);
        Get<IGameFactory>().MapGameController!.army.LandArmy[^1].Attack.EnableAttack(PutArmy(ComputerCountry(Sweden)));
        Press(PopUp<BattlePopUp>().AcceptButton);
        Run(2);
        Assert.Equal("Select a marked unit.", Scenes.Find<Teacher>()!.Panel.Text);
    }

    /// <summary>The first step on the map in each of the twelve phases, left by the adviser's button and by the game's menu.</summary>
    public static TheoryData<float, bool> Exits => new(
        from step in new[] { 2, 3, 4, 9, 10, 14, 19, 24, 25.1f, 26, 27, 29 }
        from isByButton in new[] { true, false }
        // The battle asks for an answer before anybody gets to the menu.
        where isByButton || step != 4
        select (step, isByButton));

    [Theory]
    [MemberData(nameof(Exits))]
    public void Whoever_leaves_the_lessons_finds_no_trace_of_them_in_another_game(float step, bool isByButton)
    {
        Beginner.Begin(seed: 1);
        new Beginner().Learn(upTo: step);

        if (isByButton)
        {
            Press(Scenes.Find<Teacher>()!.Panel.EndButton);
            Assert.True(Get<ITutorialService>().IsTutorial);
            Press(MessageBox.AcceptButton);
        }
        else
        {
            Press(Window<TimeWindow>().settingBtn);
            Press(Window<SettingWindow>().MainMenuButton);
            Press(MessageBox.AcceptButton);
        }
        Assert.True(GameLoop.StepUntil(() => Scenes.ActiveName == "MenuScene", 30));
        var player = StartGame(Spain);
        Run(2);

        var lessons = Get<ITutorialService>();
        Assert.Equal((false, null, null, null), (lessons.IsTutorial, lessons.OnlyBuilding, lessons.OnlyPartner, lessons.DaysToOccupy));
        Assert.Null(Scenes.Find<LessonPanel>() as Component ?? Scenes.Find<LessonPointer>());
        Assert.All(Scenes.Find<HudUI>()!.WindowButtons, window => Assert.True(window.Button!.IsVisible));
        Assert.DoesNotContain(Get<ICountryAIService>().CountryAIList, country => country.tutorialBehaviour);
        Assert.Empty(UIPopupController.SideBoxes);
        Assert.True(player.isGamePlaying);
    }

    private static void FollowHand()
    {
        Run(0.1f);
        Press(Scenes.Find<Teacher>()!.Pointer.Target as AnimatedButton);
    }
}
