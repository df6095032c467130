using SkiaSharp;

namespace Kestrava.Desktop.Map;

/// <summary>
/// What grows and lies on the land, as seen from space. The picture shows the sea black, has blurred coasts and lacks
/// small islands; there the colours of the nearest land go on.
/// </summary>
internal sealed class LandCover
{
    private const int DarkestLand = 30;

    private readonly uint[] _colours;
    private readonly int _rows;

    public LandCover(SKPixmap picture)
    {
        _colours = picture.GetPixelSpan<uint>().ToArray();
        _rows = picture.Height;
        SpreadOverSea();
    }

    public SKColor this[int column, int row] => new(_colours[row * Ground.Columns + column]);

    private void SpreadOverSea()
    {
        var isKnown = new bool[_colours.Length];
        Parallel.For(0, _rows, row =>
        {
            for (var column = 0; column < Ground.Columns; column++)
                isKnown[At(column, row)] = IsInland(column, row);
        });
        var queue = new Queue<int>();
        for (var i = 0; i < isKnown.Length; i++)
        {
            if (isKnown[i])
                queue.Enqueue(i);
        }
        while (queue.TryDequeue(out var place))
        {
            var (row, column) = Math.DivRem(place, Ground.Columns);
            Reach(At(column - 1, row), place);
            Reach(At(column + 1, row), place);
            Reach(At(column, row - 1), place);
            Reach(At(column, row + 1), place);
        }

        void Reach(int next, int from)
        {
            if (isKnown[next])
                return;
            isKnown[next] = true;
            _colours[next] = _colours[from];
            queue.Enqueue(next);
        }
    }

    /// <summary>Beside the sea, colours are mixed with its black.</summary>
    private bool IsInland(int column, int row) =>
        IsLand(column, row) && IsLand(column - 1, row) && IsLand(column + 1, row) && IsLand(column, row - 1) && IsLand(column, row + 1);

    private bool IsLand(int column, int row)
    {
        var colour = new SKColor(_colours[At(column, row)]);
        return colour.Red + colour.Green + colour.Blue >= DarkestLand;
    }

    private int At(int column, int row) => Math.Clamp(row, 0, _rows - 1) * Ground.Columns + (column & (Ground.Columns - 1));
}
