using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Game.Core;
using Kestrava.Game.Menu;
using Kestrava.Game.Startup;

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

/// <summary>A great moment in the middle of the screen: a picture, or the badge of a new rank between the last and the next.</summary>
public sealed partial class CenterImagePopUp : MessagePopUp
{
    [ObservableProperty]
    public partial Sprite? Picture { get; private set; }

    [ObservableProperty]
    public partial bool IsRank { get; private set; }

    /// <summary>Nothing below the first rank.</summary>
    [ObservableProperty]
    public partial Sprite? LastBadge { get; private set; }

    /// <summary>Nothing above the highest rank.</summary>
    [ObservableProperty]
    public partial Sprite? NextBadge { get; private set; }

    /// <summary>The first line of the text.</summary>
    public string Cheer => Body.Split('\n')[0].Trim();

    /// <summary>What follows it.</summary>
    public string Award => Body[Body.Split('\n')[0].Length..].Trim();

    protected override IReadOnlyList<PressStep> Press => PressStep.Spring;

    public void Show(PopUpMessage message, Sprite? sprite, bool isRankImg)
    {
        Picture = sprite;
        IsRank = isRankImg;
        (LastBadge, NextBadge) = isRankImg ? FindBadgesBeside(sprite) : default;
        Show(message);
        OnPropertyChanged(nameof(Cheer));
        OnPropertyChanged(nameof(Award));
    }

    private static (Sprite? Last, Sprite? Next) FindBadgesBeside(Sprite? badge)
    {
        List<Sprite?> badges = [.. AllServices.Container.Single<IStaticDataService>()?.RanksConfigs.Select(rank => rank.rankImage) ?? []];
        var place = badges.FindIndex(other => other == badge);
        return place < 0 ? default : (badges.ElementAtOrDefault(place - 1), badges.ElementAtOrDefault(place + 1));
    }
}
