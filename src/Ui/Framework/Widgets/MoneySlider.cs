using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Game.Core;

namespace Kestrava.Ui.Framework;

/// <summary>Chooses an amount between nothing and all there is, in whole numbers.</summary>
public sealed partial class MoneySlider(Action<int> onChanged) : ObservableObject
{
    [ObservableProperty]
    public partial float Maximum { get; private set; }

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
