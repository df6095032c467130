using Kestrava.Game.Map;

namespace Kestrava.Game.Tests.Map;

public sealed class MapWarsTests : GameTest
{
    [Theory]
    [InlineData(1, true)] // the player
    [InlineData(2, true)] // his enemy
    [InlineData(3, true)] // fights his enemy, too
    [InlineData(4, false)] // fights somebody else
    [InlineData(6, false)]
    [InlineData(-1, true)] // rebels
    public void Whoever_fights_the_players_enemies_takes_part_in_his_war(int country, bool takesPart) =>
        Assert.Equal(takesPart, new MapWars(1, [(2, 1), (2, 3), (3, 4), (4, 5)]).TakesPart(country));

    [Fact]
    public void The_map_shows_war_occupation_and_peace_at_once()
    {
        var player = StartGame();
        var map = player.map;
        var enemy = player.Services.Countries.CountryAIList.First(country => country.provinces.Count > 1 && !country.diplomaticReletions.IsAnyAllianceWith());
        var (own, other) = (player.CountryIndex, enemy.CountryIndex);
        Assert.False(map.Snapshot.Wars.AreAtWar(own, other));

        Assert.True(player.Services.Diplomacy.DeclareWar(own, other));
        player.PlayerOccupatedProvince(enemy.provinces[0].Index);
        Assert.True(map.Snapshot.Wars.AreAtWar(other, own));
        Assert.Equal((other, own), (map.Snapshot.Owners[enemy.provinces[0].Index], map.Snapshot.Holders[enemy.provinces[0].Index]));

        player.RemoveOccupatedProvince(other);
        player.diplomaticReletions.SignPeace(other);
        enemy.diplomaticReletions.SignPeace(own);
        Assert.False(map.Snapshot.Wars.AreAtWar(own, other));
        Assert.Equal(map.Snapshot.Owners, map.Snapshot.Holders);
    }
}
