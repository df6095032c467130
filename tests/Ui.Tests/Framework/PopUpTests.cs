using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Speech;
using Kestrava.Game.Startup;
using Kestrava.Ui.Country;
using Kestrava.Ui.Framework;

namespace Kestrava.Ui.Tests.Framework;

public sealed class PopUpTests : GameTest
{
    private const float PressSeconds = 0.3f;

    private readonly List<string> _answers = [];

    public PopUpTests()
    {
        AllServices.Container.RegisterSingle<IStaticDataService>(StaticDataService.LoadAll());
        new SceneObject("PopUps").AddComponent<UIPopupController>();
    }

    private static BtnTextPopUp TextButton => PopUp<BtnTextPopUp>();

    [Fact]
    public void Questions_wait_in_one_line_and_go_when_they_have_lost_their_sense()
    {
        UIPopupController.ShowSmallPopUp(Question("first") with { AcceptAction = AskTwoMore });
        UIPopupController.ShowTextButtonPopUp(Question("dead") with { IsStillMeant = () => false });
        UIPopupController.ShowTextButtonPopUp(Question("second"));
        Assert.False(TextButton.IsActiveAndEnabled);

        MessageBox.AcceptButton!.Press();
        Run(PressSeconds);
        Assert.Equal(("follow-up", true), (MessageBox.Title, MessageBox.IsActiveAndEnabled));
        MessageBox.DeclineButton!.Press();
        Run(PressSeconds);
        MessageBox.DeclineButton!.Press();
        Run(PressSeconds);
        Assert.Equal(("second", true), (TextButton.Title, TextButton.IsActiveAndEnabled));
        Assert.True(UIPopupController.IsAsking);
        TextButton.AcceptButton!.Press();
        Run(1);
        Assert.Equal(["follow-up no", "another no", "second yes"], _answers);
        Assert.False(UIPopupController.IsAsking);

        void AskTwoMore()
        {
            UIPopupController.ShowSmallPopUp(Question("follow-up"));
            UIPopupController.ShowSmallPopUp(Question("another"));
        }
    }

    [Fact]
    public void An_answer_that_asks_the_next_question_in_the_same_place_leaves_it_open()
    {
        UIPopupController.ShowTextButtonPopUp(Question("first") with { AcceptAction = () => UIPopupController.ShowTextButtonPopUp(Question("second")) });
        var popUp = PopUp<BtnTextPopUp>();
        var decline = popUp.DeclineButton!;

        popUp.AcceptButton!.Press();
        Run(0.1f);
        // Whoever presses both buttons has given the first answer only.
        decline.Press();
        Run(1);
        Assert.True(popUp.IsActiveAndEnabled);
        Assert.Equal("second", popUp.Title);
        Assert.Empty(_answers);
    }

    [Fact]
    public void A_press_that_is_still_shown_answers_the_question_it_was_meant_for()
    {
        UIPopupController.ShowLowSidePopUp(Question("old"));
        var popUp = PopUp<LowSidePopUp>();
        popUp.AcceptButton!.Press();
        UIPopupController.ShowLowSidePopUp(Question("new"));

        Run(PressSeconds);
        Assert.Equal(["old yes"], _answers);
        Assert.True(popUp.IsActiveAndEnabled);
    }

    [Fact]
    public void Advice_at_the_side_goes_once_the_game_has_overtaken_it()
    {
        var isWar = true;
        UIPopupController.ShowLowSidePopUp(Question("peace") with { IsStillMeant = () => isWar });
        Run(1);
        Assert.True(PopUp<LowSidePopUp>().IsActiveAndEnabled);
        isWar = false;
        Run(0.1f);
        Assert.False(PopUp<LowSidePopUp>().IsActiveAndEnabled);
    }

    [Theory]
    [InlineData(MessegeType.Tech, "Veran")]
    [InlineData(MessegeType.Battle, "Max")]
    [InlineData(MessegeType.Spy, "Leo")]
    [InlineData(MessegeType.Ultimatum, "")]
    public void The_kind_of_news_picks_the_advisor(MessegeType type, string name)
    {
        UIPopupController.ShowSmallPopUp(Question("news") with { MessegeType = type });
        Assert.Equal(name, MessageBox.Speaker?.Name ?? "");
    }

    [Fact]
    public void Some_boxes_show_a_price_by_its_amount_and_some_by_its_currency()
    {
        var forGold = Question("buy") with { Price = 10 };
        var freeOffer = Question("take") with { Currency = CurrencyType.Money };
        var lowSide = PopUp<LowSidePopUp>();

        UIPopupController.ShowSmallPopUp(forGold);
        UIPopupController.ShowLowSidePopUp(forGold);
        Assert.Equal(("10", null), (MessageBox.Price?.Amount, lowSide.Price));

        MessageBox.Hide();
        UIPopupController.ShowSmallPopUp(freeOffer);
        UIPopupController.ShowLowSidePopUp(freeOffer);
        Assert.Equal((null, "0"), (MessageBox.Price, lowSide.Price?.Amount));
    }

    [Fact]
    public void A_choice_is_taken_once_and_closes_its_box()
    {
        var popUp = PopUp<AskChoiceImagePopUp>();
        for (var i = 0; i < 3; i++)
        {
            UIPopupController.ShowAskChoicePopUp("title", "", null, [Choice("stay"), Choice("go")], isNeedClose: false);
            popUp.Choices[1].SelectButton!.Press();
            popUp.Choices[0].SelectButton!.Press();
            Run(PressSeconds);
            Assert.False(popUp.IsActiveAndEnabled);
        }
        Assert.Equal(["go", "go", "go"], _answers);
    }

    [Fact]
    public void A_choice_of_an_act_tells_its_price_and_what_of_it_is_short()
    {
        ResourceValueSimple[] price = [ResourceValueSimple.Of(ResourceType.Power, 5), ResourceValueSimple.Of(ResourceType.Stability, 20)];
        UIPopupController.ShowAskChoicePopUp("", "", null, [new ChoiceItem(DiplomacyActionType.War, null, Permission.Short(ResourceType.Power, price))], isNeedClose: true);
        var entry = Assert.Single(PopUp<AskChoiceImagePopUp>().Choices);
        Assert.Equal([("5", true), ("20", false)], entry.Resources.Select(cost => (cost.Amount, cost.IsShort)));
        Assert.NotEmpty(entry.Title);
    }

    [Fact]
    public void A_new_toast_lasts_its_own_time()
    {
        var toast = PopUp<ToastPopUp>();
        UIPopupController.ShowToast("old", 1);
        Run(0.9f);
        UIPopupController.ShowToast("new", 2);

        Run(1.9f);
        Assert.Equal(("new", 1f), (toast.Description, toast.Alpha));
        Assert.True(GameLoop.StepUntil(() => !toast.IsActiveAndEnabled, 1.3f));
    }

    [Fact]
    public void Pop_ups_outlive_their_scene_and_a_second_controller_gives_way()
    {
        UIPopupController.ShowSmallPopUp(Question("kept"));
        Scenes.Define("Next", () => new SceneObject("Copy").AddComponent<UIPopupController>());
        Scenes.Load("Next");
        Run(0.1f);
        Assert.True(MessageBox.IsActiveAndEnabled);
        Assert.Single(Scenes.Roots);

        UIPopupController.CloseAllPopUp();
        Assert.False(MessageBox.IsActiveAndEnabled);
        Assert.Empty(_answers);
    }

    [Fact]
    public void Boxes_without_a_fixed_place_stand_beside_each_other_and_go_with_their_own_answer()
    {
        var older = UIAprroveRejectPopup.CreateFromData(Question("older"));
        var newer = UIAprroveRejectPopup.CreateFromData(Question("newer") with { DeclineAction = null });
        Assert.Equal((true, false), (older.DeclineButton!.IsVisible, newer.DeclineButton!.IsVisible));

        newer.AcceptButton!.Press();
        Run(PressSeconds);
        Assert.Equal((true, false), (older.IsAlive, newer.IsAlive));
        Assert.Equal(["newer yes"], _answers);

        Assert.True(UIPopupController.RemovePopup<UIAprroveRejectPopup>());
        Assert.False(UIPopupController.RemovePopup<UIAprroveRejectPopup>());
        Assert.Single(_answers);
    }

    private PopUpMessage Question(string title) => new(title, "")
    {
        AcceptAction = () => _answers.Add($"{title} yes"),
        DeclineAction = () => _answers.Add($"{title} no"),
    };

    private ChoiceItem Choice(string title) => new(title, "", null, () => _answers.Add(title), DiplomacyActionType.Diplomacy);
}
