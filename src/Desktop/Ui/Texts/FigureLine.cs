using Avalonia;
using Avalonia.Controls;
using Avalonia.Controls.Primitives;
using Kestrava.Game.Core;
using Kestrava.Game.Speech;

namespace Kestrava.Desktop.Ui;

/// <summary>
/// A line of a list of figures, which stand under each other:
/// <code>&lt;ui:FigureLine Picture="UI/resource_money" Label="{ui:Text hud.money}" Figure="{Binding Money}" /&gt;</code>
/// The classes good and bad colour its bar. With the class calm it is one figure among others in a row.
/// </summary>
public sealed class FigureLine : TemplatedControl
{
    public static readonly StyledProperty<Sprite?> PictureProperty = AvaloniaProperty.Register<FigureLine, Sprite?>(nameof(Picture));

    public static readonly StyledProperty<string?> LabelProperty = AvaloniaProperty.Register<FigureLine, string?>(nameof(Label));

    public static readonly StyledProperty<Sprite?> SignProperty = AvaloniaProperty.Register<FigureLine, Sprite?>(nameof(Sign));

    public static readonly StyledProperty<string?> FigureProperty = AvaloniaProperty.Register<FigureLine, string?>(nameof(Figure));

    public static readonly StyledProperty<double?> ShareProperty = AvaloniaProperty.Register<FigureLine, double?>(nameof(Share));

    public static readonly StyledProperty<AnimatedButton?> HintProperty = AvaloniaProperty.Register<FigureLine, AnimatedButton?>(nameof(Hint));

    public Sprite? Picture
    {
        get => GetValue(PictureProperty);
        set => SetValue(PictureProperty, value);
    }

    public string? Label
    {
        get => GetValue(LabelProperty);
        set => SetValue(LabelProperty, value);
    }

    /// <summary>A small picture right before the figure, such as an arrow.</summary>
    public Sprite? Sign
    {
        get => GetValue(SignProperty);
        set => SetValue(SignProperty, value);
    }

    public string? Figure
    {
        get => GetValue(FigureProperty);
        set => SetValue(FigureProperty, value);
    }

    /// <summary>Shows a bar that is filled by this part, from 0 to 1.</summary>
    public double? Share
    {
        get => GetValue(ShareProperty);
        set => SetValue(ShareProperty, value);
    }

    /// <summary>Makes the line a button that explains it.</summary>
    public AnimatedButton? Hint
    {
        get => GetValue(HintProperty);
        set => SetValue(HintProperty, value);
    }

    /// <summary>Nothing of it is there: in a calm row it stands back.</summary>
    protected override void OnPropertyChanged(AvaloniaPropertyChangedEventArgs change)
    {
        base.OnPropertyChanged(change);
        if (change.Property == FigureProperty)
            PseudoClasses.Set(":none", Figure?.TrimEnd('%', ' ') == "0");
    }
}
