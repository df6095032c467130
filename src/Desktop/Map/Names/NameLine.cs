namespace Kestrava.Desktop.Map;

/// <summary>A gently bent line through the middle of some land.</summary>
internal sealed class NameLine
{
    /// <summary>How much of the free length a name may fill.</summary>
    public const float LengthShare = 0.86f;

    // How much of the free height one line may fill, and two.
    private const float HeightShare = 0.5f;
    private const float HeightShareOfTwo = 0.66f;

    private const int Steps = 48;
    private const float StrongestBend = 0.16f;

    private readonly float _cos;
    private readonly float _sin;
    private readonly float _start;
    private readonly float _step;
    private readonly float _middle;
    private readonly double _a, _b, _c;

    /// <param name="cells">The land.</param>
    /// <param name="angle">The direction of the line where it is not bent.</param>
    public NameLine(ReadOnlySpan<Cell> cells, float angle)
    {
        (_sin, _cos) = MathF.SinCos(angle);
        var (start, end) = (float.MaxValue, float.MinValue);
        foreach (var cell in cells)
        {
            start = Math.Min(start, Along(cell));
            end = Math.Max(end, Along(cell));
        }
        _start = start - 0.5f;
        var length = end + 0.5f - _start;
        _step = length / Steps;
        _middle = _start + length / 2;
        (_a, _b, _c) = FitParabola(cells, length);
    }

    /// <summary>Place and direction at a distance from a point of the line.</summary>
    public (float X, float Y, float Angle) At(float middle, float distance)
    {
        var u = middle + distance / MathF.Sqrt(1 + Slope(middle) * Slope(middle));
        var v = Across(u);
        return (u * _cos - v * _sin, u * _sin + v * _cos, MathF.Atan2(_sin, _cos) + MathF.Atan(Slope(u)));
    }

    /// <summary>The stretch on which the letters can be largest.</summary>
    public NameFit FindRoom(NameText letters, Func<int, int, Footing> look)
    {
        var heights = new float[Steps];
        for (var i = 0; i < Steps; i++)
            heights[i] = FreeHeight(_start + (i + 0.5f) * _step, look);

        var heightShare = (letters.Height > 1 ? HeightShareOfTwo : HeightShare) / letters.Height;
        var best = new NameFit(this, letters, _middle, _step, 0, 0);
        for (var first = 0; first < Steps; first++)
        {
            var height = float.MaxValue;
            for (var last = first; last < Steps; last++)
            {
                height = Math.Min(height, heights[last]);
                var length = (last - first + 1) * _step;
                var size = Math.Min(height * heightShare, length * LengthShare / letters.Width);
                if (size > best.Size || (size == best.Size && length > best.Length))
                    best = new NameFit(this, letters, _start + (first + last + 1) * _step / 2, length, size, 0);
            }
        }
        // Land finer than the grid still gets its name, small and straight across its middle.
        return best.Size > 0 ? best : best with { Length = _step * Steps, Size = _step * Steps * LengthShare / letters.Width / 2 };
    }

    /// <summary>How much of the name would stand on the country's own land.</summary>
    public float ShareOfLand(NameFit fit, Func<int, int, Footing> look)
    {
        var own = 0;
        for (var i = 0; i < Steps; i++)
        {
            var u = fit.Middle + ((i + 0.5f) / Steps - 0.5f) * fit.Length;
            if (LookAt(look, u, Across(u)) == Footing.Own)
                own++;
        }
        return (float)own / Steps;
    }

    private float Along(Cell cell) => cell.X * _cos + cell.Y * _sin;

    private float Across(float u) => (float)(_a + _b * (u - _middle) + _c * (u - _middle) * (u - _middle));

    private float Slope(float u) => (float)(_b + 2 * _c * (u - _middle));

    private float FreeHeight(float u, Func<int, int, Footing> look)
    {
        const float Stride = 0.5f;
        var v = Across(u);
        for (var distance = 0f; ; distance += Stride)
        {
            if (LookAt(look, u, v + distance) == Footing.Taken || LookAt(look, u, v - distance) == Footing.Taken)
                return distance * 2;
        }
    }

    private Footing LookAt(Func<int, int, Footing> look, float u, float v) =>
        look((int)MathF.Round(u * _cos - v * _sin), (int)MathF.Round(u * _sin + v * _cos));

    /// <summary>The parabola nearest to all cells: a + b u + c u².</summary>
    private (double A, double B, double C) FitParabola(ReadOnlySpan<Cell> cells, float length)
    {
        double n = cells.Length, u1 = 0, u2 = 0, u3 = 0, u4 = 0, v0 = 0, v1 = 0, v2 = 0;
        foreach (var cell in cells)
        {
            double u = Along(cell) - _middle;
            double v = -cell.X * _sin + cell.Y * _cos;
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
