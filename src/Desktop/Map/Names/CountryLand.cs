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
        Islands = [.. Enumerable.Range(0, countries).Select(_ => new List<ArraySegment<Cell>>())];
        FindIslands();
    }

    /// <summary>For each country the cells of its pieces.</summary>
    public IReadOnlyList<List<ArraySegment<Cell>>> Islands { get; }

    /// <summary>The country that holds a cell; 0 is water, -1 lies outside of the map.</summary>
    public int Owner(int x, int y) =>
        x < 0 || y < 0 || x >= LandGrid.Columns || y >= _grid.Rows ? -1 : _owners[y * LandGrid.Columns + x];

    /// <summary>All cells of land lie in one array, island by island: a million of them, looked for again and again in a war.</summary>
    private void FindIslands()
    {
        var cells = new Cell[_owners.Length - _owners.AsSpan().Count((ushort)0)];
        var isFound = new bool[_owners.Length];
        var count = 0;
        for (var start = 0; start < _owners.Length; start++)
        {
            var country = _owners[start];
            if (country == 0 || isFound[start])
                continue;
            var first = count;
            Add(country, start % LandGrid.Columns, start / LandGrid.Columns);
            // The island grows while it is walked through.
            for (var i = first; i < count; i++)
            {
                var (x, y) = cells[i];
                Add(country, x + 1, y);
                Add(country, x - 1, y);
                Add(country, x, y + 1);
                Add(country, x, y - 1);
            }
            Islands[country].Add(new ArraySegment<Cell>(cells, first, count - first));
        }

        void Add(int country, int x, int y)
        {
            var index = y * LandGrid.Columns + x;
            if (Owner(x, y) != country || isFound[index])
                return;
            isFound[index] = true;
            cells[count++] = new Cell((short)x, (short)y);
        }
    }
}
