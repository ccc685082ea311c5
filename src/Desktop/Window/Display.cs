using System.Runtime.InteropServices;

namespace Quenvar.Desktop;

/// <summary>
/// A connection to the display, held while a window opens: without a display, opening one would end the program with a crash.
/// It has to be held, because a virtual screen starts anew, and refuses everybody meanwhile, when its last visitor leaves.
/// </summary>
sealed partial class Display : IDisposable
{
    nint _connection;

    /// <summary>Connects to the display; null where there is none.</summary>
    public static Display? Open()
    {
        if (!OperatingSystem.IsLinux()) return new();
        try
        {
            nint connection = Connect(0);
            return connection == 0 ? null : new() { _connection = connection };
        }
        catch (DllNotFoundException)
        {
            return null;
        }
    }

    public void Dispose()
    {
        if (_connection != 0) _ = Disconnect(_connection);
        _connection = 0;
    }

    [LibraryImport("libX11.so.6", EntryPoint = "XOpenDisplay")]
    internal static partial nint Connect(nint name);

    [LibraryImport("libX11.so.6", EntryPoint = "XCloseDisplay")]
    private static partial int Disconnect(nint display);
}
