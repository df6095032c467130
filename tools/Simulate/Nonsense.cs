using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Military;
using Kestrava.Game.Saving;

namespace Kestrava.Simulate;

/// <summary>Does to a saved game what leaves every value in its place and bounds, but no sense in the whole.</summary>
internal static class Nonsense
{
    private const int ManyArmies = 5000;

    private static readonly (string Kind, Action<PlayerProgress, List<StoredProvince>, RandomSource> Do)[] _kinds =
    [
        ("all land belongs to one country", (game, land, dice) => GiveLand(land, _ => true, dice.Pick(game.countriesWithAI).countryIndex)),
        ("all land belongs to the player", (game, land, _) => GiveLand(land, _ => true, game.playerCountry.countryIndex)),
        ("the player has no land", (game, land, dice) => GiveLand(land, IsOf(game.playerCountry), dice.Pick(game.countriesWithAI).countryIndex)),
        ("a country has no land", (game, land, dice) => GiveLand(land, IsOf(dice.Pick(game.countriesWithAI)), game.playerCountry.countryIndex)),
        ("there are no other countries", (game, _, _) => game.countriesWithAI.Clear()),
        ("a country is missing", (game, _, dice) => game.countriesWithAI.Remove(dice.Pick(game.countriesWithAI))),
        ("two countries have swapped their numbers", (game, _, dice) => Swap(dice.Pick(game.countriesWithAI), dice.Pick(game.countriesWithAI))),
        ("a country is at war with itself", (game, _, dice) => BefriendItself(PickCountry(game, dice))),
        ("only one side knows of a treaty", (game, _, dice) => Forget(dice.Pick(game.countriesWithAI), dice)),
        ("research takes too long", (game, _, dice) => PickCountry(game, dice).techTreeData.researchTechTimeCoef = 1e9f),
        ("there are too many armies", (game, _, dice) => Multiply(PickCountry(game, dice).armyData)),
        ("land armies stand at sea", (game, _, dice) => SendToSea(PickCountry(game, dice).armyData)),
    ];

    public static (string Kind, byte[] Content) Make(string whole, RandomSource dice)
    {
        var game = PlainJson.Read<MapData>(whole);
        var land = PlainJson.Read<List<StoredProvince>>(game.ProvinceData);
        var (kind, make) = dice.Pick(_kinds);
        make(game.playerProgress, land, dice);
        game.ProvinceData = PlainJson.Write(land);
        return (kind, PlainJson.WriteFile(game));
    }

    private static CountryData PickCountry(PlayerProgress game, RandomSource dice) => dice.Chance(0.3f) ? game.playerCountry : dice.Pick(game.countriesWithAI);

    private static Func<StoredProvince, bool> IsOf(CountryData country) => province => province.countryIndex == country.countryIndex;

    private static void GiveLand(List<StoredProvince> land, Func<StoredProvince, bool> isMeant, int country)
    {
        foreach (var province in land.Skip(1).Where(isMeant).ToList())
            province.countryIndex = country;
    }

    private static void Swap(CountryData one, CountryData other) => (one.countryIndex, other.countryIndex) = (other.countryIndex, one.countryIndex);

    private static void BefriendItself(CountryData country) =>
        country.diplomaticData.countryReletionDatas.Add(new() { countryConfigIndex = country.countryIndex, isWar = true });

    private static void Forget(CountryData country, RandomSource dice)
    {
        if (country.diplomaticData.countryReletionDatas.Count == 0)
            return;
        var relation = dice.Pick(country.diplomaticData.countryReletionDatas);
        (relation.isWar, relation.isAlliance, relation.isPact, relation.isSatellite) = (!relation.isWar, dice.Chance(0.5f), dice.Chance(0.5f), dice.Chance(0.5f));
    }

    private static void Multiply(ArmyData forces)
    {
        if (forces.tanks.Count > 0)
            forces.tanks.AddRange(Enumerable.Repeat(forces.tanks[0], ManyArmies));
    }

    /// <summary>To the middle of the South Atlantic.</summary>
    private static void SendToSea(ArmyData forces)
    {
        foreach (var army in forces.tanks)
            army.mapPosition = new Vector2Data { X = -0.03f, Y = -0.2f };
    }
}
