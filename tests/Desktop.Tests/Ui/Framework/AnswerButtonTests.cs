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

        var answer = Window.GetVisualDescendants().OfType<TextBlock>().Single(text => text.Text == "Accept" && text.IsEffectivelyVisible);
        Assert.True(answer.Bounds.Width >= answer.TextLayout.Width);
    }
}
