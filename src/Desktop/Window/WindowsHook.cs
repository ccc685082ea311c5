using System.Runtime.InteropServices;

namespace Quenvar.Desktop;

/// <summary>Lets functions see the messages that Windows has for the window, which raylib keeps to itself.</summary>
static unsafe partial class WindowsHook
{
    /// <summary>Kinds of messages: those that the window fetches, and those that it is sent directly.</summary>
    public const int FetchedMessage = 3, SentMessage = 4;

    /// <summary>Adds a function, which must <see cref="PassOn"/> what it is given. Call it on the thread of the window.</summary>
    public static void Add(int kind, delegate* unmanaged[Stdcall]<int, nint, nint, nint> see) => _ = Hook(kind, see, 0, FindThread());

    [LibraryImport("user32.dll", EntryPoint = "CallNextHookEx")]
    public static partial nint PassOn(nint hook, int code, nint origin, nint content);

    [LibraryImport("user32.dll", EntryPoint = "SetWindowsHookExW")]
    private static partial nint Hook(int kind, delegate* unmanaged[Stdcall]<int, nint, nint, nint> see, nint module, uint thread);

    [LibraryImport("kernel32.dll", EntryPoint = "GetCurrentThreadId")]
    private static partial uint FindThread();
}
