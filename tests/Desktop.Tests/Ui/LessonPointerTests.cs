using Avalonia.Headless.XUnit;
using Avalonia.VisualTree;
using Kestrava.Desktop.Ui;
using Kestrava.Desktop.Ui.Lessons;
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Speech;
using Kestrava.Ui.Lessons;

namespace Kestrava.Desktop.Tests.Ui;

public sealed class LessonPointerTests : WindowTest
{
    [AvaloniaTheory]
    [InlineData("en", 1280, 720)]
    [InlineData("en", 1920, 1080)]
    [InlineData("ar", 1920, 1080)]
    public void The_ring_lies_around_the_button_that_is_meant(string language, int width, int height)
    {
        Preferences.SetInt("Language", Languages.Codes.ToList().IndexOf(language));
        (Window.Width, Window.Height) = (width, height);
        Open("lessonTalks");

        var meant = (AnimatedButton)Scenes.Find<LessonPointer>()!.Target!;
        var button = PlaceOf(Window.GetVisualDescendants().OfType<GameButton>().First(button => button.Does == meant));
        var ring = Window.GetVisualDescendants().OfType<LessonPointerView>().Single().Targets.Single() * (width / 1280.0);
        Assert.Equal(button.Center.X, ring.Center.X, 1.0);
        Assert.Equal(button.Center.Y, ring.Center.Y, 1.0);
        Assert.Equal(button.Width, ring.Width, 1.0);
    }
}
