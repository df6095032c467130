/*
 * Makes a chosen computer country perform one diplomatic act against the player. Do carries out
 * the act at once on a given world and can be called without the component. As a component, it
 * starts a routine that waits for a running game, looks the country up by name, calls Do and then
 * destroys its owner. Country and Act are read only after the wait, so they must be set by then.
 */
using Kestrava.Engine;
using Kestrava.Game.Country;
using Kestrava.Game.Diplomacy;
using Kestrava.Game.Map;

namespace Kestrava.Trials;

public enum ForeignActType
{
    Offer,
    Ultimatum,
    Peace,
    War,
    Spy,
}

/// <summary>Lets a country act on the player soon after a game has begun, so that a developer sees how the game tells of it.</summary>
public sealed class ForeignAct : Component
{
    // By then satellites and the wars of the time are in place.
    private const float SecondsAfterStart = 2;

    private const int EnoughPower = 100;
    private const int DemandedMoney = 50;

    /// <summary>The country's name.</summary>
    public string Country { get; set; } = "";

    public ForeignActType Act { get; set; }

    public static void Do(GameWorld world, ICountry from, ForeignActType act)
    {
        var (diplomats, player) = (world.Diplomacy, world.Player.CountryIndex);
        // The power is added on top of what the country has, before the act that may need it, and
        // again at each call.
        from.countryEconomy.ChangePower(EnoughPower, true);
        switch (act)
        {
            case ForeignActType.Offer:
                diplomats.OfferAlliance(from.CountryIndex, player);
                break;
            case ForeignActType.Ultimatum:
                diplomats.TrySendUltimatum(new UltimatumData
                {
                    issuerCountryIndex = from.CountryIndex,
                    targetCountryIndex = player,
                    demandType = UltimatumDemandType.PayMoney,
                    demandedMoney = DemandedMoney,
                });
                break;
            case ForeignActType.Peace:
                // A peace needs a war to end, so one is set going first if the two are not yet at
                // war.
                if (!from.diplomaticReletions.IsWarWith(player))
                    diplomats.ContinueWar(from.CountryIndex, player);
                diplomats.ProposePieceAI(from.CountryIndex, player);
                break;
            case ForeignActType.War:
                diplomats.DeclareWar(from.CountryIndex, player);
                break;
            case ForeignActType.Spy:
                diplomats.SpyDiplomaticAction(from.CountryIndex, player);
                break;
        }
    }

    protected override void OnStarted() => StartRoutine(ActOnce());

    private IEnumerator<Wait> ActOnce()
    {
        // The map, its game and the player may each still be missing while loading; the pattern
        // then simply fails and the wait goes on.
        yield return Wait.Until(() => WorldMap.Current?.Game?.Player is { isGamePlaying: true });
        yield return Wait.Seconds(SecondsAfterStart);
        // The world is looked up again, as it may have gone during the two seconds; in that case
        // nothing is done and nothing is logged.
        if (WorldMap.Current?.Game is { } world)
        {
            // Only computer countries are searched, so the player's own name ends in the error
            // below.
            if (world.Countries.CountryAIList.FirstOrDefault(IsMeant) is { } country)
                Do(world, country, Act);
            else
                Log.Error($"There is no country \"{Country}\" that could act on the player.");
        }
        // Reached whether or not a country was found, so the act is tried just once.
        Owner.Destroy();
    }

    private bool IsMeant(ICountry country) => string.Equals(country.countryConfig.CountryName, Country, StringComparison.OrdinalIgnoreCase);
}
