using Kestrava.Game.Country;

namespace Kestrava.Game.Map;

/// <summary>Who fights whom, as far as the map shows it. It never changes.</summary>
public sealed class MapWars
{
    private readonly HashSet<(int Lower, int Higher)> _wars;
    private readonly HashSet<int> _parties;

    /// <param name="player">The player's country.</param>
    /// <param name="wars">All pairs of countries at war.</param>
    public MapWars(int player, IEnumerable<(int, int)> wars)
    {
        _wars = [.. wars.Select(war => Pair(war.Item1, war.Item2))];
        var enemies = OpponentsOf(player).ToHashSet();
        _parties = enemies.Count == 0 ? [] : [player, .. enemies, .. enemies.SelectMany(OpponentsOf)];
    }

    public static MapWars None { get; } = new(0, []);

    /// <summary>Whether armies of the two would fight where they meet. Rebels, who have negative indexes, fight everybody.</summary>
    public bool AreAtWar(int one, int other) => one != other && (one < 0 || other < 0 || _wars.Contains(Pair(one, other)));

    /// <summary>Whether a country has a part in the player's war, on either side. In peace, all do.</summary>
    public bool TakesPart(int country) => _parties.Count == 0 || country < 0 || _parties.Contains(country);

    internal static MapWars In(GameWorld game)
    {
        var countries = game.Countries.CountryAIList.Append<ICountry>(game.Player);
        return new MapWars(game.Player.CountryIndex, countries.SelectMany(country =>
            country.diplomaticReletions.GetWarList().Select(enemy => (country.CountryIndex, enemy))));
    }

    private static (int, int) Pair(int one, int other) => one < other ? (one, other) : (other, one);

    private IEnumerable<int> OpponentsOf(int country) =>
        _wars.Where(war => war.Lower == country || war.Higher == country).Select(war => war.Lower == country ? war.Higher : war.Lower);
}
