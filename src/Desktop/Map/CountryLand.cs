namespace Kestrava.Desktop.Map;

/// <summary>The land of each country on the grid, in connected pieces.</summary>
internal sealed class CountryLand
{
    private readonly LandGrid _grid;
    private readonly ushort[] _owners;

    public CountryLand(LandGrid grid, IReadOnlyList<int> owners, int countries)
    {
        _grid = grid;
        _owners = new ushort[grid.Provinces.Length];
        for (var i = 0; i < _owners.Length; i++)
        {
            if (grid.Provinces[i] != 0)
                _owners[i] = (ushort)owners[grid.Provinces[i]];
        }
        Islands = [.. Enumerable.Range(0, countries).Select(_ => new List<List<(int X, int Y)>>())];
        FindIslands();
    }

    /// <summary>For each country its pieces, each as a list of cells.</summary>
    public IReadOnlyList<List<List<(int X, int Y)>>> Islands { get; }

    /// <summary>The country that holds a cell; 0 is water, -1 lies outside of the map.</summary>
    public int Owner((int X, int Y) cell) =>
        cell.X < 0 || cell.Y < 0 || cell.X >= LandGrid.Columns || cell.Y >= _grid.Rows ? -1 : _owners[cell.Y * LandGrid.Columns + cell.X];

    private void FindIslands()
    {
        var isSeen = new bool[_owners.Length];
        var open = new Stack<(int X, int Y)>();
        for (var start = 0; start < _owners.Length; start++)
        {
            if (_owners[start] == 0 || isSeen[start])
                continue;
            var island = new List<(int X, int Y)>();
            isSeen[start] = true;
            open.Push((start % LandGrid.Columns, start / LandGrid.Columns));
            while (open.TryPop(out var cell))
            {
                island.Add(cell);
                foreach (var next in ((int X, int Y)[])[(cell.X + 1, cell.Y), (cell.X - 1, cell.Y), (cell.X, cell.Y + 1), (cell.X, cell.Y - 1)])
                {
                    var index = next.Y * LandGrid.Columns + next.X;
                    if (Owner(next) != _owners[start] || isSeen[index])
                        continue;
                    isSeen[index] = true;
                    open.Push(next);
                }
            }
            Islands[_owners[start]].Add(island);
        }
    }
}
