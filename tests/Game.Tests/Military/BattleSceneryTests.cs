using Kestrava.Game.Core;
using Kestrava.Game.Military;

namespace Kestrava.Game.Tests.Military;

public sealed class BattleSceneryTests
{
    [Theory]
    [InlineData(TerrainType.Plains, 50.7, 1, TerrainType.Tundra)]
    [InlineData(TerrainType.Plains, 50.7, 13, TerrainType.Tundra)] // the year has not turned yet
    [InlineData(TerrainType.Plains, 50.7, 7, TerrainType.Plains)]
    [InlineData(TerrainType.Tundra, 66, 7, TerrainType.Plains)]
    [InlineData(TerrainType.Hills, -51, 7, TerrainType.Tundra)]
    [InlineData(TerrainType.Hills, -51, 1, TerrainType.Hills)]
    [InlineData(TerrainType.Desert, 25, 1, TerrainType.Desert)]
    public void A_battle_looks_like_its_season(TerrainType terrain, double latitude, int month, TerrainType expected) =>
        Assert.Equal(expected, BattleScenery.Of(terrain, latitude, month));
}
