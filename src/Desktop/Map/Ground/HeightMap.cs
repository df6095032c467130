namespace Kestrava.Desktop.Map;

/// <summary>The heights of the earth in steps of 25 m, and what they say about slopes.</summary>
internal sealed class HeightMap
{
    private readonly float[] _heights;
    private readonly float[] _means;
    private readonly float[] _smoothed;
    private readonly float[] _ranges;

    public HeightMap(float[] heights, int rows)
    {
        _heights = heights;
        Rows = rows;
        _means = new float[heights.Length];
        _smoothed = new float[heights.Length];
        _ranges = new float[heights.Length];
        Parallel.For(0, rows, SmoothRow);
    }

    public int Rows { get; }

    /// <summary>Without the terraces that steps of 25 m would make of a plain.</summary>
    public float Height(int x, int y) => _smoothed[At(x, y)];

    /// <summary>How much heights differ between a point and those next to it.</summary>
    public float Range(int x, int y) => _ranges[At(x, y)];

    /// <summary>How steeply the ground faces the light, which comes from the north-west; valleys get a little less of it.</summary>
    /// <param name="x">The column.</param>
    /// <param name="y">The row.</param>
    /// <param name="narrowing">How much shorter a step to the east is here than at the equator.</param>
    public float Light(int x, int y, float narrowing)
    {
        var slope = (Height(x + 1, y) - Height(x - 1, y)) / narrowing + (Height(x, y + 1) - Height(x, y - 1)) * 1.2f;
        return slope * 0.5f + (Height(x, y) - _means[At(x, y)]) * 0.35f;
    }

    private void SmoothRow(int y)
    {
        for (var x = 0; x < Ground.Columns; x++)
        {
            var (sum, lowest, highest) = (0f, float.MaxValue, float.MinValue);
            for (var j = -2; j <= 2; j++)
            {
                for (var i = -2; i <= 2; i++)
                {
                    var height = _heights[At(x + i, y + j)];
                    sum += height;
                    if (Math.Abs(i) > 1 || Math.Abs(j) > 1)
                        continue;
                    lowest = Math.Min(lowest, height);
                    highest = Math.Max(highest, height);
                }
            }
            var (index, mean, range) = (At(x, y), sum / 25, highest - lowest);
            _means[index] = mean;
            _ranges[index] = range;
            _smoothed[index] = mean + (_heights[index] - mean) * Math.Clamp((range - 1) / 8, 0, 1);
        }
    }

    /// <summary>East and west meet; beyond the first and the last row lies the same again.</summary>
    private int At(int x, int y) => Math.Clamp(y, 0, Rows - 1) * Ground.Columns + (x & (Ground.Columns - 1));
}
