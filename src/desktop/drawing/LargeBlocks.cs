using System.Runtime.InteropServices;

namespace Quorel.Desktop;

/// <summary>
/// Tells the C library to keep large blocks of memory instead of handing them back after each use: drawing by the processor
/// takes and frees several in every frame, and would spend half its time on fresh pages.
/// </summary>
internal static partial class LargeBlocks
{
    private const int TrimThreshold = -1, MapThreshold = -3;
    private const int Most = 1_000_000_000;

    public static void Keep()
    {
        if (!OperatingSystem.IsLinux()) return;
        try
        {
            mallopt(TrimThreshold, Most);
            mallopt(MapThreshold, Most);
        }
        catch (EntryPointNotFoundException)
        {
            // Other C libraries than glibc have no such setting, and no need of it.
        }
    }

    [LibraryImport("libc")]
    private static partial int mallopt(int parameter, int value);
}
