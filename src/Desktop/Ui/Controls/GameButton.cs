using System.ComponentModel;
using Avalonia;
using Avalonia.Controls;
using Avalonia.Controls.Presenters;
using Avalonia.Data;
using Avalonia.Interactivity;
using Avalonia.Media;
using Kestrava.Game.Speech;

namespace Kestrava.Desktop.Ui;

/// <summary>
/// A button whose press, visibility and readiness are a window's <see cref="AnimatedButton"/>:
/// <c>&lt;ui:GameButton Does="{Binding CloseButton}" /&gt;</c>.
/// </summary>
public sealed class GameButton : Button
{
    public static readonly StyledProperty<AnimatedButton?> DoesProperty =
        AvaloniaProperty.Register<GameButton, AnimatedButton?>(nameof(Does));

    private IDisposable? _visibility;
    private ContentPresenter? _explanation;
    private IDisposable? _tip;

    public GameButton() => ToolTip.AddToolTipOpeningHandler(this, Explain);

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
        if (change.OldValue is AnimatedButton old)
            old.PropertyChanged -= ShowPress;
        _visibility?.Dispose();
        _tip?.Dispose();
        Command = Does;
        if (Does is null)
            return;
        Does.PropertyChanged += ShowPress;
        _visibility = Bind(IsVisibleProperty, CompiledBinding.Create<AnimatedButton, bool>(button => button.IsVisible, Does));
        // What it says is asked when it opens. A view's own tip wins.
        _explanation = Does.Explanation is null ? null : new ContentPresenter { TextWrapping = TextWrapping.Wrap };
        _tip = SetValue(ToolTip.TipProperty, _explanation, BindingPriority.Style);
    }

    private void Explain(object? sender, CancelRoutedEventArgs e)
    {
        if (_explanation is null || ToolTip.GetTip(this) != _explanation)
            return;
        _explanation.Content = Does?.Explanation?.Invoke();
        e.Cancel = _explanation.Content is null;
    }

    /// <summary>The press is seen for as long as the game lets it last, not only while the finger is down.</summary>
    private void ShowPress(object? sender, PropertyChangedEventArgs e)
    {
        if (e.PropertyName == nameof(AnimatedButton.Scale))
            PseudoClasses.Set(":acting", Does is { Scale: < 1 });
    }
}
