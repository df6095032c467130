namespace Kestrava.Desktop.Map;

/// <summary>The dunes of flat deserts, as light and shadow: long crests across the wind. It repeats without a seam.</summary>
internal static class DuneTile
{
    private const int Size = FieldTile.Size;
    private const int Period = 6;
    private const float Contrast = 260;

    /// <inheritdoc cref="FieldTile.Make"/>
    public static sbyte[] Make()
    {
        var light = new sbyte[Size * Size];
        Parallel.For(0, Size, y =>
        {
            for (var x = 0; x < Size; x++)
            {
                var slope = HeightAt(x + 1, y + 1) - HeightAt(x - 1, y - 1);
                light[y * Size + x] = (sbyte)Math.Clamp(slope * Contrast, -127, 127);
            }
        });
        return light;
    }

    private static float HeightAt(float x, float y)
    {
        var (across, down) = (x / Size, y / Size);
        var bend = 0.03f * Noise.Hills(across * 4, down * 4, 4, 61);
        // Three times as long as broad, and slanted: by whole periods, so that the edges still meet.
        var (along, over) = ((across + bend) * Period, (down + bend) * 3 * Period - (across + bend) * Period);
        return 1 - MathF.Abs(Noise.Hills(along, over, Period, 62)) * 1.6f;
    }

    /// <summary>Seas of sand lie apart from each other.</summary>
    /// <inheritdoc cref="FieldTile.PresenceAt"/>
    public static float PresenceAt(float x, float y) => Math.Clamp((Noise.Hills(x * 3, y * 3, Noise.Endless, 63) + 0.25f) * 3, 0, 1);
}
