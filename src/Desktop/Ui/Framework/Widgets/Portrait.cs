using Avalonia;
using Avalonia.Controls.Primitives;
using Avalonia.Layout;
using Kestrava.Desktop.Pictures;
using Kestrava.Game.Core;

namespace Kestrava.Desktop.Ui.Framework;

/// <summary>
/// A person who fills the room he is given, up to the edge of the window or card, perhaps with the flag of his country
/// in the lower corner: <c>&lt;views:Portrait Person="{Binding Leader}" Flag="{Binding Flag}" Width="244" /&gt;</c>.
/// </summary>
public sealed class Portrait : TemplatedControl
{
    public static readonly StyledProperty<Sprite?> PersonProperty = AvaloniaProperty.Register<Portrait, Sprite?>(nameof(Person));

    public static readonly StyledProperty<PictureDetail> DetailProperty = GameImage.DetailProperty.AddOwner<Portrait>();

    public static readonly StyledProperty<Sprite?> FlagProperty = AvaloniaProperty.Register<Portrait, Sprite?>(nameof(Flag));

    public static readonly StyledProperty<double> FlagHeightProperty = AvaloniaProperty.Register<Portrait, double>(nameof(FlagHeight), 66);

    public static readonly StyledProperty<HorizontalAlignment> FlagSideProperty =
        AvaloniaProperty.Register<Portrait, HorizontalAlignment>(nameof(FlagSide), HorizontalAlignment.Right);

    public Sprite? Person
    {
        get => GetValue(PersonProperty);
        set => SetValue(PersonProperty, value);
    }

    /// <summary>Large where he is the first thing that the eye meets.</summary>
    public PictureDetail Detail
    {
        get => GetValue(DetailProperty);
        set => SetValue(DetailProperty, value);
    }

    public Sprite? Flag
    {
        get => GetValue(FlagProperty);
        set => SetValue(FlagProperty, value);
    }

    public double FlagHeight
    {
        get => GetValue(FlagHeightProperty);
        set => SetValue(FlagHeightProperty, value);
    }

    /// <summary>Towards the middle of the window, where the texts about the country stand.</summary>
    public HorizontalAlignment FlagSide
    {
        get => GetValue(FlagSideProperty);
        set => SetValue(FlagSideProperty, value);
    }
}
