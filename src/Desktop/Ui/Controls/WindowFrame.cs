using Avalonia;
using Avalonia.Controls;
using Kestrava.Game.Speech;

namespace Kestrava.Desktop.Ui;

/// <summary>
/// The frame of a window: a head with title and close button, and the content below. Width and height are those of
/// the window itself; it stands in the middle unless its alignment says otherwise.
/// <code>&lt;ui:WindowFrame Title="{ui:Text rank.title}" Close="{Binding CloseButton}" Width="820"&gt;...</code>
/// </summary>
public sealed class WindowFrame : ContentControl
{
    public static readonly StyledProperty<string?> TitleProperty = AvaloniaProperty.Register<WindowFrame, string?>(nameof(Title));

    public static readonly StyledProperty<AnimatedButton?> CloseProperty = AvaloniaProperty.Register<WindowFrame, AnimatedButton?>(nameof(Close));

    public static readonly StyledProperty<object?> HeadProperty = AvaloniaProperty.Register<WindowFrame, object?>(nameof(Head));

    public string? Title
    {
        get => GetValue(TitleProperty);
        set => SetValue(TitleProperty, value);
    }

    /// <summary>The window's close button; without one the frame has no cross.</summary>
    public AnimatedButton? Close
    {
        get => GetValue(CloseProperty);
        set => SetValue(CloseProperty, value);
    }

    /// <summary>What else stands in the head, between title and cross.</summary>
    public object? Head
    {
        get => GetValue(HeadProperty);
        set => SetValue(HeadProperty, value);
    }
}
