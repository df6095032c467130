using Avalonia;
using Avalonia.Controls.Primitives;
using Kestrava.Game.Core;

namespace Kestrava.Desktop.Ui;

/// <summary>
/// Words beside their picture: <c>&lt;ui:PictureText Picture="UI/icon_globe" Size="18" Text="{ui:Text menu.country}" /&gt;</c>.
/// It takes the classes of a TextBlock.
/// </summary>
public sealed class PictureText : TemplatedControl
{
    public static readonly StyledProperty<Sprite?> PictureProperty = AvaloniaProperty.Register<PictureText, Sprite?>(nameof(Picture));

    public static readonly StyledProperty<double> SizeProperty = AvaloniaProperty.Register<PictureText, double>(nameof(Size));

    public static readonly StyledProperty<double> SpacingProperty = AvaloniaProperty.Register<PictureText, double>(nameof(Spacing), 8);

    public static readonly StyledProperty<string?> TextProperty = AvaloniaProperty.Register<PictureText, string?>(nameof(Text));

    public Sprite? Picture
    {
        get => GetValue(PictureProperty);
        set => SetValue(PictureProperty, value);
    }

    /// <summary>Width and height of the picture.</summary>
    public double Size
    {
        get => GetValue(SizeProperty);
        set => SetValue(SizeProperty, value);
    }

    /// <summary>The room between picture and words.</summary>
    public double Spacing
    {
        get => GetValue(SpacingProperty);
        set => SetValue(SpacingProperty, value);
    }

    public string? Text
    {
        get => GetValue(TextProperty);
        set => SetValue(TextProperty, value);
    }
}
