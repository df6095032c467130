using System.Collections.Concurrent;
using SkiaSharp;

namespace Kestrava.Desktop.Map;

/// <summary>
/// Names of countries that are too large for the view, written anew and small between the towns in sight. Each belongs
/// to a fixed square of the map, so that none jumps while the map moves.
/// </summary>
internal sealed class LocalNames(MapShapes shapes, LandGrid grid, IReadOnlyList<int> owners, IReadOnlyList<string> names)
{
    // In units of the interface: a view always holds most of a square.
    private const float SquareWidth = 860;
    private const float SquareHeight = 500;

    // The share of a square that a country must own to be named there.
    private const float LeastShare = 0.12f;

    // What stands around a province's centre: armies reach upwards, the town and its name lie below.
    private static readonly SKRect _aroundCentre = new(-40, -36, 40, 34);

    // Heights of capitals, and the room between letters in the same unit; the first that finds a place is taken.
    private static readonly (float Size, float Spacing)[] _manners = [(24, 1.6f), (24, 0.8f), (18, 0.9f), (14, 0.5f)];

    private readonly ConcurrentDictionary<(int Step, int Column, int Row), IReadOnlyList<NamePlace>> _squares = [];

    /// <summary>The names in all squares that a part of the plane touches.</summary>
    /// <param name="area">The part.</param>
    /// <param name="step">The step of the zoom.</param>
    /// <param name="nearness">The nearness at that step.</param>
    public IEnumerable<NamePlace> In(SKRect area, int step, float nearness)
    {
        var (width, height) = (SquareWidth / nearness, SquareHeight / nearness);
        for (var row = (int)MathF.Floor(area.Top / height); row * height < area.Bottom; row++)
        {
            for (var column = (int)MathF.Floor(area.Left / width); column * width < area.Right; column++)
            {
                var square = SKRect.Create(column * width, row * height, width, height);
                foreach (var name in _squares.GetOrAdd((step, column, row), _ => Plan(square, nearness)))
                    yield return name;
            }
        }
    }

    private IReadOnlyList<NamePlace> Plan(SKRect square, float nearness)
    {
        var (left, top) = grid.CellAt(square.Location);
        var (right, bottom) = grid.CellAt(new SKPoint(square.Right, square.Bottom));
        var cells = new SKRectI(left, top, right, bottom);
        var land = new Dictionary<int, List<Cell>>();
        for (var y = top; y < bottom; y++)
        {
            for (var x = left; x < right; x++)
            {
                if (OwnerAt(x, y) is not (> 0 and var owner))
                    continue;
                if (!land.TryGetValue(owner, out var own))
                    land[owner] = own = [];
                own.Add(new Cell((short)x, (short)y));
            }
        }
        var least = cells.Width * cells.Height * LeastShare;
        var centres = CellsOfCentres(cells, nearness);
        return [.. land.Where(country => country.Value.Count > least).Select(country => Write(country.Key, country.Value, cells, centres, nearness)).OfType<NamePlace>()];
    }

    private NamePlace? Write(int country, List<Cell> land, SKRectI square, List<SKRectI> centres, float nearness)
    {
        using var text = NameText.OneLine(names[country]);
        var middle = new SKPoint((float)land.Average(cell => cell.X), (float)land.Average(cell => cell.Y));
        var nearMiddle = land.OrderBy(cell => SKPoint.DistanceSquared(middle, new SKPoint(cell.X, cell.Y))).ToList();
        foreach (var (height, spacing) in _manners)
        {
            var size = height / nearness;
            var length = text.Width * size + text.Gaps * spacing * size;
            var (halfWidth, halfHeight) = ((int)MathF.Ceiling(length / LandGrid.CellSize / 2), (int)MathF.Ceiling(size * 0.7f / LandGrid.CellSize));
            foreach (var (x, y) in nearMiddle)
            {
                var box = new SKRectI(x - halfWidth, y - halfHeight, x + halfWidth + 1, y + halfHeight + 1);
                if (!square.Contains(box) || centres.Exists(box.IntersectsWith) || !IsOwn(box, country))
                    continue;
                var place = grid.ToPlane(x, y);
                return text.Place(country, size, length, spacing * size, distance => (new SKPoint(place.X + distance, place.Y), 0));
            }
        }
        return null;
    }

    private bool IsOwn(SKRectI box, int country)
    {
        for (var y = box.Top; y < box.Bottom; y++)
        {
            for (var x = box.Left; x < box.Right; x++)
            {
                if (OwnerAt(x, y) != country)
                    return false;
            }
        }
        return true;
    }

    private List<SKRectI> CellsOfCentres(SKRectI square, float nearness)
    {
        var taken = new List<SKRectI>();
        foreach (var centre in shapes.Centres)
        {
            var (left, top) = grid.CellAt(new SKPoint(centre.X + _aroundCentre.Left / nearness, centre.Y + _aroundCentre.Top / nearness));
            var (right, bottom) = grid.CellAt(new SKPoint(centre.X + _aroundCentre.Right / nearness, centre.Y + _aroundCentre.Bottom / nearness));
            var box = new SKRectI(left, top, right + 1, bottom + 1);
            if (box.IntersectsWith(square))
                taken.Add(box);
        }
        return taken;
    }

    private int OwnerAt(int x, int y) => grid.ProvinceAt(x, y) is > 0 and var province ? owners[province] : 0;
}
