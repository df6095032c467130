/*
 * Checks the geometry of the hexagonal board and the ways across it. Coordinates and the priority
 * queue are tested by themselves, neighbours and distances on a grid without players, and paths in
 * a battle that has begun.
 */
using Kestrava.Game.Core;
using Kestrava.Game.Tactical;

namespace Kestrava.Game.Tests.Tactical;

public class HexTests : BattleTest
{
    /// <summary>
    /// The three axes add up to 0. In even_q, z is the row less half the column, rounded down: for
    /// column -1 and row 2 that is 2 - (-1) = 3, and y = 1 - 3 = -2. Rounding towards zero would go
    /// wrong left of column 0.
    /// </summary>
    [Theory]
    [InlineData(HexGridType.even_q, 1, 0, 1, -1, 0)]
    [InlineData(HexGridType.even_q, 2, 0, 2, -1, -1)]
    [InlineData(HexGridType.odd_q, 1, 0, 1, 0, -1)]
    [InlineData(HexGridType.even_r, 0, 1, -1, 0, 1)]
    [InlineData(HexGridType.odd_r, 0, 1, 0, -1, 1)]
    [InlineData(HexGridType.even_q, -1, 2, -1, -2, 3)]
    public void Columns_and_rows_turn_into_axes_and_back(HexGridType layout, int column, int row, int x, int y, int z)
    {
        var place = HexCoord.FromOffset(column, row, layout);

        Assert.Equal(new HexCoord(x, y, z), place);
        Assert.Equal((column, row), place.ToOffset(layout));
    }

    [Fact]
    public void Neighbours_come_in_order_and_missing_ones_are_left_out()
    {
        var grid = CellGrid.Create(Rules, Draw(["...", "...", "..."], ["...", "...", "..."]));

        // The corner has two neighbours on the board; the other directions leave no gaps or nulls
        // in the list.
        Assert.Equal(["(1, 0)", "(0, 1)"], grid.GetCell(0, 0)!.Neighbours.Select(cell => cell.ToString()));
        Assert.Equal(6, grid.GetCell(1, 1)!.Neighbours.Count);
        Assert.All(grid.GetCell(1, 1)!.Neighbours, cell => Assert.Equal(1, cell.GetDistance(grid.GetCell(1, 1)!)));
        Assert.Equal(2, grid.GetCell(0, 0)!.GetDistance(grid.GetCell(2, 0)!));
    }

    [Fact]
    public void Equal_priorities_leave_the_heap_by_its_own_rules()
    {
        var queue = new HeapPriorityQueue<string>();
        foreach (var item in new[] { "first", "second", "third" })
            queue.Enqueue(item, 1);
        // When the first leaves, the last item moves to the top and stays there, as the second is
        // no better. Nobody may count on equals leaving in the order they came.
        Assert.Equal(["first", "third", "second"], Enumerable.Range(0, 3).Select(_ => queue.Dequeue()));
    }

    [Fact]
    public void Units_go_round_what_is_dear_or_taken()
    {
        Begin<HumanPlayer>(
            Draw(["....", ".r..", "...."], ["....", "a..A", "...."]),
            new BattleSide([Soldiers(movement: 3)]),
            new BattleSide([Soldiers()]));
        var unit = UnitAt(0, 1);

        // The path lists the goal first and the first step last. Straight on, the river costs 2
        // and the goal 1, together 3; the way round costs 2.
        Assert.Equal([At(2, 1), At(1, 0)], unit.FindPath(At(2, 1)));
        Assert.Equal(2, unit.GetPathCost(At(1, 1)));
        // A taken cell and the unit's own cell both give an empty path, not null.
        Assert.Empty(unit.FindPath(At(3, 1)));
        Assert.Empty(unit.FindPath(unit.Cell));
        Assert.DoesNotContain(At(3, 1), unit.GetAvailableDestinations());
        Assert.All(unit.GetAvailableDestinations(), cell => Assert.InRange(unit.GetPathCost(cell), 1, 3));
    }
}
