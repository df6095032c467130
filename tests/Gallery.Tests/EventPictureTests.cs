/*
 * Renders events in the gallery's "event" view, keeps a picture of each and checks that the box
 * fits a 1280 by 720 area and its visible texts fit the box. The view is opened once; Show then
 * swaps event and language in that same window before it measures. English covers all events, the
 * other languages a short list.
 */
using Avalonia;
using Avalonia.Controls;
using Avalonia.Headless.XUnit;
using Avalonia.VisualTree;
using Kestrava.Desktop.Tests;
using Kestrava.Desktop.Ui;
using Kestrava.Desktop.Ui.Gallery;
using Kestrava.Game.Core;

namespace Kestrava.Gallery.Tests;

public sealed class EventPictureTests : WindowTest
{
    /// <summary>
    /// Enum is the common base that lets kinds from three different enums share one array.
    /// </summary>
    private static readonly Enum[] _longOnes =
    [
        GoodRandomGameEventType.SuccessfulEspionage,
        BadRandomGameEventType.Epidemic,
        NeutralRandomGameEventType.TreatyNegotiations,
        NeutralRandomGameEventType.RefugeeCrisis,
        NeutralRandomGameEventType.RisingSocialism,
    ];

    /// <summary>Nothing of an event is cut off, in English or where words are long, letters tall or lines run from the right.</summary>
    [AvaloniaFact]
    public void Every_event_is_shown_whole()
    {
        Open("event");
        foreach (var kind in EventExhibits.All)
            Show(kind, "en");
        foreach (var language in new[] { "de", "ar", "ja" })
        {
            foreach (var kind in _longOnes)
                Show(kind, language);
        }
    }

    private void Show(Enum kind, string language)
    {
        // The exhibit takes the language as its position in the code list; an unlisted code would
        // arrive as -1.
        EventExhibits.Show(kind, Languages.Codes.ToList().IndexOf(language));
        Run(0.3);
        TakePicture(language == "en" ? $"event{kind}" : $"event{kind}-{language}");

        var box = Find<Pane>("event");
        Assert.True(new Rect(0, 0, 1280, 720).Contains(PlaceOf(box)), $"The box of {kind} is too large.");
        foreach (var text in box.GetVisualDescendants().OfType<TextBlock>().Where(text => text.IsEffectivelyVisible))
        {
            Assert.True(PlaceOf(box).Contains(PlaceOf(text)), $"{kind}, {language}: \"{text.Text}\" leaves its box.");
            // Bounds can fit the box while the laid-out text is taller than they are, so the
            // heights are compared too, with less than one unit allowed for rounding.
            Assert.True(text.TextLayout.Height < text.Bounds.Height + 1, $"{kind}, {language}: \"{text.Text}\" is cut off.");
        }
    }
}
