namespace Kestrava.Desktop.Map;

/// <summary>
/// Light and shadow of mountain ridges, finer than the known heights tell. It repeats without a seam, and shows the
/// same ground at each resolution; a finer one only has more of it.
/// </summary>
internal sealed class RidgeTile
{
    /// <summary>Units of the drawn plane after which it repeats.</summary>
    public const int Period = 128;

    private const int CoarsestRidges = 6;

    /// <param name="resolution">Points per unit of the plane: a power of two.</param>
    public RidgeTile(int resolution)
    {
        Resolution = resolution;
        Size = Period * resolution;
        Light = Shade(MakeHeights());
    }

    public int Resolution { get; }

    /// <summary>Points on each side.</summary>
    public int Size { get; }

    /// <summary>How each point is lit, row by row: -127 is dark, 127 bright.</summary>
    public sbyte[] Light { get; }

    private float[] MakeHeights()
    {
        var heights = new float[Size * Size];
        var octaves = 3 + (int)MathF.Log2(Resolution);
        Parallel.For(0, Size, y =>
        {
            for (var x = 0; x < Size; x++)
                heights[y * Size + x] = HeightAt((float)x / Size, (float)y / Size, octaves);
        });
        return heights;
    }

    private static float HeightAt(float x, float y, int octaves)
    {
        // Bent a little, ridges do not run in circles.
        const float Bend = 0.035f;
        var (bentX, bentY) = (x + Bend * Noise.Hills(x * 5, y * 5, 5, 91), y + Bend * Noise.Hills(x * 5, y * 5, 5, 92));
        var (height, share, room, period) = (0f, 1f, 1f, CoarsestRidges);
        for (var octave = 0; octave < octaves; octave++, period *= 2, share *= 0.46f)
        {
            // Sharp ridges, with side valleys on their slopes alone.
            var ridge = 1 - MathF.Min(1, MathF.Abs(Noise.Hills(bentX * period, bentY * period, period, 11 + octave)) * 1.5f);
            height += ridge * share * room;
            room = Math.Clamp(room * ridge * 1.6f, 0, 1);
        }
        return height;
    }

    private sbyte[] Shade(float[] heights)
    {
        var light = new sbyte[heights.Length];
        Parallel.For(0, Size, y =>
        {
            for (var x = 0; x < Size; x++)
            {
                var slope = Height(x + 1, y) - Height(x - 1, y) + (Height(x, y + 1) - Height(x, y - 1)) * 1.2f;
                var steepness = slope * Resolution * 3.2f;
                light[y * Size + x] = (sbyte)(127 * steepness / (0.9f + MathF.Abs(steepness)));
            }
        });
        return light;

        float Height(int x, int y) => heights[(y & (Size - 1)) * Size + (x & (Size - 1))];
    }
}
