using Avalonia;
using Avalonia.Controls;
using Avalonia.Data;
using Kestrava.Game.Ui.Framework;

namespace Kestrava.Desktop.Ui;

/// <summary>
/// A button whose press, visibility and readiness are a window's <see cref="AnimatedButton"/>:
/// <c>&lt;ui:GameButton Does="{Binding CloseButton}" /&gt;</c>.
/// </summary>
public sealed class GameButton : Button
{
    public static readonly StyledProperty<AnimatedButton?> DoesProperty =
        AvaloniaProperty.Register<GameButton, AnimatedButton?>(nameof(Does));

    public AnimatedButton? Does
    {
        get => GetValue(DoesProperty);
        set => SetValue(DoesProperty, value);
    }

    protected override Type StyleKeyOverride => typeof(Button);

    protected override void OnPropertyChanged(AvaloniaPropertyChangedEventArgs change)
    {
        base.OnPropertyChanged(change);
        if (change.Property != DoesProperty)
            return;
        Command = Does;
        if (Does is not null)
            Bind(IsVisibleProperty, CompiledBinding.Create<AnimatedButton, bool>(button => button.IsVisible, Does));
    }
}
