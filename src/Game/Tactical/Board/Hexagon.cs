using Kestrava.Game.Core;

namespace Kestrava.Game.Tactical;

public sealed class Hexagon : Cell
{
    private static readonly (int, int)[] _oppositeNeighbours = [(0, 3), (1, 4), (2, 5)];

    private HexGridType _layout;

    public HexCoord CubeCoord { get; private set; }

    public override IReadOnlyList<(int One, int Other)> OppositeNeighbours => _oppositeNeighbours;

    protected override IEnumerable<(int Column, int Row)> Around => HexCoord.Directions.Select(direction => (CubeCoord + direction).ToOffset(_layout));

    public override void Init(int index, int column, int row, BoardConfig board, GroundConfig ground)
    {
        base.Init(index, column, row, board, ground);
        _layout = board.HexGridType;
        CubeCoord = HexCoord.FromOffset(column, row, _layout);
        Centre = _layout is HexGridType.even_q or HexGridType.odd_q
            ? new BoardPoint(CubeCoord.X, CubeCoord.Z + CubeCoord.X / 2f)
            : new BoardPoint(CubeCoord.X + CubeCoord.Z / 2f, CubeCoord.Z);
    }

    public override int GetDistance(Cell other) => CubeCoord.DistanceTo(((Hexagon)other).CubeCoord);
}
