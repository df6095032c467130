using Kestrava.MapBuilder.Sources;
using SkiaSharp;

namespace Kestrava.MapBuilder;

/// <summary>Makes the two pictures from which the game paints the ground: its heights and what covers it.</summary>
public static class ReliefPictures
{
    private const int CoverQuality = 60;

    // The view from space is dark. This curve, steepest at dark shades, brightens it and leaves ice white.
    private const double CurveMiddle = 0.23;
    private const double CurveSteepness = 4.4;

    public static void DrawAll()
    {
        using (var heights = EarthPicture.Read(SourceFolder.Heights, SKColorType.Gray8))
            Save(heights, "heights.webp", new SKWebpEncoderOptions(SKWebpEncoderCompression.Lossless, 100));
        using var cover = MakeCover();
        Save(cover, "cover.webp", new SKWebpEncoderOptions(SKWebpEncoderCompression.Lossy, CoverQuality));
    }

    /// <summary>Land in its colours, the sea black.</summary>
    private static SKBitmap MakeCover()
    {
        using var seen = EarthPicture.Read(SourceFolder.LandCover, SKColorType.Bgra8888);
        var cover = seen.Resize(new SKImageInfo(EarthPicture.Columns, EarthPicture.Rows, SKColorType.Bgra8888, SKAlphaType.Opaque), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Nearest));
        cover.Pixels = Array.ConvertAll(cover.Pixels, colour => IsSea(colour) ? SKColors.Black : new SKColor(Brighten(colour.Red), Brighten(colour.Green), Brighten(colour.Blue)));
        return cover;
    }

    private static bool IsSea(SKColor colour) => colour.Blue > colour.Red * 1.5;

    private static byte Brighten(byte shade) => (byte)Math.Round(255 * (Curve(shade / 255.0) - Curve(0)) / (Curve(1) - Curve(0)));

    private static double Curve(double shade) => 1 / (1 + Math.Exp(CurveSteepness * (CurveMiddle - shade)));

    private static void Save(SKBitmap picture, string name, SKWebpEncoderOptions options)
    {
        using var pixels = picture.PeekPixels();
        using var file = pixels.Encode(options) ?? throw new InvalidOperationException($"{name} cannot be written.");
        File.WriteAllBytes(Path.Combine(SourceFolder.World, name), file.ToArray());
    }
}
