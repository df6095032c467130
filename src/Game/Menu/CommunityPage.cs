using Kestrava.Engine;

namespace Kestrava.Game.Menu;

/// <summary>A page outside the game. Its address is a setting; without one the page is not offered.</summary>
public sealed record CommunityPage(string AddressKey)
{
    public static CommunityPage Discord { get; } = new("DiscordUrl");

    public static CommunityPage Telegram { get; } = new("TelegramUrl");

    public static CommunityPage Facebook { get; } = new("FacebookUrl");

    public static CommunityPage Reddit { get; } = new("RedditUrl");

    /// <summary>Where new versions of the game are found.</summary>
    public static CommunityPage Store { get; } = new("PlayMarketUrl");

    public static CommunityPage Terms { get; } = new("TermsUrl");

    public static CommunityPage Privacy { get; } = new("PrivacyUrl");

    public bool IsOffered => Address is not null;

    // Anything but a web page could start a program.
    private Uri? Address =>
        Uri.TryCreate(Preferences.GetString(AddressKey), UriKind.Absolute, out var address) && address.Scheme is "https" or "http" ? address : null;

    public void Open()
    {
        if (Address is { } address)
            Device.OpenPage(address);
    }
}
