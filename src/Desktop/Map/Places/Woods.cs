using System.Collections.Concurrent;
using SkiaSharp;

namespace Kestrava.Desktop.Map;

/// <summary>
/// Where trees stand: on the woods of the earth, in groves, clear of towns. The same ones each time; from near there are
/// more of them. Squares of the map are planted when they first come into view.
/// </summary>
internal sealed class Woods(MapShapes shapes)
{
    /// <summary>Trees differ in looks by so many kinds.</summary>
    public const int Kinds = 4;

    // On the plane, between two trees of the coarsest level.
    private const float Distance = 7.5f;

    // Trees on each side of a square.
    private const int SquareSize = 24;

    private const int MostSquares = 4000;
    private const float TownClearing = 15;

    private readonly ConcurrentDictionary<(int Level, int Column, int Row), Tree[]> _squares = [];

    public readonly record struct Tree(SKPoint Place, int Kind);

    /// <param name="area">The part of the plane to be seen.</param>
    /// <param name="level">Each one has twice as many trees along a line as the one before.</param>
    /// <param name="ground">The earth's surface.</param>
    public IEnumerable<Tree[]> In(SKRect area, int level, Ground ground)
    {
        if (_squares.Count > MostSquares)
            _squares.Clear();
        var side = SquareSize * Distance / (1 << level);
        for (var row = (int)MathF.Floor(area.Top / side); row * side < area.Bottom; row++)
        {
            for (var column = (int)MathF.Floor(area.Left / side); column * side < area.Right; column++)
                yield return _squares.GetOrAdd((level, column, row), Plant, ground);
        }
    }

    private Tree[] Plant((int Level, int Column, int Row) square, Ground ground)
    {
        var distance = Distance / (1 << square.Level);
        var trees = new List<Tree>();
        for (var row = square.Row * SquareSize; row < (square.Row + 1) * SquareSize; row++)
        {
            for (var column = square.Column * SquareSize; column < (square.Column + 1) * SquareSize; column++)
            {
                var place = new SKPoint((column + Noise.Chance(column, row, 31)) * distance, (row + Noise.Chance(column, row, 32)) * distance);
                if (Grows(place, ground))
                    trees.Add(new Tree(place, (column * 7 + row) & (Kinds - 1)));
            }
        }
        return [.. trees];
    }

    private bool Grows(SKPoint place, Ground ground)
    {
        var map = MapPlane.ToMap(place);
        var point = Ground.Locate(map);
        var density = ground.SpotAt((int)MathF.Round(point.X), (int)MathF.Round(point.Y)).Woods / 255f;
        if (density < 0.08f)
            return false;
        // Groves of two sizes, the denser the more wood there is.
        var grove = Noise.Hills(place.X / 15, place.Y / 15, 4096, 40) + 0.42f * Noise.Hills(place.X / 5, place.Y / 5, 4096, 41);
        if (grove < MathF.Max(0.2f, 0.78f - 0.6f * density))
            return false;
        return shapes.World.ProvinceAt(map) is > 0 and var province && SKPoint.Distance(shapes.Towns.Place(province), place) > TownClearing;
    }
}
