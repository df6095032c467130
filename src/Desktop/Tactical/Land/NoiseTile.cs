using Kestrava.Desktop.Map;

namespace Kestrava.Desktop.Tactical;

/// <summary>Hills and hollows that were worked out once and repeat without a seam, for painters that ask for millions of points.</summary>
internal sealed class NoiseTile
{
    /// <summary>Wide and soft, for heights.</summary>
    public static readonly NoiseTile Soft = new(octaves: 2, fall: 0.4f, purpose: 3);

    /// <summary>With ever smaller ones on them, for the tones of the ground.</summary>
    public static readonly NoiseTile Rough = new(octaves: 6, fall: 0.62f, purpose: 17);

    private const int Size = 512;
    private const int Shift = 9;
    private const int Mask = Size - 1;
    private const int Period = 4;
    private const float Strength = 1.5f;

    private readonly float[] _points = new float[Size * Size];

    private NoiseTile(int octaves, float fall, int purpose) => Parallel.For(0, Size, y =>
    {
        for (var x = 0; x < Size; x++)
        {
            var (strength, period) = (Strength, Period);
            for (var octave = 0; octave < octaves; octave++, period *= 2, strength *= fall)
                _points[y * Size + x] += strength * Noise.Hills((float)x / Size * period, (float)y / Size * period, period, purpose + octave);
        }
    });

    /// <summary>From about -1 to 1.</summary>
    public float At(float x, float y)
    {
        var (floorX, floorY) = (MathF.Floor(x), MathF.Floor(y));
        var (left, top) = ((int)floorX & Mask, ((int)floorY & Mask) << Shift);
        var (right, bottom) = ((left + 1) & Mask, (top + Size) & (Size * Size - 1));
        var across = x - floorX;
        var upper = _points[top | left] + (_points[top | right] - _points[top | left]) * across;
        var lower = _points[bottom | left] + (_points[bottom | right] - _points[bottom | left]) * across;
        return upper + (lower - upper) * (y - floorY);
    }
}
