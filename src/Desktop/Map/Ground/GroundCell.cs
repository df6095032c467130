using System.Numerics;

namespace Kestrava.Desktop.Map;

/// <summary>The ground at a corner of a cell of a few pixels, between which it changes evenly.</summary>
/// <param name="Cover">Land cover as <see cref="Tones"/> lays it.</param>
/// <param name="Surface">Light, ruggedness, fields and ice, as a <see cref="Spot"/> has them.</param>
internal readonly record struct GroundCell(Vector4 Cover, Vector4 Surface)
{
    public static GroundCell Of(in Spot spot) => new(
        new Vector4(spot.Blue, spot.Green, spot.Red, spot.Cover),
        new Vector4(spot.Light, spot.Ruggedness, spot.Fields, spot.Ice));

    public static GroundCell Lerp(in GroundCell a, in GroundCell b, float share) =>
        new(Vector4.Lerp(a.Cover, b.Cover, share), Vector4.Lerp(a.Surface, b.Surface, share));

    /// <summary>Blends four in a row, by the <see cref="Weights"/> of a place between the middle two.</summary>
    public static GroundCell Blend(ReadOnlySpan<GroundCell> row, Vector4 weights)
    {
        ref readonly var a = ref row[0];
        ref readonly var b = ref row[1];
        ref readonly var c = ref row[2];
        ref readonly var d = ref row[3];
        return new GroundCell(
            a.Cover * weights.X + b.Cover * weights.Y + c.Cover * weights.Z + d.Cover * weights.W,
            a.Surface * weights.X + b.Surface * weights.Y + c.Surface * weights.Z + d.Surface * weights.W);
    }

    /// <summary>Weights that smooth without ringing (the filter of Mitchell and Netravali).</summary>
    public static Vector4 Weights(float share)
    {
        return new Vector4(Far(1 + share), Near(share), Near(1 - share), Far(2 - share));

        static float Near(float x) => (7 * x * x * x - 12 * x * x + 16 / 3f) / 6;

        static float Far(float x) => (-7 / 3f * x * x * x + 12 * x * x - 20 * x + 32 / 3f) / 6;
    }
}
