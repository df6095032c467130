/*
 * Draws a filled polygon: the corners become one closed path, which is painted in a single colour
 * and then disposed of.
 */
using Kestrava.Desktop.Map;
using SkiaSharp;

namespace Kestrava.Desktop.Tactical;

internal static class Shapes
{
    /// <summary>Fills an outline given by its corners.</summary>
    public static void Fill(SKCanvas canvas, SKColor colour, params ReadOnlySpan<SKPoint> corners)
    {
        using var path = new SKPath();
        path.AddPoly([.. corners]);
        using var paint = Paints.Fill(colour);
        canvas.DrawPath(path, paint);
    }
}
