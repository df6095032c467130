using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Game.Core;

namespace Kestrava.Game.Speech;

/// <summary>Something great that the player gets: an amount, a picture, or the badge of an achievement.</summary>
public sealed partial class BigPopUp : MessagePopUp
{
    [ObservableProperty]
    public partial Sprite? Picture { get; private set; }

    /// <summary>Empty for what is not counted.</summary>
    [ObservableProperty]
    public partial string Amount { get; private set; } = "";

    public void Show(PopUpMessage message, Sprite? picture, string amount = "")
    {
        (Picture, Amount) = (picture, amount);
        Show(message);
    }

    /// <summary>Only what is counted can be bought.</summary>
    protected override bool HasPrice(PopUpMessage message) => Amount.Length > 0 && base.HasPrice(message);
}

/// <summary>For how long the player has kept something up.</summary>
public enum AchievementType
{
    day,
    week,
    month,
    year,
}
