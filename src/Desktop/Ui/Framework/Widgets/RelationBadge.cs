using Avalonia;
using Avalonia.Controls;
using Kestrava.Game.Core;
using Kestrava.Ui.Framework;

namespace Kestrava.Desktop.Ui.Framework;

/// <summary>
/// The relation to a country as a number in the colour of its worth: <c>&lt;widgets:RelationBadge Value="{Binding relationIndex}" /&gt;</c>.
/// </summary>
public sealed class RelationBadge : TextBlock
{
    public static readonly StyledProperty<float> ValueProperty = AvaloniaProperty.Register<RelationBadge, float>(nameof(Value));

    public RelationBadge() => Show();

    public float Value
    {
        get => GetValue(ValueProperty);
        set => SetValue(ValueProperty, value);
    }

    protected override Type StyleKeyOverride => typeof(TextBlock);

    protected override void OnPropertyChanged(AvaloniaPropertyChangedEventArgs change)
    {
        base.OnPropertyChanged(change);
        if (change.Property == ValueProperty)
            Show();
    }

    private void Show()
    {
        var mood = RelationMoods.Of(Value);
        Text = Figures.Short(Value);
        Classes.Set("good", mood == RelationMood.Good);
        Classes.Set("fair", mood == RelationMood.Fair);
        Classes.Set("bad", mood == RelationMood.Bad);
    }
}
