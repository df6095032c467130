using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Game.Core;

namespace Kestrava.Game.Speech;

/// <summary>A message with a picture.</summary>
public sealed partial class ImagePopUp : MessagePopUp
{
    [ObservableProperty]
    public partial Sprite? Picture { get; private set; }

    public void Show(PopUpMessage message, Sprite? sprite)
    {
        Picture = sprite;
        Show(message);
    }

    protected override bool HasPrice(PopUpMessage message) => message.Currency != CurrencyType.Gold;
}

/// <summary>A great moment in the middle of the screen: a picture, or the badge of a new rank.</summary>
public sealed partial class CenterImagePopUp : MessagePopUp
{
    [ObservableProperty]
    public partial Sprite? Picture { get; private set; }

    [ObservableProperty]
    public partial bool IsRank { get; private set; }

    protected override IReadOnlyList<PressStep> Press => PressStep.Spring;

    public void Show(PopUpMessage message, Sprite? sprite, bool isRankImg)
    {
        Picture = sprite;
        IsRank = isRankImg;
        Show(message);
    }
}
