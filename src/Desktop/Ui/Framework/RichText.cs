using System.Text.RegularExpressions;
using Avalonia;
using Avalonia.Controls;
using Avalonia.Controls.Documents;
using Avalonia.Media;

namespace Kestrava.Desktop.Ui.Framework;

/// <summary>
/// Shows a text of the game whose marks colour a part of it, such as <c>&lt;color=green&gt;+5&lt;/color&gt;</c>:
/// <c>&lt;TextBlock fw:RichText.Text="{Binding Body}" /&gt;</c>. A mark that is never closed counts to the end.
/// <c>&lt;lt&gt;</c> is the sign itself: see <see cref="Game.Core.Texts.Escape"/>.
/// </summary>
public sealed partial class RichText
{
    public static readonly AttachedProperty<string?> TextProperty =
        AvaloniaProperty.RegisterAttached<RichText, TextBlock, string?>("Text");

    // The theme's own shades of the colours that texts call by name.
    private static readonly Dictionary<string, string> _brushes = new()
    {
        ["green"] = "Good",
        ["red"] = "Bad",
        ["orange"] = "Accent",
        ["yellow"] = "BrightAccent",
        ["white"] = "Text",
    };

    static RichText() => TextProperty.Changed.AddClassHandler<TextBlock>((block, change) => Show(block, change.GetNewValue<string?>()));

    private RichText()
    {
    }

    public static string? GetText(TextBlock block) => block.GetValue(TextProperty);

    public static void SetText(TextBlock block, string? text) => block.SetValue(TextProperty, text);

    private static void Show(TextBlock block, string? text)
    {
        var inlines = block.Inlines ??= [];
        inlines.Clear();
        var colours = new Stack<IBrush?>();
        // The pattern has one group, so texts and marks take turns.
        var pieces = Mark().Split(text ?? "");
        for (var i = 0; i < pieces.Length; i++)
        {
            if (i % 2 == 0)
                AddRun(inlines, pieces[i], colours);
            else if (pieces[i].StartsWith("color=", StringComparison.Ordinal))
                colours.Push(BrushOf(pieces[i]["color=".Length..].Trim('"')));
            else if (pieces[i] == "lt")
                AddRun(inlines, "<", colours);
            else if (pieces[i] == "/color")
                colours.TryPop(out _);
        }
    }

    private static void AddRun(InlineCollection inlines, string text, Stack<IBrush?> colours)
    {
        if (text.Length == 0)
            return;
        var run = new Run(WordBreaks.Mark(text));
        if (colours.TryPeek(out var colour) && colour is not null)
            run.Foreground = colour;
        inlines.Add(run);
    }

    private static IBrush? BrushOf(string colour)
    {
        if (_brushes.TryGetValue(colour, out var key))
            return Application.Current!.FindResource(key) as IBrush;
        return Color.TryParse(colour, out var parsed) ? new SolidColorBrush(parsed) : null;
    }

    [GeneratedRegex("<(/?[a-z]+(?:=[^<>]*)?)>")]
    private static partial Regex Mark();
}
