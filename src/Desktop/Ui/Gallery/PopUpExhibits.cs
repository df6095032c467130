using Kestrava.Engine;
using Kestrava.Game.Ai;
using Kestrava.Game.Core;
using Kestrava.Game.Lessons;
using Kestrava.Game.Map;
using Kestrava.Game.Menu;
using Kestrava.Game.Speech;
using Kestrava.Game.Startup;
using Kestrava.Ui.Framework;
using static Kestrava.Desktop.Ui.Gallery.SampleGame;

namespace Kestrava.Desktop.Ui.Gallery;

/// <summary>Each kind of pop-up and toast with texts of the game.</summary>
internal static class PopUpExhibits
{
    private static TutorialConfigData Texts => Services.StaticData.TutorialConfigData;

    private static int Language => Languages.OfPlayer;

    public static IEnumerable<(string Name, Action Open)> All { get; } =
    [
        ("popUpSmall", () => UIPopupController.ShowSmallPopUp(Lesson(Texts.FirstTimeTxt_6) with { Informative = false })),
        ("popUpPrice", () => UIPopupController.ShowSmallPopUp(
            Lesson(Texts.HintTxtUI_18) with { Informative = false, Price = 10, MessegeType = MessegeType.Battle })),
        ("popUpSide", () => UIPopupController.ShowSidePopUp(Lesson(Texts.FirstTimeTxt_5))),
        ("popUpLowSide", () => UIPopupController.ShowLowSidePopUp(Lesson(Texts.HintTxtUI_18) with { MessegeType = MessegeType.Spy })),
        ("popUpOffer", () => UIPopupController.ShowVideoMiniPopUp(
            Lesson(Texts.FirstTimeTxt_5) with { Informative = false, Currency = CurrencyType.Money, Price = 1500 })),
        ("popUpLesson", ShowLesson),
        ("popUpImage", () => UIPopupController.ShowImagePopUp(Lesson(Texts.FirstTimeTxt_6), Picture("event_fire"))),
        ("popUpCenter", () => UIPopupController.ShowCenterImagePopUp(Lesson(Texts.FirstTimeTxt_5), Picture("tutorial_battle"))),
        ("popUpRank", () => UIPopupController.ShowCenterImagePopUp(
            Lesson(new LocalizedText("menu.firstRank")) with { Price = 20, IsPresent = true }, Picture("rank_1"), isRankImg: true)),
        ("popUpQuestion", () => UIPopupController.ShowTextButtonPopUp(Lesson(Texts.FirstTimeTxt_31) with { Informative = false })),
        ("popUpChoice", () => UIPopupController.ShowAskChoicePopUp(
            "VERAN", Texts.FirstTimeTxt_31[Language], Texts.veran.sprite, [Stay(), Leave()], isNeedClose: true)),
        ("popUpChoiceOnly", () => UIPopupController.ShowAskChoiceNoDescriptionPopUp([Stay(), Leave()], isNeedClose: true)),
        ("popUpCards", () => UIPopupController.ShowAskChoicePopUp(
            Say("message.Spy.title"), Texts.FirstTimeTxt_31[Language], Texts.leo.sprite, Actions(), isNeedClose: true, chance: 60)),
        ("popUpEvent", () => UIPopupController.ShowAskChoicePopUp(
            "VERAN", Texts.FirstTimeTxt_31[Language], Picture("event_fire"), [Stay(), Leave()], isNeedClose: false)),
        ("popUpMedium", () => UIPopupController.ShowMediumPopUp(Lesson(Texts.FirstTimeTxt_5), CurrencyType.Money, 250)),
        ("popUpBig", () => UIPopupController.ShowBigPopUp(Lesson(Texts.FirstTimeTxt_5), CurrencyType.Gold, 50)),
        ("popUpAchievement", () => UIPopupController.ShowBigPopUp(Lesson(Texts.FirstTimeTxt_5), AchievementType.year)),
        ("popUpApprove", () => UIAprroveRejectPopup.CreateFromData(Lesson(Texts.FirstTimeTxt_31) with { DeclineAction = () => { } })),
        ("popUpContent", () => UIContentPopup.CreateFromData(
            Lesson(Texts.FirstTimeTxt_5), [new("Leopard 2A7", new Sprite(SpriteCategory.Unit, "Leopard2A7")), new(Say("resource.Gold"), Picture("resource_gold"))])),
        ("shortBreak", () => SceneObject.With<ShortBreak>().Show(ResourceSlotUI.Of(CurrencyType.Gold, 10))),
        ("toast", () => UIPopupController.ShowToast(Texts.FirstTimeTxt_5[Language], 60)),
        ("toastHint", ShowHint),
    ];

    /// <summary>Puts up what pop-ups need before one of them opens.</summary>
    public static void Prepare()
    {
        var staticData = StaticDataService.LoadAll();
        AllServices.Container.RegisterSingle<IStaticDataService>(staticData);
        var gameData = new GameData(staticData);
        AllServices.Container.RegisterSingle<IGameData>(gameData);
        AllServices.Container.RegisterSingle<ITutorialService>(new TutorialService(new GameServices(AllServices.Container), gameData));
        SceneObject.With<UIPopupController>();
    }

    private static PopUpMessage Lesson(LocalizedText text) => new("VERAN", text[Language]) { Informative = true };

    private static Sprite Picture(string key) => Services.StaticData.GetImage(SpriteCategory.UI, key)!;

    private static ChoiceItem Stay() => new(
        Texts.YesContinue[Language],
        Texts.YesContinueDescription[Language],
        [new ResourceValue(50, ResourceType.Money), new ResourceValue(5, ResourceType.Stability)],
        null,
        DiplomacyActionType.Diplomacy);

    private static ChoiceItem Leave() => new(
        Texts.NoNewGame[Language], Texts.NoNewGameDescription[Language], null, null, DiplomacyActionType.War);

    private static IEnumerable<ChoiceItem> Actions() =>
        new[] { DiplomacyActionType.SendHumanitarian, DiplomacyActionType.SendMoney, DiplomacyActionType.Pact, DiplomacyActionType.Allay }
            .Select(type => new ChoiceItem(type, null, Permission.Given(ResourceValueSimple.Of(ResourceType.Power, 10))));

    private static void ShowLesson()
    {
        UIPopupController.ShowSidePopUp(Lesson(Texts.FirstTimeTxt_6) with { Informative = false });
        var popUp = UIPopupController.Find<SidePopUp>(PopUpSlot.Side)!;
        (popUp.IsLow, popUp.IsHandShown) = (true, true);
    }

    private static void ShowHint()
    {
        var sheet = SceneObject.With<WidgetSheet>();
        UIPopupController.ShowResourceToast(sheet.Hint, Texts.FirstTimeTxt_5[Language], 60);
    }
}
