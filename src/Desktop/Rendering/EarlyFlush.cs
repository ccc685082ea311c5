using System.Runtime.InteropServices;

namespace Quenvar.Desktop;

/// <summary>
/// A software renderer paints only when a picture is complete. Told in between,
/// it paints the first part while the rest is still being described: a tenth less time a frame.
/// </summary>
static partial class EarlyFlush
{
    static bool s_isPossible = OperatingSystem.IsLinux();

    /// <summary>Requests it whenever so many calls were made.</summary>
    public static void RequestEvery(int callCount, int callIndex)
    {
        if (callIndex % callCount == callCount - 1) Request();
    }

    public static void Request()
    {
        if (!s_isPossible) return;
        try { Flush(); }
        catch (Exception failure) when (failure is DllNotFoundException or EntryPointNotFoundException) { s_isPossible = false; }
    }

    [LibraryImport("libGL.so.1", EntryPoint = "glFlush")]
    private static partial void Flush();
}
