using Avalonia;
using Avalonia.Controls;
using Avalonia.Controls.Primitives;
using Kestrava.Game.Diplomacy;
using Kestrava.Ui.Framework;

namespace Kestrava.Desktop.Ui.Framework;

/// <summary>The relation of two countries between them, as a ring and its number: <c>&lt;views:RelationRing Value="{Binding relationIndex}" /&gt;</c>.</summary>
public sealed class RelationRing : TemplatedControl
{
    public static readonly StyledProperty<float> ValueProperty = AvaloniaProperty.Register<RelationRing, float>(nameof(Value));

    public static readonly DirectProperty<RelationRing, double> SweepProperty =
        AvaloniaProperty.RegisterDirect<RelationRing, double>(nameof(Sweep), ring => ring.Sweep);

    private const float FullSweep = 270;

    private double _sweep;

    public RelationRing() => Show();

    public float Value
    {
        get => GetValue(ValueProperty);
        set => SetValue(ValueProperty, value);
    }

    /// <summary>How far the ring is closed, in degrees.</summary>
    public double Sweep
    {
        get => _sweep;
        private set => SetAndRaise(SweepProperty, ref _sweep, value);
    }

    protected override void OnPropertyChanged(AvaloniaPropertyChangedEventArgs change)
    {
        base.OnPropertyChanged(change);
        if (change.Property == ValueProperty)
            Show();
    }

    private void Show()
    {
        Sweep = Math.Clamp(Value / CountryReletion.MaxRelation, 0, 1) * FullSweep;
        var mood = RelationMoods.Of(Value);
        PseudoClasses.Set(":good", mood == RelationMood.Good);
        PseudoClasses.Set(":fair", mood == RelationMood.Fair);
    }
}
