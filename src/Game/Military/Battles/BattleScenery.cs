using Kestrava.Game.Core;

namespace Kestrava.Game.Military;

/// <summary>What the land around a battle looks like at its season. No rule goes by it.</summary>
internal static class BattleScenery
{
    // Snow reaches this latitude in a mean month, and so many degrees further in the middle of winter.
    private const double SnowLine = 58;
    private const double WinterReach = 13;

    /// <param name="terrain">The terrain of the province.</param>
    /// <param name="latitude">Where it lies, in degrees.</param>
    /// <param name="month">1 to 12.</param>
    /// <returns>Tundra is what lies under snow.</returns>
    public static TerrainType Of(TerrainType terrain, double latitude, int month)
    {
        var coldness = Math.Cos((month - 1) * Math.Tau / 12) * Math.Sign(latitude);
        if (Math.Abs(latitude) > SnowLine - WinterReach * coldness)
            return TerrainType.Tundra;
        return terrain == TerrainType.Tundra ? TerrainType.Plains : terrain;
    }
}
