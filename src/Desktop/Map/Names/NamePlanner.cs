using Kestrava.Game.Map;

namespace Kestrava.Desktop.Map;

/// <summary>
/// Finds for each country the place where its name can stand largest: along the axis of its land, bent with it, and
/// clear of other countries. Runs anew in the background whenever land changes hands.
/// </summary>
internal sealed class NamePlanner(MapShapes shapes)
{
    // Between letters, in heights of capitals.
    private const float WidestSpacing = 1.1f;

    // Islands below this share of the largest do not pull the name off it.
    private const float SmallestIsland = 0.08f;

    // A name over the sea between islands must be this much larger to be preferred, and so must one in two lines.
    private const float ScoreOverSea = 0.75f;
    private const float ScoreOfTwoLines = 0.85f;
    private const float ScorePerRadian = 0.5f;

    private readonly Lazy<LandGrid> _grid = new(() => new LandGrid(shapes));

    public CountryNames Plan(MapSnapshot map)
    {
        var (owners, names) = (map.Owners, map.CountryNames);
        var land = new CountryLand(_grid.Value, owners, names.Count);
        var places = new NamePlace?[names.Count];
        Parallel.For(1, names.Count, country =>
        {
            if (land.Islands[country].Count > 0 && names[country].Length > 0)
                places[country] = Place(country, names[country], land, IslandsOf(country, land, map.Motherlands));
        });
        return new CountryNames(shapes, owners, new LocalNames(shapes, _grid.Value, owners, names), [.. places.OfType<NamePlace>().OrderByDescending(place => place.Size)]);
    }

    /// <summary>The islands on which a country's name may stand, the largest first: its colonies only if it has no home.</summary>
    private List<ArraySegment<Cell>> IslandsOf(int country, CountryLand land, IReadOnlyList<int> motherlands)
    {
        var islands = land.Islands[country];
        var home = islands.Where(island => island.Any(cell => motherlands[_grid.Value.ProvinceAt(cell.X, cell.Y)] == country)).ToList();
        return [.. (home.Count > 0 ? home : islands).OrderByDescending(island => island.Count)];
    }

    private NamePlace Place(int country, string name, CountryLand land, IReadOnlyList<ArraySegment<Cell>> islands)
    {
        var texts = NameText.VersionsOf(name);
        var mainland = islands[0];
        var best = FindBest(mainland, texts, (x, y) => land.Owner(x, y) == country ? Footing.Own : Footing.Taken);

        var all = islands.Where(island => island.Count >= mainland.Count * SmallestIsland).ToList();
        if (all.Count > 1)
        {
            var overSea = FindBest([.. all.SelectMany(island => island)], texts, (x, y) =>
                land.Owner(x, y) == country ? Footing.Own : land.Owner(x, y) == 0 ? Footing.Sea : Footing.Taken);
            if (overSea.Score * ScoreOverSea > best.Score)
                best = overSea;
        }
        var written = best.Write(country, _grid.Value, WidestSpacing);
        foreach (var text in texts)
            text.Dispose();
        return written;
    }

    private static NameFit FindBest(ReadOnlySpan<Cell> cells, IReadOnlyList<NameText> texts, Func<int, int, Footing> look)
    {
        var axis = AxisOf(cells);
        NameFit? best = null;
        foreach (var angle in new[] { 0, axis / 2, axis })
        {
            var line = new NameLine(cells, angle);
            foreach (var text in texts)
            {
                var fit = line.FindRoom(text, look);
                var score = fit.Size * line.ShareOfLand(fit, look) * (1 - Math.Abs(angle) * ScorePerRadian) * (text.Height > 1 ? ScoreOfTwoLines : 1);
                if (best is null || score > best.Value.Score)
                    best = fit with { Score = score };
            }
        }
        return best!.Value;
    }

    /// <summary>The direction in which the land is longest, between -90 and 90 degrees.</summary>
    private static float AxisOf(ReadOnlySpan<Cell> cells)
    {
        double middleX = 0, middleY = 0;
        foreach (var (x, y) in cells)
        {
            middleX += x;
            middleY += y;
        }
        middleX /= cells.Length;
        middleY /= cells.Length;
        double xx = 0, yy = 0, xy = 0;
        foreach (var (x, y) in cells)
        {
            xx += (x - middleX) * (x - middleX);
            yy += (y - middleY) * (y - middleY);
            xy += (x - middleX) * (y - middleY);
        }
        return (float)(Math.Atan2(2 * xy, xx - yy) / 2);
    }
}
