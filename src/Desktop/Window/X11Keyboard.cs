using System.Runtime.InteropServices;

namespace Quenvar.Desktop;

/// <summary>
/// Asks the X server for its keys. While a window switcher or a lock screen has the keyboard raylib isn't told that a key is let go, and takes it for
/// held until it is pressed again.
/// </summary>
static unsafe partial class X11Keyboard
{
    static readonly nint Server = OperatingSystem.IsLinux() ? Display.Connect(0) : 0;

    /// <summary>Whether any key is down, as far as can be told.</summary>
    public static bool IsAnyKeyDown
    {
        get
        {
            if (Server == 0) return true;
            ulong* keys = stackalloc ulong[4]; // a bit for each
            _ = QueryKeys(Server, keys);
            return (keys[0] | keys[1] | keys[2] | keys[3]) != 0;
        }
    }

    [LibraryImport("libX11.so.6", EntryPoint = "XQueryKeymap")]
    private static partial int QueryKeys(nint server, ulong* keys);
}
