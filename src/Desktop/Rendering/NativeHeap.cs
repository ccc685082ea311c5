using System.Runtime.InteropServices;

namespace Quenvar.Desktop;

/// <summary>
/// A software renderer takes and frees a few megabytes for each mesh it draws. Linux may hand them back to the system every time,
/// which costs 4 milliseconds a frame, in some runs and not in others; this makes it keep them.
/// </summary>
static partial class NativeHeap
{
    const int TrimThresholdOption = -1, TopPadOption = -2, MapThresholdOption = -3, Megabyte = 1 << 20;

    public static void KeepFreedMemory()
    {
        if (!OperatingSystem.IsLinux()) return;
        SetOption(TrimThresholdOption, 256 * Megabyte);
        SetOption(TopPadOption, 64 * Megabyte);
        SetOption(MapThresholdOption, 32 * Megabyte);
    }

    /// <summary>Returns what loading has left behind. Takes some 50 milliseconds, so call it when nothing moves.</summary>
    public static void GiveBack()
    {
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        if (!OperatingSystem.IsLinux()) return;
        try { Trim(0); }
        catch (EntryPointNotFoundException) { } // not every C library can
    }

    [LibraryImport("libc", EntryPoint = "malloc_trim")]
    private static partial int Trim(nint kept);

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);
}
