using Avalonia;
using Avalonia.Controls.Primitives;
using Kestrava.Game.Core;

namespace Kestrava.Desktop.Ui;

/// <summary>A flag that covers the room it is given and looks like cloth: <c>&lt;ui:LargeFlag Shows="{Binding Flag}" /&gt;</c>.</summary>
public sealed class LargeFlag : TemplatedControl
{
    public static readonly StyledProperty<Sprite?> ShowsProperty = GameImage.ShowsProperty.AddOwner<LargeFlag>();

    public Sprite? Shows
    {
        get => GetValue(ShowsProperty);
        set => SetValue(ShowsProperty, value);
    }
}
