namespace Kestrava.Desktop.Map;

/// <summary>The patchwork of fields on flat land, as light and shadow. It repeats without a seam.</summary>
internal static class FieldTile
{
    /// <summary>Points on each side.</summary>
    public const int Size = 256;

    private const int Fields = 22;
    private const float HedgeWidth = 0.055f;
    private const float Lean = 0.35f;
    private const float Contrast = 1.6f;

    /// <summary>How each point is lit, row by row: -127 is dark, 127 bright.</summary>
    public static sbyte[] Make()
    {
        var light = new sbyte[Size * Size];
        Parallel.For(0, Size, y =>
        {
            for (var x = 0; x < Size; x++)
            {
                // Four looks at each point keep hedges smooth.
                var sum = LightAt(x, y) + LightAt(x + 0.5f, y) + LightAt(x, y + 0.5f) + LightAt(x + 0.5f, y + 0.5f);
                light[y * Size + x] = (sbyte)Math.Clamp(sum / 4 * 255 * Contrast, -127, 127);
            }
        });
        return light;
    }

    /// <summary>
    /// How much of the fields there are at a place, from 0 to 1: farmland lies in groups, with open country between them.
    /// This is no part of the tile, so that nobody sees it repeat.
    /// </summary>
    /// <param name="x">The place, in tiles.</param>
    /// <param name="y">The place, in tiles.</param>
    public static float PresenceAt(float x, float y) => Math.Clamp((Noise.Hills(x * 4, y * 4, Noise.Endless, 77) + 0.12f) * 5, 0, 1);

    private static float LightAt(float x, float y)
    {
        var (across, down) = (x / Size * Fields, y / Size * Fields);
        var (nearest, hedge) = FindField(across, down);
        if (hedge < HedgeWidth)
            return -0.16f;
        var tone = Noise.Chance(nearest.Column, nearest.Row, 7) * 2 - 1;
        var furrows = Noise.Chance(nearest.Column, nearest.Row, 8) switch
        {
            > 0.72f => 0.05f * MathF.Sin((across + down * Lean) * 26),
            > 0.45f => 0.05f * MathF.Sin((down - across * Lean) * 26),
            _ => 0,
        };
        return tone * 0.13f + furrows;
    }

    /// <summary>The field at a point, and how far its hedge is.</summary>
    private static ((int Column, int Row) Field, float ToHedge) FindField(float x, float y)
    {
        var (nearest, next, field) = (float.MaxValue, float.MaxValue, (0, 0));
        for (var j = -2; j <= 2; j++)
        {
            for (var i = -2; i <= 2; i++)
            {
                var (column, row) = ((int)x + i, (int)y + j);
                var name = ((column + Fields) % Fields, (row + Fields) % Fields);
                var away = x - (column + 0.15f + 0.7f * Noise.Chance(name.Item1, name.Item2, 5));
                var below = y - (row + 0.15f + 0.7f * Noise.Chance(name.Item1, name.Item2, 6));
                var distance = MathF.Max(MathF.Abs(away + below * Lean), MathF.Abs(below - away * Lean));
                if (distance < nearest)
                    (next, nearest, field) = (nearest, distance, name);
                else if (distance < next)
                    next = distance;
            }
        }
        return (field, next - nearest);
    }
}
