using System.Runtime.InteropServices;

namespace Quenvar.Desktop;

/// <summary>Tells whether there is a display before a window is opened: without one, opening it would end the program with a crash.</summary>
static partial class DisplayCheck
{
    public static bool HasDisplay()
    {
        if (!OperatingSystem.IsLinux() || Environment.GetEnvironmentVariable("WAYLAND_DISPLAY") is { Length: > 0 }) return true;
        try
        {
            nint display = Open(0);
            if (display == 0) return false;
            _ = Close(display);
            return true;
        }
        catch (DllNotFoundException)
        {
            return false;
        }
    }

    [LibraryImport("libX11.so.6", EntryPoint = "XOpenDisplay")]
    private static partial nint Open(nint name);

    [LibraryImport("libX11.so.6", EntryPoint = "XCloseDisplay")]
    private static partial int Close(nint display);
}
