using Avalonia;
using Avalonia.Controls;
using Avalonia.Media;
using Kestrava.Game.Core;

namespace Kestrava.Desktop.Ui.Hud;

/// <summary>Shows a colour and, when pressed, a picker beside it that changes it.</summary>
public sealed partial class ColourButton : Button
{
    public static readonly StyledProperty<Rgba> ColourProperty = AvaloniaProperty.Register<ColourButton, Rgba>(nameof(Colour));

    public static readonly StyledProperty<Color> ShownProperty = AvaloniaProperty.Register<ColourButton, Color>(nameof(Shown));

    public ColourButton() => InitializeComponent();

    public Rgba Colour
    {
        get => GetValue(ColourProperty);
        set => SetValue(ColourProperty, value);
    }

    /// <summary>The same colour as controls know it.</summary>
    public Color Shown
    {
        get => GetValue(ShownProperty);
        set => SetValue(ShownProperty, value);
    }

    protected override Type StyleKeyOverride => typeof(Button);

    protected override void OnPropertyChanged(AvaloniaPropertyChangedEventArgs change)
    {
        base.OnPropertyChanged(change);
        if (change.Property == ColourProperty)
        {
            var colour = Colour.To32();
            SetCurrentValue(ShownProperty, new Color(colour.a, colour.r, colour.g, colour.b));
        }
        else if (change.Property == ShownProperty && Shown is var shown && Colour.To32() != new Rgba32(shown.R, shown.G, shown.B, shown.A))
        {
            SetCurrentValue(ColourProperty, Rgba.From(new Rgba32(shown.R, shown.G, shown.B, shown.A)));
        }
    }
}
