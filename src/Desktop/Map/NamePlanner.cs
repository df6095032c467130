using SkiaSharp;

namespace Kestrava.Desktop.Map;

/// <summary>
/// Finds for each country the place where its name can stand largest: along the axis of its land, bent with it, and
/// clear of other countries. Runs anew in the background whenever land changes hands.
/// </summary>
internal sealed class NamePlanner(MapShapes shapes)
{
    // How much of the free height capitals may fill, and how much of the free length the whole name.
    private const float HeightShare = 0.5f;
    private const float LengthShare = 0.86f;
    private const float WidestSpacing = 1.1f;

    // Islands below this share of the largest do not pull the name off it.
    private const float SmallestIsland = 0.08f;

    // A name over the sea between islands, or a steep one, must be this much larger to be preferred.
    private const float ScoreOverSea = 0.75f;
    private const float ScorePerRadian = 0.5f;

    private readonly Lazy<LandGrid> _grid = new(() => new LandGrid(shapes));

    /// <param name="owners">The country of each province.</param>
    /// <param name="names">The name of each country.</param>
    /// <returns>The places of all names, the largest first.</returns>
    public IReadOnlyList<NamePlace> Plan(IReadOnlyList<int> owners, IReadOnlyList<string> names)
    {
        var land = new CountryLand(_grid.Value, owners, names.Count);
        var places = new NamePlace?[names.Count];
        Parallel.For(1, names.Count, country =>
        {
            if (land.Islands[country].Count > 0 && names[country].Length > 0)
                places[country] = Place(country, names[country], land);
        });
        return [.. places.OfType<NamePlace>().OrderByDescending(place => place.Size)];
    }

    private NamePlace Place(int country, string name, CountryLand land)
    {
        using var letters = new Lettering(name.ToUpperInvariant());
        var islands = land.Islands[country].OrderByDescending(island => island.Count).ToList();
        var mainland = islands[0];
        var best = FindBest(mainland, letters, cell => land.Owner(cell) == country ? Ground.Own : Ground.Taken);

        var all = islands.Where(island => island.Count >= mainland.Count * SmallestIsland).ToList();
        if (all.Count > 1)
        {
            var overSea = FindBest([.. all.SelectMany(island => island)], letters, cell =>
                land.Owner(cell) == country ? Ground.Own : land.Owner(cell) == 0 ? Ground.Sea : Ground.Taken);
            if (overSea.Score * ScoreOverSea > best.Score)
                best = overSea;
        }
        return Write(country, letters, best);
    }

    private static Fit FindBest(List<(int X, int Y)> cells, Lettering letters, Func<(int X, int Y), Ground> look)
    {
        var axis = AxisOf(cells);
        var best = new Fit();
        foreach (var angle in new[] { 0, axis / 2, axis })
        {
            var fit = NameLine.Through(cells, angle).FindRoom(letters, look);
            var score = fit.Size * fit.Line!.ShareOfLand(fit, look) * (1 - Math.Abs(angle) * ScorePerRadian);
            if (best.Line is null || score > best.Score)
                best = fit with { Score = score };
        }
        return best;
    }

    /// <summary>The direction in which the land is longest, between -90 and 90 degrees.</summary>
    private static float AxisOf(List<(int X, int Y)> cells)
    {
        var middleX = cells.Average(cell => cell.X);
        var middleY = cells.Average(cell => cell.Y);
        double xx = 0, yy = 0, xy = 0;
        foreach (var (x, y) in cells)
        {
            xx += (x - middleX) * (x - middleX);
            yy += (y - middleY) * (y - middleY);
            xy += (x - middleX) * (y - middleY);
        }
        return (float)(Math.Atan2(2 * xy, xx - yy) / 2);
    }

    private NamePlace Write(int country, Lettering letters, Fit fit)
    {
        var grid = _grid.Value;
        var spacing = letters.Gaps == 0
            ? 0
            : Math.Clamp((fit.Length * LengthShare - letters.Width * fit.Size) / letters.Gaps, 0, fit.Size * WidestSpacing);
        var outlines = letters.Place(fit.Size * LandGrid.CellSize, spacing * LandGrid.CellSize, distance =>
        {
            var (x, y, angle) = fit.Line!.At(fit.Middle, distance / LandGrid.CellSize);
            return (grid.ToPlane(x, y), angle);
        });
        return new NamePlace(country, outlines, fit.Size * LandGrid.CellSize);
    }

    internal enum Ground
    {
        Own,
        Sea,
        Taken,
    }

    /// <summary>A stretch of a line that is free for a name. Lengths are in cells of the grid.</summary>
    internal readonly record struct Fit(NameLine? Line, float Middle, float Length, float Size, float Score);

    /// <summary>A gently bent line through the middle of some land.</summary>
    internal sealed class NameLine
    {
        private const int Steps = 48;
        private const float StrongestBend = 0.16f;

        private readonly float _cos;
        private readonly float _sin;
        private readonly float _start;
        private readonly float _step;
        private readonly float _middle;
        private readonly double _a, _b, _c;

        private NameLine(List<(int X, int Y)> cells, float angle)
        {
            (_sin, _cos) = MathF.SinCos(angle);
            var along = cells.Select(cell => cell.X * _cos + cell.Y * _sin).ToArray();
            _start = along.Min() - 0.5f;
            var length = along.Max() + 0.5f - _start;
            _step = length / Steps;
            _middle = _start + length / 2;
            (_a, _b, _c) = FitParabola(cells, along, length);
        }

        public static NameLine Through(List<(int X, int Y)> cells, float angle) => new(cells, angle);

        /// <summary>Place and direction at a distance from a point of the line.</summary>
        public (float X, float Y, float Angle) At(float middle, float distance)
        {
            var u = middle + distance / MathF.Sqrt(1 + Slope(middle) * Slope(middle));
            var v = Across(u);
            return (u * _cos - v * _sin, u * _sin + v * _cos, MathF.Atan2(_sin, _cos) + MathF.Atan(Slope(u)));
        }

        /// <summary>The stretch on which the letters can be largest.</summary>
        public Fit FindRoom(Lettering letters, Func<(int X, int Y), Ground> look)
        {
            var heights = new float[Steps];
            for (var i = 0; i < Steps; i++)
                heights[i] = FreeHeight(_start + (i + 0.5f) * _step, look);

            var best = new Fit(this, _middle, _step, 0, 0);
            for (var first = 0; first < Steps; first++)
            {
                var height = float.MaxValue;
                for (var last = first; last < Steps; last++)
                {
                    height = Math.Min(height, heights[last]);
                    var length = (last - first + 1) * _step;
                    var size = Math.Min(height * HeightShare, length * LengthShare / letters.Width);
                    if (size > best.Size || (size == best.Size && length > best.Length))
                        best = new Fit(this, _start + (first + last + 1) * _step / 2, length, size, 0);
                }
            }
            // Land finer than the grid still gets its name, small and straight across its middle.
            return best.Size > 0 ? best : best with { Length = _step * Steps, Size = _step * Steps * LengthShare / letters.Width / 2 };
        }

        /// <summary>How much of the name would stand on the country's own land.</summary>
        public float ShareOfLand(Fit fit, Func<(int X, int Y), Ground> look)
        {
            var own = 0;
            for (var i = 0; i < Steps; i++)
            {
                var u = fit.Middle + ((i + 0.5f) / Steps - 0.5f) * fit.Length;
                if (look(CellAt(u, Across(u))) == Ground.Own)
                    own++;
            }
            return (float)own / Steps;
        }

        private float Across(float u) => (float)(_a + _b * (u - _middle) + _c * (u - _middle) * (u - _middle));

        private float Slope(float u) => (float)(_b + 2 * _c * (u - _middle));

        private float FreeHeight(float u, Func<(int X, int Y), Ground> look)
        {
            const float Stride = 0.5f;
            var v = Across(u);
            for (var distance = 0f; ; distance += Stride)
            {
                if (look(CellAt(u, v + distance)) == Ground.Taken || look(CellAt(u, v - distance)) == Ground.Taken)
                    return distance * 2;
            }
        }

        private (int X, int Y) CellAt(float u, float v) =>
            ((int)MathF.Round(u * _cos - v * _sin), (int)MathF.Round(u * _sin + v * _cos));

        /// <summary>The parabola nearest to all cells: a + b u + c u².</summary>
        private (double A, double B, double C) FitParabola(List<(int X, int Y)> cells, float[] along, float length)
        {
            double n = cells.Count, u1 = 0, u2 = 0, u3 = 0, u4 = 0, v0 = 0, v1 = 0, v2 = 0;
            for (var i = 0; i < cells.Count; i++)
            {
                double u = along[i] - _middle;
                double v = -cells[i].X * _sin + cells[i].Y * _cos;
                u1 += u;
                u2 += u * u;
                u3 += u * u * u;
                u4 += u * u * u * u;
                v0 += v;
                v1 += v * u;
                v2 += v * u * u;
            }
            var determinant = n * (u2 * u4 - u3 * u3) - u1 * (u1 * u4 - u2 * u3) + u2 * (u1 * u3 - u2 * u2);
            if (Math.Abs(determinant) < 1e-6 || length < 4)
                return (v0 / n, 0, 0);
            var c = (n * (u2 * v2 - u3 * v1) - u1 * (u1 * v2 - u2 * v1) + v0 * (u1 * u3 - u2 * u2)) / determinant;
            // A strong bend would be hard to read; the rest is evened out by a straight line.
            var limit = StrongestBend * 4 / length;
            c = Math.Clamp(c, -limit, limit);
            var spread = n * u2 - u1 * u1;
            var b = (n * (v1 - c * u3) - u1 * (v0 - c * u2)) / spread;
            return ((v0 - c * u2 - b * u1) / n, b, c);
        }
    }
}
