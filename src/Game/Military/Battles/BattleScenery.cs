using Kestrava.Game.Core;

namespace Kestrava.Game.Military;

/// <summary>What the land around a battle looks like at its place and season.</summary>
internal static class BattleScenery
{
    // Snow reaches this latitude in a mean month, and so many degrees further in the middle of winter.
    private const double SnowLine = 58;
    private const double WinterReach = 13;

    // Between the tropics, woods and swamps are jungle.
    private const double Tropic = 23.4;

    /// <param name="terrain">The terrain of the province.</param>
    /// <param name="latitude">Where it lies, in degrees.</param>
    /// <param name="month">1 to 12.</param>
    public static BattleLand Of(TerrainType terrain, double latitude, int month)
    {
        var coldness = Math.Cos((month - 1) * Math.Tau / 12) * Math.Sign(latitude);
        if (Math.Abs(latitude) > SnowLine - WinterReach * coldness)
            return BattleLand.Snow;
        return terrain switch
        {
            TerrainType.Desert => BattleLand.Desert,
            TerrainType.Forest or TerrainType.Swamp when Math.Abs(latitude) < Tropic => BattleLand.Jungle,
            _ => BattleLand.Green,
        };
    }
}
