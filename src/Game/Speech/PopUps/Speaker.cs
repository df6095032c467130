using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Speech;

/// <summary>Who speaks in a box, or whom it is about.</summary>
/// <param name="Office">What he is; for the leader of another country, the country.</param>
public sealed record Speaker(string Name, string Office, Sprite? Portrait)
{
    private static readonly LocalizedText _noLeaderString = new("diplomacy.noLeader");

    /// <summary>Of the country that he speaks for. The player's own people need none.</summary>
    public Sprite? Flag { get; init; }

    public static Speaker Of(PersonForTutorial advisor) => new(advisor.name, advisor.occupation[Languages.OfPlayer], advisor.sprite);

    public static Speaker LeaderOf(ICountry country)
    {
        var leader = country.government.headOfState.minister;
        return new Speaker(
            leader?.name ?? _noLeaderString[Languages.OfPlayer],
            country.countryConfig.ShownName,
            GetImage(SpriteCategory.Person, leader?.idImage ?? "no_leader_icon"))
        {
            Flag = FlagOf(country),
        };
    }

    public static Sprite? FlagOf(ICountry country) => GetImage(SpriteCategory.Flag, country.countryConfig.FlagKey);

    private static Sprite? GetImage(SpriteCategory category, string key) => AllServices.Container.Get<IStaticDataService>().GetImage(category, key);
}
