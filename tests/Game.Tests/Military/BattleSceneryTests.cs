using Kestrava.Game.Core;
using Kestrava.Game.Military;

namespace Kestrava.Game.Tests.Military;

public sealed class BattleSceneryTests
{
    [Theory]
    [InlineData(TerrainType.Plains, 50.7, 1, BattleLand.Snow)]
    [InlineData(TerrainType.Plains, 50.7, 13, BattleLand.Snow)] // the year has not turned yet
    [InlineData(TerrainType.Plains, 50.7, 7, BattleLand.Green)]
    [InlineData(TerrainType.Tundra, 66, 7, BattleLand.Green)]
    [InlineData(TerrainType.Hills, -51, 7, BattleLand.Snow)]
    [InlineData(TerrainType.Hills, -51, 1, BattleLand.Green)]
    [InlineData(TerrainType.Desert, 25, 1, BattleLand.Desert)]
    [InlineData(TerrainType.Forest, -5, 1, BattleLand.Jungle)]
    [InlineData(TerrainType.Forest, 52, 7, BattleLand.Green)]
    public void A_battle_looks_like_its_place_and_season(TerrainType terrain, double latitude, int month, BattleLand expected) =>
        Assert.Equal(expected, BattleScenery.Of(terrain, latitude, month));
}
