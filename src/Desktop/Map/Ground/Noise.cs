namespace Kestrava.Desktop.Map;

/// <summary>Chance that is the same each time: where a tree stands and how a ridge runs depends on the place alone.</summary>
internal static class Noise
{
    /// <summary>The period of hills that need not repeat.</summary>
    public const int Endless = 1 << 20;

    private const int Directions = 4096;

    private static readonly (float X, float Y)[] _directions =
        [.. Enumerable.Range(0, Directions).Select(i => (MathF.Cos(i * MathF.Tau / Directions), MathF.Sin(i * MathF.Tau / Directions)))];

    /// <summary>A number from 0 to 1 for a place and a purpose.</summary>
    public static float Chance(int x, int y, int purpose)
    {
        unchecked
        {
            var hash = (uint)(x * 374761393 + y * 668265263 + purpose * 1442695041);
            hash = (hash ^ (hash >> 13)) * 1274126177;
            hash ^= hash >> 16;
            return (hash & 0xFFFFFF) / (float)0x1000000;
        }
    }

    /// <summary>Soft hills and hollows between about -0.7 and 0.7, one to each unit.</summary>
    /// <param name="x">The place.</param>
    /// <param name="y">The place.</param>
    /// <param name="period">After so many units it repeats without a seam.</param>
    /// <param name="purpose">Another one gives other hills.</param>
    public static float Hills(float x, float y, int period, int purpose)
    {
        var (left, top) = ((int)MathF.Floor(x), (int)MathF.Floor(y));
        var (across, down) = (Ease(x - left), Ease(y - top));
        var upper = Slope(left, top) * (1 - across) + Slope(left + 1, top) * across;
        var lower = Slope(left, top + 1) * (1 - across) + Slope(left + 1, top + 1) * across;
        return upper * (1 - down) + lower * down;

        float Slope(int column, int row)
        {
            var (slopeX, slopeY) = _directions[(int)(Chance(Wrap(column, period), Wrap(row, period), purpose) * Directions)];
            return slopeX * (x - column) + slopeY * (y - row);
        }
    }

    private static int Wrap(int index, int period) => index >= 0 && index < period ? index : (index % period + period) % period;

    private static float Ease(float share) => share * share * share * (share * (share * 6 - 15) + 10);
}
