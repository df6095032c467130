using System.Runtime.InteropServices;

namespace Kestrava.Desktop;

/// <summary>Keeps the program small: what it no longer uses goes back to the machine.</summary>
internal static partial class MemoryCare
{
    // M_MMAP_THRESHOLD of the C library.
    private const int SizeOfOwnBlock = -3;
    private const int SmallestPicture = 256 * 1024;

    /// <summary>
    /// Has Linux take back each large picture as soon as it is dropped. Left to itself, it keeps their room for later
    /// in one pool after another, and the program grows by 20 MB with each game that is played.
    /// </summary>
    public static void ReturnPictures()
    {
        if (!OperatingSystem.IsLinux())
            return;
        try
        {
            _ = SetAllocation(SizeOfOwnBlock, SmallestPicture);
        }
        catch (EntryPointNotFoundException)
        {
            // Smaller C libraries have no such pools.
        }
    }

    /// <summary>Clears away what loading has left behind. That takes a tenth of a second, which only a curtain hides.</summary>
    public static void TidyUp() => GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetAllocation(int option, int value);
}
