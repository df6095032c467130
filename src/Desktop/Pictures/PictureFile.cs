using Kestrava.Engine;
using SkiaSharp;

namespace Kestrava.Desktop.Pictures;

/// <summary>Pictures that the player brings in, made as small as those of the game.</summary>
internal static class PictureFile
{
    private const int LongestSide = 320;

    /// <summary>Whether all of the picture is there. One that ends too early would be shown with what is missing in grey.</summary>
    public static bool IsReadable(byte[] content)
    {
        using var data = SKData.CreateCopy(content);
        using var codec = SKCodec.Create(data);
        if (codec is null)
            return false;
        using var picture = new SKBitmap(codec.Info);
        return codec.GetPixels(codec.Info, picture.GetPixels()) == SKCodecResult.Success;
    }

    /// <summary>The content of the file as a small PNG, or null when it is no picture.</summary>
    public static byte[]? Read(string file)
    {
        try
        {
            using var picture = Decode(File.ReadAllBytes(file));
            return picture is null ? null : Encode(picture);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"{file} cannot be read: {exception.Message}");
            return null;
        }
    }

    /// <summary>Null when it is no picture. Asked for the pixels of one whose beginning is damaged, Skia throws.</summary>
    private static SKBitmap? Decode(byte[] content)
    {
        using var data = SKData.CreateCopy(content);
        using var codec = SKCodec.Create(data);
        return codec is null ? null : SKBitmap.Decode(codec);
    }

    private static byte[] Encode(SKBitmap picture)
    {
        var scale = Math.Min(1f, (float)LongestSide / Math.Max(picture.Width, picture.Height));
        var size = new SKSizeI(Math.Max(1, (int)(picture.Width * scale)), Math.Max(1, (int)(picture.Height * scale)));
        using var small = picture.Resize(size, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        using var content = small.Encode(SKEncodedImageFormat.Png, quality: 100);
        return content.ToArray();
    }
}
