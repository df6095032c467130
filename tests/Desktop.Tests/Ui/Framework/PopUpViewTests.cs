using Avalonia.Controls;
using Avalonia.Controls.Documents;
using Avalonia.Headless;
using Avalonia.Headless.XUnit;
using Avalonia.Input;
using Avalonia.Media;
using Kestrava.Desktop.Ui.Framework;
using Kestrava.Game.Core;
using Kestrava.Game.Speech;

namespace Kestrava.Desktop.Tests.Ui.Framework;

public sealed class PopUpViewTests : WindowTest
{
    [AvaloniaFact]
    public void A_click_answers_and_closes_but_not_before_the_question_can_be_seen()
    {
        Open("popUpSmall");
        Click(Find<Button>("_acceptButton"));
        Run(0.3);
        Assert.True(UIPopupController.Find<SmallPopUp>(PopUpSlot.Small)!.IsActiveAndEnabled);
        Click(Find<Button>("_acceptButton"));
        Run(0.3);
        Assert.False(UIPopupController.Find<SmallPopUp>(PopUpSlot.Small)!.IsActiveAndEnabled);
    }

    [AvaloniaTheory]
    [InlineData("popUpImage", PopUpSlot.Image, false)]
    [InlineData("popUpQuestion", PopUpSlot.TextButton, true)]
    public void Escape_dismisses_news_but_answers_no_question(string exhibit, PopUpSlot slot, bool isOpen)
    {
        Open(exhibit);
        Window.KeyPressQwerty(PhysicalKey.Escape, RawInputModifiers.None);
        Run(0.3);
        Assert.Equal(isOpen, UIPopupController.Find<MessagePopUp>(slot)!.IsActiveAndEnabled);
    }

    [AvaloniaFact]
    public void A_hint_stands_right_above_its_button()
    {
        Open("toastHint");
        var toast = PlaceOf(Find<Border>("_contentWindow"));
        var button = PlaceOf(Find<Button>("icon"));
        Assert.InRange(button.Top - toast.Bottom, 0, 10);
        Assert.Equal(button.Center.X, toast.Center.X, 1.0);
    }

    [AvaloniaFact]
    public void Marks_colour_a_part_of_a_text_even_when_never_closed()
    {
        var block = new TextBlock();
        RichText.SetText(block, "a<color=#FFEFAF>b</color>c<color=green>d < e");
        var runs = block.Inlines!.Cast<Run>().ToList();
        Assert.Equal(["a", "b", "c", "d < e"], runs.Select(run => run.Text));
        Assert.Equal(Color.Parse("#FFEFAF"), ((ISolidColorBrush)runs[1].Foreground!).Color);
        Assert.Equal([false, true, false, true], runs.Select(run => run.IsSet(TextElement.ForegroundProperty)));
    }

    [AvaloniaFact]
    public void A_typed_name_colours_nothing()
    {
        const string Name = "<color=red>Avalon <lt>";
        var block = new TextBlock();
        RichText.SetText(block, $"<color=green>{Texts.Escape(Name)}</color>!");
        Assert.Equal(Name + "!", string.Concat(block.Inlines!.Cast<Run>().Select(run => run.Text)));
    }
}
