namespace Kestrava.Desktop.Tactical;

/// <summary>A cell of the board by its column and row. Those of odd columns lie half a row lower.</summary>
internal readonly record struct Hex(int Column, int Row)
{
    public const int Sides = 6;

    /// <summary>All neighbours, also those beyond the edge of the board.</summary>
    public IEnumerable<Hex> Around => Enumerable.Range(0, Sides).Select(Across);

    /// <summary>The neighbour over a side. The first one is at the upper left, the others follow clockwise.</summary>
    public Hex Across(int side)
    {
        var lower = Column & 1;
        return side switch
        {
            0 => new Hex(Column - 1, Row - 1 + lower),
            1 => new Hex(Column, Row - 1),
            2 => new Hex(Column + 1, Row - 1 + lower),
            3 => new Hex(Column + 1, Row + lower),
            4 => new Hex(Column, Row + 1),
            _ => new Hex(Column - 1, Row + lower),
        };
    }
}
