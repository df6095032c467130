using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Game.Core;
using Kestrava.Game.Speech;

namespace Kestrava.Ui.Country;

/// <summary>A figure of a province, what a month changes of it, and a button that explains it.</summary>
public sealed partial class ProvinceFigure(string icon, LocalizedText name, AnimatedButton hint) : ObservableObject
{
    public Sprite Icon { get; } = new(SpriteCategory.UI, icon);

    public string Name => name[Languages.OfPlayer];

    public AnimatedButton Hint { get; } = hint;

    [ObservableProperty]
    public partial string Amount { get; internal set; } = "";

    /// <summary>With its sign; empty for a figure that a month does not change.</summary>
    [ObservableProperty]
    public partial string Change { get; private set; } = "";

    [ObservableProperty]
    public partial bool IsLoss { get; private set; }

    internal void ShowChange(float change, string text)
    {
        IsLoss = change < 0;
        Change = IsLoss ? text : "+" + text;
    }
}
