using System.Runtime.InteropServices;

namespace Kestrava.Desktop;

/// <summary>Keeps the program small: what it no longer uses goes back to the machine.</summary>
internal static partial class MemoryCare
{
    /// <summary>Clears away what loading has left behind. That takes a tenth of a second, which only a curtain hides.</summary>
    public static void TidyUp()
    {
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        if (OperatingSystem.IsLinux())
            ReturnPictures();
    }

    /// <summary>
    /// Linux keeps the room of dropped pictures for later ones, in a pool for each thread that has ever painted. That is
    /// quick, but the program would grow with each game that is played.
    /// </summary>
    private static void ReturnPictures()
    {
        try
        {
            _ = TrimPools(0);
        }
        catch (EntryPointNotFoundException)
        {
            // Smaller C libraries have no such pools.
        }
    }

    [LibraryImport("libc", EntryPoint = "malloc_trim")]
    private static partial int TrimPools(nuint spare);
}
