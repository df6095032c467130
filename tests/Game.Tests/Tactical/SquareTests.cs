using Kestrava.Game.Core;
using Kestrava.Game.Tactical;

namespace Kestrava.Game.Tests.Tactical;

public class SquareTests : BattleTest
{
    [Fact]
    public void Neighbours_lie_at_the_sides_and_never_over_corners()
    {
        var grid = CellGrid.Create(Rules, Squares("....", "....", "...."));

        Assert.Equal(["(2, 1)", "(0, 1)", "(1, 2)", "(1, 0)"], grid.GetCell(1, 1)!.Neighbours.Select(cell => cell.ToString()));
        Assert.Equal(["(2, 2)", "(3, 1)"], grid.GetCell(3, 2)!.Neighbours.Select(cell => cell.ToString()));
        Assert.Equal(5, grid.GetCell(0, 0)!.GetDistance(grid.GetCell(3, 2)!));
    }

    [Theory]
    [InlineData(true, ".A.", ".a.", ".B.")]
    [InlineData(true, "...", "AaB", "...")]
    [InlineData(false, ".A.", ".aB", "...")]
    public void Enemies_on_opposite_sides_surround(bool isSurrounded, params string[] start)
    {
        var board = Squares([.. start.Select(row => new string('.', row.Length))]);
        board.start = [.. start];
        Begin<HumanPlayer>(board, new BattleSide([Soldiers()]), new BattleSide([Soldiers(), Soldiers()]));

        Assert.Equal(isSurrounded, Grid.GetUnit(0, 0)!.IsSurrounded());
    }

    private static BoardConfig Squares(params string[] ground)
    {
        var board = Draw(ground, []);
        board.HasSquares = true;
        return board;
    }
}
