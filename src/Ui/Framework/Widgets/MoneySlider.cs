using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Game.Core;

namespace Kestrava.Ui.Framework;

/// <summary>Chooses an amount between nothing and all there is, in whole numbers.</summary>
public sealed partial class MoneySlider(Action<int> onChanged) : ObservableObject
{
    [ObservableProperty]
    [NotifyPropertyChangedFor(nameof(HasChoice), nameof(EndOfScale))]
    public partial float Maximum { get; private set; }

    public bool HasChoice => Maximum > 0;

    /// <summary>A scale without length would show its handle at the upper end.</summary>
    public float EndOfScale => MathF.Max(Maximum, 1);

    /// <summary>Where the handle stands.</summary>
    [ObservableProperty]
    [NotifyPropertyChangedFor(nameof(Amount), nameof(Text))]
    public partial float Value { get; set; }

    public int Amount => (int)Value;

    public string Text => Figures.Whole(Value);

    /// <summary>Starts anew at nothing. With debts there is nothing to choose.</summary>
    public void Offer(float available)
    {
        Value = 0;
        Maximum = MathF.Max(0, available);
    }

    partial void OnValueChanged(float value) => onChanged(Amount);
}
