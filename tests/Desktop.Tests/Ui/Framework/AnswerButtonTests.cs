using Avalonia.Controls;
using Avalonia.Headless.XUnit;
using Avalonia.VisualTree;
using Kestrava.Game.Core;
using Kestrava.Game.Diplomacy;
using Kestrava.Game.Lessons;
using Kestrava.Game.Speech;
using Kestrava.Game.Startup;

namespace Kestrava.Desktop.Tests.Ui.Framework;

public sealed class AnswerButtonTests : WindowTest
{
    /// <summary>The same buttons serve one box after the other.</summary>
    [AvaloniaFact]
    public void A_longer_answer_has_room_after_a_short_one()
    {
        Open("hud");
        UIPopupController.ShowSmallPopUp(PopUpMessage.Ask("Sure?", () => { }));
        Run(1);
        UIPopupController.Find<SmallPopUp>(PopUpSlot.Small)!.AcceptButton!.Press();
        Run(1);

        var (diplomacy, player) = (AllServices.Container.Get<IDiplomacyService>(), AllServices.Container.Get<IGameFactory>().MapGameController!);
        diplomacy.ContinueWar(player.CountryIndex, LessonPlaces.Enemy);
        diplomacy.OfferPeaceOfLesson(LessonPlaces.Enemy, new PeaceProposition([], 0, [], 100));
        Run(1);

        AssertHasRoom("Accept");
    }

    /// <summary>Flags above the words change what the answers below them are given.</summary>
    [AvaloniaTheory]
    [InlineData(true, false)]
    [InlineData(false, true)]
    public void A_longer_refusal_has_room_after_a_short_one(bool isFirstUnderFlags, bool isSecondUnderFlags)
    {
        Open("hud");
        Ask("Decline", isFirstUnderFlags);
        UIPopupController.Find<SmallPopUp>(PopUpSlot.Small)!.DeclineButton!.Press();
        Run(1);
        Ask("Main menu", isSecondUnderFlags);
        AssertHasRoom("Main menu");
    }

    private void Ask(string refusal, bool isUnderFlags)
    {
        var flags = isUnderFlags ? new Encounter(null, null, new Sprite(SpriteCategory.UI, "action_pact")) : null;
        UIPopupController.ShowSmallPopUp(PopUpMessage.Ask("Sure?", () => { }) with { DeclineLabel = refusal, Encounter = flags });
        Run(1);
    }

    private void AssertHasRoom(string label)
    {
        var answer = Window.GetVisualDescendants().OfType<TextBlock>().Single(text => text.Text == label && text.IsEffectivelyVisible);
        Assert.True(answer.Bounds.Width >= answer.TextLayout.Width);
    }
}
