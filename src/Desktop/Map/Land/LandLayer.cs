using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;

namespace Kestrava.Desktop.Map;

/// <summary>
/// Lays the land with its relief over the sea, four pixels at a time. As a layer or a shader of the graphics library, the
/// relief alone would take as long as all the rest.
/// </summary>
internal static class LandLayer
{
    /// <summary>Pixels taken in one go.</summary>
    public const int Step = 4;

    private static readonly Vector128<byte> _alphas = Vector128.Create((byte)3, 3, 3, 3, 7, 7, 7, 7, 11, 11, 11, 11, 15, 15, 15, 15);
    private static readonly Vector128<byte> _opaque = Vector128.Create(0xFF000000u).AsByte();

    /// <summary>The pixels of a row that has room for all that are taken in one go.</summary>
    public static int WholeSteps(int width) => (width + Step - 1) / Step * Step;

    /// <param name="sea">What is below, and then the whole.</param>
    /// <param name="land">The colours of the countries, transparent where there is water.</param>
    /// <param name="relief">The ground in this view.</param>
    /// <param name="top">The row of the view with which these pixels begin.</param>
    /// <param name="stride">Pixels in a row, a multiple of <see cref="Step"/>.</param>
    public static void Lay(Span<uint> sea, ReadOnlySpan<uint> land, Relief relief, int top, int stride)
    {
        Span<uint> ground = stackalloc uint[stride];
        for (var start = 0; start < sea.Length; start += stride)
        {
            var colours = land.Slice(start, stride);
            relief.FillRow(top + start / stride, ground, colours);
            LayRow(sea.Slice(start, stride), colours, ground);
        }
    }

    private static void LayRow(Span<uint> sea, ReadOnlySpan<uint> land, ReadOnlySpan<uint> relief)
    {
        var below = MemoryMarshal.Cast<uint, Vector128<byte>>(sea);
        var colours = MemoryMarshal.Cast<uint, Vector128<byte>>(land);
        var ground = MemoryMarshal.Cast<uint, Vector128<byte>>(relief);
        for (var i = 0; i < below.Length; i++)
        {
            var presence = Vector128.Shuffle(colours[i], _alphas);
            if (presence == Vector128<byte>.Zero)
                continue;
            var kept = Keep(colours[i], Vector128.Shuffle(ground[i], _alphas));
            var added = ground[i] & ~_opaque;
            below[i] = _opaque | (presence == Vector128<byte>.AllBitsSet
                ? Vector128.AddSaturate(kept, added)
                : Vector128.AddSaturate(Vector128.AddSaturate(kept, Scale(added, presence)), Scale(below[i], ~presence)));
        }
    }

    /// <summary>Multiplies so that <see cref="Tones.All"/> leaves a colour as it is; more makes it brighter, not paler.</summary>
    private static Vector128<byte> Keep(Vector128<byte> colour, Vector128<byte> share) => Vector128.NarrowWithSaturation(
        (Vector128.WidenLower(colour) * Vector128.WidenLower(share)) >> 7,
        (Vector128.WidenUpper(colour) * Vector128.WidenUpper(share)) >> 7);

    /// <summary>Multiplies so that 255 leaves a colour as it is.</summary>
    private static Vector128<byte> Scale(Vector128<byte> colour, Vector128<byte> share)
    {
        return Vector128.Narrow(
            Divide(Vector128.WidenLower(colour) * Vector128.WidenLower(share)),
            Divide(Vector128.WidenUpper(colour) * Vector128.WidenUpper(share)));

        static Vector128<ushort> Divide(Vector128<ushort> product)
        {
            var rounded = product + Vector128.Create((ushort)128);
            return (rounded + (rounded >> 8)) >> 8;
        }
    }
}
