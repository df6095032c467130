using SkiaSharp;

namespace Kestrava.Desktop.Map;

/// <summary>
/// Writes names of countries anew, small and straight, on the part of their land that is in view: their usual ones lie
/// outside of it or are too large to be read.
/// </summary>
internal sealed class LocalNames(MapShapes shapes, LandGrid grid, IReadOnlyList<int> owners, IReadOnlyList<string> names)
{
    // The share of the view that a country must fill to be named there.
    private const float LeastShare = 0.012f;

    // Of a name's letters, so many must be in view for it to be read.
    private const float ReadableShare = 0.8f;

    // Heights of capitals in units of the interface. A name that was set for another zoom is kept between these.
    private const float SmallestKept = 9;
    private const float LargestKept = 34;

    // From here on, no more names are set anew.
    private const float MostCloseness = 0.9f;

    // What bars, buttons and alarms at the edges of the window may cover, in units of the interface.
    private static readonly SKRect _edges = new(16, 100, 70, 44);

    // What they always cover: a name that stands already may come so near.
    private static readonly SKRect _narrowEdges = new(4, 60, 50, 10);

    // Where the player is asked about land, its lists stand at both sides.
    private static readonly SKRect _besideLists = new(350, 100, 350, 120);

    // What stands around a province's centre: armies reach upwards, the town and its name lie below.
    private static readonly SKRect _aroundCentre = new(-40, -36, 40, 34);

    // Heights of capitals, and the room between letters in the same unit; the first that finds a place is taken.
    private static readonly (float Size, float Spacing)[] _manners = [(24, 1.1f), (24, 0.6f), (18, 0.8f), (14, 0.5f), (11, 0.3f)];

    /// <summary>Whether a name that was set anew still has a fitting size.</summary>
    public static bool Fits(StandingName name, float nearness) => name.Name.Size * nearness is > SmallestKept and < LargestKept;

    /// <param name="view">What is to be seen.</param>
    /// <param name="standing">The usual names that are strong enough to be read.</param>
    /// <param name="isBesideLists">Lists of land cover the sides of the view.</param>
    /// <param name="last">What was set anew before. It stays where that is possible.</param>
    public NamesInView Write(MapView view, IReadOnlyList<StandingName> standing, bool isBesideLists, NamesInView last)
    {
        var free = FreeArea(view, isBesideLists ? _besideLists : _edges);
        var seen = FreeArea(view, isBesideLists ? _besideLists : _narrowEdges);
        var read = standing.Where(name => name.Letters.Count(seen.Contains) > name.Letters.Length * ReadableShare).ToList();
        var named = read.Select(name => name.Name.Country).ToHashSet();
        // From near, each province abroad tells its country.
        var land = view.Closeness > MostCloseness ? [] : FindLand(CellsOf(free), named);
        var written = last.Anew.Where(name => !named.Contains(name.Name.Country) && name.Name.Text == names[name.Name.Country] && Fits(name, view.Nearness) && seen.Contains(name.Box) && IsOwn(CellsOf(name.Box), name.Name.Country)).ToList();
        var letters = read.Concat(written).SelectMany(name => name.Letters).Select(CellsOf).ToList();
        // From afar, armies and towns make room for names.
        List<SKRectI> taken = view.Closeness == 0 ? letters : [.. letters, .. CellsOfCentres(view)];
        foreach (var (country, cells) in land)
        {
            if (!written.Exists(name => name.Name.Country == country) && (Write(country, cells, CellsOf(free), taken, view) ?? Write(country, cells, CellsOf(free), letters, view)) is { } name)
                written.Add(new StandingName(name, SKPoint.Empty, name.Box, [.. name.Boxes]));
        }
        var cut = standing.Select(name => name.Name.Country).Except(named).Except(written.Select(name => name.Name.Country)).ToHashSet();
        return written.SequenceEqual(last.Anew) && cut.SetEquals(last.Cut) ? last : new NamesInView(written, cut);
    }

    private static SKRect FreeArea(MapView view, SKRect edges)
    {
        var (area, unit) = (view.Area, view.Unit);
        return new SKRect(area.Left + edges.Left * unit, area.Top + edges.Top * unit, area.Right - edges.Right * unit, area.Bottom - edges.Bottom * unit);
    }

    /// <summary>The cells of all countries that fill a part of the view and are not named yet.</summary>
    private Dictionary<int, List<Cell>> FindLand(SKRectI view, HashSet<int> named)
    {
        var land = new Dictionary<int, List<Cell>>();
        for (var y = view.Top; y < view.Bottom; y++)
        {
            for (var x = view.Left; x < view.Right; x++)
            {
                if (OwnerAt(x, y) is not (> 0 and var owner) || named.Contains(owner))
                    continue;
                if (!land.TryGetValue(owner, out var own))
                    land[owner] = own = [];
                own.Add(new Cell((short)x, (short)y));
            }
        }
        return land.Where(country => country.Value.Count > view.Width * view.Height * LeastShare).ToDictionary();
    }

    private NamePlace? Write(int country, List<Cell> land, SKRectI view, List<SKRectI> taken, MapView scale)
    {
        var texts = NameText.VersionsOf(names[country]);
        var middle = new SKPoint((float)land.Average(cell => cell.X), (float)land.Average(cell => cell.Y));
        var nearMiddle = land.OrderBy(cell => SKPoint.DistanceSquared(middle, new SKPoint(cell.X, cell.Y))).ToList();
        try
        {
            foreach (var ((height, spacing), text) in _manners.SelectMany(manner => texts.Select(text => (manner, text))))
            {
                var size = height * scale.Unit;
                var length = text.Width * size + text.Gaps * spacing * size;
                var (halfWidth, halfHeight) = ((int)MathF.Ceiling(length / LandGrid.CellSize / 2), (int)MathF.Ceiling(size * (text.Height / 2 + 0.2f) / LandGrid.CellSize));
                foreach (var (x, y) in nearMiddle)
                {
                    var box = new SKRectI(x - halfWidth, y - halfHeight, x + halfWidth + 1, y + halfHeight + 1);
                    if (!view.Contains(box) || taken.Exists(box.IntersectsWith) || !IsOwn(box, country))
                        continue;
                    var place = grid.ToPlane(x, y);
                    return text.Place(country, size, length, spacing * size, distance => (new SKPoint(place.X + distance, place.Y), 0));
                }
            }
            return null;
        }
        finally
        {
            foreach (var text in texts)
                text.Dispose();
        }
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

    private IEnumerable<SKRectI> CellsOfCentres(MapView view)
    {
        foreach (var centre in shapes.Centres)
        {
            var around = SKRect.Create(
                centre.X + _aroundCentre.Left * view.Unit, centre.Y + _aroundCentre.Top * view.Unit, _aroundCentre.Width * view.Unit, _aroundCentre.Height * view.Unit);
            if (around.IntersectsWith(view.Area))
                yield return CellsOf(around);
        }
    }

    private SKRectI CellsOf(SKRect area)
    {
        var (left, top) = grid.CellAt(area.Location);
        var (right, bottom) = grid.CellAt(new SKPoint(area.Right, area.Bottom));
        return new SKRectI(left, top, right + 1, bottom + 1);
    }

    private int OwnerAt(int x, int y) => grid.ProvinceAt(x, y) is > 0 and var province ? owners[province] : 0;
}
