using Kestrava.Game.Core;

namespace Kestrava.Game.Tactical;

/// <summary>What a battle from the menu has brought.</summary>
/// <param name="Stars">From 1 to 3, by how much of the army is left.</param>
public sealed record DirectBattleResult(bool IsWin, int Stars, int Badges, int Experience)
{
    private const float ExperienceOfVictory = 1.2f;

    /// <param name="playerStart">The strength of all units that the player began with, planes too.</param>
    public static DirectBattleResult Of(CellGrid grid, float playerStart, float enemyStart)
    {
        var isWin = grid.Result?.Winner == 0;
        var share = isWin ? GetStrength(grid, 0) / playerStart : 0;
        var stars = share > 0.6f ? 3 : share is > 0.3f and < 0.6f ? 2 : 1;
        var badges = !isWin ? 0 : share >= 0.5f ? 2 : 1;
        var harm = enemyStart - GetStrength(grid, 1);
        return new(isWin, stars, badges, isWin ? (int)(ExperienceOfVictory * harm) : 0);
    }

    private static float GetStrength(CellGrid grid, int player) =>
        grid.Units.Where(unit => unit.PlayerNumber == player && unit.armyType == ArmyTypeId.Land).Sum(unit => unit.HitPoints);
}
