using System.Buffers.Binary;

namespace Kestrava.Game.Core;

/// <summary>Tells the size of a PNG or JPEG picture without decoding it.</summary>
public static class ImageHeader
{
    private const int PngSizeAt = 16;

    /// <summary>A small file can unfold to gigabytes of pixels.</summary>
    private const int MostPixelsPerSide = 4096;

    private static ReadOnlySpan<byte> PngStart => [0x89, (byte)'P', (byte)'N', (byte)'G', 0x0D, 0x0A, 0x1A, 0x0A];

    private static ReadOnlySpan<byte> JpegStart => [0xFF, 0xD8, 0xFF];

    /// <summary>Width and height, or nothing when the content is no such picture or one too large to decode.</summary>
    public static (int Width, int Height)? ReadSize(ReadOnlySpan<byte> content)
    {
        var size = content.StartsWith(PngStart) ? ReadPng(content)
            : content.StartsWith(JpegStart) ? ReadJpeg(content)
            : null;
        return size is { Width: > 0 and <= MostPixelsPerSide, Height: > 0 and <= MostPixelsPerSide } ? size : null;
    }

    private static (int Width, int Height)? ReadPng(ReadOnlySpan<byte> content) =>
        content.Length < PngSizeAt + 8
            ? null
            : (BinaryPrimitives.ReadInt32BigEndian(content[PngSizeAt..]), BinaryPrimitives.ReadInt32BigEndian(content[(PngSizeAt + 4)..]));

    /// <summary>A JPEG is a row of segments, each with a marker and its length; one of them starts the frame and holds the size.</summary>
    private static (int Width, int Height)? ReadJpeg(ReadOnlySpan<byte> content)
    {
        for (var at = 2; at + 9 <= content.Length && content[at] == 0xFF;)
        {
            if (IsStartOfFrame(content[at + 1]))
                return (BinaryPrimitives.ReadUInt16BigEndian(content[(at + 7)..]), BinaryPrimitives.ReadUInt16BigEndian(content[(at + 5)..]));
            at += 2 + BinaryPrimitives.ReadUInt16BigEndian(content[(at + 2)..]);
        }
        return null;
    }

    // The three exceptions in the range define tables.
    private static bool IsStartOfFrame(byte marker) => marker is >= 0xC0 and <= 0xCF and not (0xC4 or 0xC8 or 0xCC);
}
