using System.Runtime.InteropServices;

namespace Quenvar.Desktop;

/// <summary>Says in one sentence why the program ends before there is a window.</summary>
static partial class StartFailure
{
    const uint ErrorIcon = 0x10;

    public static void Show(string reason)
    {
        Log.Error(reason);
        // Nobody sees what a program without a console writes there.
        if (OperatingSystem.IsWindows()) _ = ShowMessage(0, reason, App.ProductName, ErrorIcon);
    }

    [LibraryImport("user32.dll", EntryPoint = "MessageBoxW", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int ShowMessage(nint owner, string text, string title, uint kind);
}
