using Kestrava.Game.Core;

namespace Kestrava.Game.Tactical;

/// <summary>Has a neighbour on each side, but none over its corners.</summary>
public sealed class Square : Cell
{
    private static readonly (int, int)[] _oppositeNeighbours = [(0, 1), (2, 3)];

    public override IReadOnlyList<(int One, int Other)> OppositeNeighbours => _oppositeNeighbours;

    protected override IEnumerable<(int Column, int Row)> Around =>
        [(Column + 1, Row), (Column - 1, Row), (Column, Row + 1), (Column, Row - 1)];

    public override void Init(int index, int column, int row, BoardConfig board, GroundConfig ground)
    {
        base.Init(index, column, row, board, ground);
        Centre = new BoardPoint(column, row);
    }

    public override int GetDistance(Cell other) => Math.Abs(Column - other.Column) + Math.Abs(Row - other.Row);
}
