namespace Kestrava.Game.Tactical;

/// <summary>How a battle has ended, with the numbers of the sides.</summary>
public sealed record GameResult(IReadOnlyList<int> WinningPlayers, IReadOnlyList<int> LoosingPlayers)
{
    public int Winner => WinningPlayers[0];

    /// <summary>The named side has won against all others.</summary>
    public static GameResult Win(int winner, CellGrid grid) => new([winner], OthersThan(winner, grid));

    /// <summary>All others have won against the named side.</summary>
    public static GameResult Loss(int loser, CellGrid grid) => new(OthersThan(loser, grid), [loser]);

    private static List<int> OthersThan(int number, CellGrid grid) =>
        [.. grid.Players.Select(player => player.PlayerNumber).Where(other => other != number)];
}
