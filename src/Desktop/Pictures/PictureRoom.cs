using System.Runtime.InteropServices;
using SkiaSharp;

namespace Kestrava.Desktop.Pictures;

/// <summary>
/// The memory of a large picture that is painted again and again. The next one of its size takes over the room of the last
/// that was dropped: to get it from the system each time would take longer than to fill it.
/// </summary>
internal static unsafe class PictureRoom
{
    private static readonly Lock _lock = new();
    private static (nint Place, nuint Size) _free;

    /// <param name="info">What the picture is like.</param>
    /// <param name="rowBytes">The room that each row takes.</param>
    /// <param name="fill">Paints all of it. What it finds there is rubbish.</param>
    public static SKImage Paint(SKImageInfo info, int rowBytes, Action<nint> fill)
    {
        var size = (nuint)rowBytes * (nuint)info.Height;
        var place = Take(size);
        try
        {
            fill(place);
        }
        catch
        {
            Drop(place, size);
            throw;
        }
        using var pixels = new SKPixmap(info, place, rowBytes);
        return SKImage.FromPixels(pixels, (dropped, _) => Drop(dropped, size));
    }

    private static nint Take(nuint size)
    {
        lock (_lock)
        {
            var free = _free;
            if (free.Size == size)
            {
                _free = default;
                return free.Place;
            }
        }
        return (nint)NativeMemory.Alloc(size);
    }

    private static void Drop(nint place, nuint size)
    {
        lock (_lock)
        {
            NativeMemory.Free((void*)_free.Place);
            _free = (place, size);
        }
    }
}
