using Kestrava.Game.Core;

namespace Kestrava.Game.Tactical;

/// <summary>The place of a hexagon on three axes, which always add up to 0: distances are easy to tell from them.</summary>
public readonly record struct HexCoord(int X, int Y, int Z)
{
    /// <summary>The six neighbours. Opposite directions are three places apart.</summary>
    public static readonly IReadOnlyList<HexCoord> Directions =
        [new(1, -1, 0), new(1, 0, -1), new(0, 1, -1), new(-1, 1, 0), new(-1, 0, 1), new(0, -1, 1)];

    public static HexCoord operator +(HexCoord one, HexCoord other) => new(one.X + other.X, one.Y + other.Y, one.Z + other.Z);

    public static HexCoord FromOffset(int column, int row, HexGridType layout) => layout switch
    {
        HexGridType.even_q => FromXZ(column, row - (column - Odd(column)) / 2),
        HexGridType.odd_q => FromXZ(column, row - (column + Odd(column)) / 2),
        HexGridType.even_r => FromXZ(column - (row + Odd(row)) / 2, row),
        _ => FromXZ(column - (row - Odd(row)) / 2, row),
    };

    public (int Column, int Row) ToOffset(HexGridType layout) => layout switch
    {
        HexGridType.even_q => (X, Z + (X - Odd(X)) / 2),
        HexGridType.odd_q => (X, Z + (X + Odd(X)) / 2),
        HexGridType.even_r => (X + (Z + Odd(Z)) / 2, Z),
        _ => (X + (Z - Odd(Z)) / 2, Z),
    };

    /// <summary>The steps from one cell to the other.</summary>
    public int DistanceTo(HexCoord other) => (Math.Abs(X - other.X) + Math.Abs(Y - other.Y) + Math.Abs(Z - other.Z)) / 2;

    private static HexCoord FromXZ(int x, int z) => new(x, -x - z, z);

    private static int Odd(int value) => value & 1;
}
