using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Menu;
using Kestrava.Game.Speech;

namespace Kestrava.Ui.Menu;

/// <summary>Leads to a page of the game's community.</summary>
public sealed record PageButton(Sprite Picture, AnimatedButton Button)
{
    private static readonly (CommunityPage Page, string Picture)[] _pages =
    [
        (CommunityPage.Discord, "community_discord"),
        (CommunityPage.Telegram, "community_telegram"),
        (CommunityPage.Facebook, "community_facebook"),
        (CommunityPage.Reddit, "community_reddit"),
    ];

    /// <summary>One for each page that has an address.</summary>
    public static IReadOnlyList<PageButton> ForAll(Component holder) =>
    [
        .. _pages.Where(link => link.Page.IsOffered)
            .Select(link => new PageButton(new Sprite(SpriteCategory.UI, link.Picture), new AnimatedButton(holder, link.Page.Open))),
    ];
}
