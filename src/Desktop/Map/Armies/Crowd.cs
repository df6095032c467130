using SkiaSharp;

namespace Kestrava.Desktop.Map;

/// <summary>Pushes plates off each other. A few rounds with each frame, from where they stood last, let them glide.</summary>
internal static class Crowd
{
    private const int RoundsAtFirst = 40;
    private const int RoundsPerFrame = 3;

    // How much of its way back to its true place a plate keeps with each frame.
    private const float Drift = 0.97f;

    // Two that overlap each give way by this share of it.
    private const float Yield = 0.28f;

    /// <param name="stands">What is to be seen.</param>
    /// <param name="reach">How far from its place nothing may go.</param>
    /// <param name="fixedBoxes">What gives no way, such as letters.</param>
    /// <param name="isFirst">Settles everything at once instead of letting it glide.</param>
    public static void Spread(List<Stand> stands, float reach, IReadOnlyList<SKRect> fixedBoxes, bool isFirst)
    {
        foreach (var stand in stands)
            stand.First.Shift = new SKPoint(stand.First.Shift.X * Drift, stand.First.Shift.Y * Drift);
        stands.Sort((a, b) => a.At.X.CompareTo(b.At.X));
        var widest = stands.Count == 0 ? 0 : stands.Max(stand => stand.Box.Width);
        for (var round = 0; round < (isFirst ? RoundsAtFirst : RoundsPerFrame); round++)
        {
            var isFree = PushEachOther(stands, widest);
            foreach (var stand in stands)
            {
                foreach (var box in fixedBoxes)
                    isFree &= !Leave(stand, box);
                Hold(stand, reach);
            }
            if (isFree)
                break;
        }
    }

    private static bool PushEachOther(List<Stand> stands, float widest)
    {
        var isFree = true;
        for (var i = 0; i < stands.Count; i++)
        {
            for (var j = i + 1; j < stands.Count && stands[j].At.X - stands[i].At.X < widest; j++)
            {
                var (a, b) = (stands[i], stands[j]);
                if (Overlap(a.Box, b.Box) is not { } overlap)
                    continue;
                isFree = false;
                var push = overlap.Width < overlap.Height
                    ? new SKPoint((a.At.X <= b.At.X ? -Yield : Yield) * overlap.Width, 0)
                    : new SKPoint(0, (a.At.Y <= b.At.Y ? -Yield : Yield) * overlap.Height);
                a.First.Shift += push;
                b.First.Shift -= push;
            }
        }
        return isFree;
    }

    /// <summary>Takes a plate out of a box, rather up or down than aside. False if it was not in it.</summary>
    private static bool Leave(Stand stand, SKRect box)
    {
        if (Overlap(stand.Box, box) is not { } overlap)
            return false;
        stand.First.Shift += overlap.Height < overlap.Width * 1.6f
            ? new SKPoint(0, (stand.Box.MidY < box.MidY ? -0.5f : 0.5f) * overlap.Height)
            : new SKPoint((stand.Box.MidX < box.MidX ? -0.5f : 0.5f) * overlap.Width, 0);
        return true;
    }

    private static void Hold(Stand stand, float reach)
    {
        var (shift, length) = (stand.First.Shift, stand.First.Shift.Length);
        if (length > reach)
            stand.First.Shift = new SKPoint(shift.X * reach / length, shift.Y * reach / length);
    }

    private static SKSize? Overlap(SKRect a, SKRect b)
    {
        var width = Math.Min(a.Right, b.Right) - Math.Max(a.Left, b.Left);
        var height = Math.Min(a.Bottom, b.Bottom) - Math.Max(a.Top, b.Top);
        return width > 0 && height > 0 ? new SKSize(width, height) : null;
    }
}
