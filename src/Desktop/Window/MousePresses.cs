using System.Runtime.InteropServices;

namespace Quenvar.Desktop;

/// <summary>
/// Asks the system for presses of the left mouse button. raylib only knows once a frame whether it is down, and misses what is over by then:
/// taps on a touch pad, and any click while a frame takes long.
/// </summary>
static unsafe partial class MousePresses
{
    /// <summary>What Windows, macOS and the X server call the left button and its presses.</summary>
    const int LeftKey = 1, LeftMouseDown = 1, LeftButton = 1, RawButtonPress = 15, AllMice = 1;

    static readonly nint Server = OperatingSystem.IsLinux() ? Listen() : 0;
    static uint s_count;

    /// <summary>Whether there were any since the last call, wherever the mouse was.</summary>
    public static bool Take()
    {
        if (OperatingSystem.IsWindows()) return (GetAsyncKeyState(LeftKey) & 1) != 0;
        uint before = s_count;
        if (OperatingSystem.IsMacOS()) s_count = CountEvents(0, LeftMouseDown);
        else if (Server != 0) CountFromServer();
        return s_count != before;
    }

    /// <summary>Zero where nothing can be heard.</summary>
    static nint Listen()
    {
        try
        {
            nint server = Display.Connect(0);
            int major = 2, minor = 2, events = 1 << RawButtonPress;
            if (server == 0 || QueryVersion(server, ref major, ref minor) != 0) return 0;
            _ = Select(server, FindRoot(server), new(AllMice, sizeof(int), &events), 1);
            return server;
        }
        catch (Exception failure) when (failure is DllNotFoundException or EntryPointNotFoundException)
        {
            return 0;
        }
    }

    static void CountFromServer()
    {
        while (CountPending(Server) > 0)
        {
            _ = TakeNext(Server, out var message);
            if (Unfold(Server, ref message) == 0) continue;
            if (message.Press->Button == LeftButton) s_count++;
            Fold(Server, ref message);
        }
    }

    [StructLayout(LayoutKind.Sequential)]
    readonly struct Wish(int device, int bytes, int* events)
    {
        readonly int _device = device, _bytes = bytes;
        readonly int* _events = events;
    }

    [StructLayout(LayoutKind.Explicit, Size = 192)]
    struct Message
    {
        [FieldOffset(48)] public Press* Press;
    }

    [StructLayout(LayoutKind.Explicit)]
    struct Press
    {
        [FieldOffset(56)] public int Button;
    }

    [LibraryImport("user32.dll")]
    private static partial short GetAsyncKeyState(int key);

    [LibraryImport("/System/Library/Frameworks/CoreGraphics.framework/CoreGraphics", EntryPoint = "CGEventSourceCounterForEventType")]
    private static partial uint CountEvents(int source, uint type);

    [LibraryImport("libX11.so.6", EntryPoint = "XDefaultRootWindow")]
    private static partial nint FindRoot(nint server);

    [LibraryImport("libX11.so.6", EntryPoint = "XPending")]
    private static partial int CountPending(nint server);

    [LibraryImport("libX11.so.6", EntryPoint = "XNextEvent")]
    private static partial int TakeNext(nint server, out Message message);

    [LibraryImport("libX11.so.6", EntryPoint = "XGetEventData")]
    private static partial int Unfold(nint server, ref Message message);

    [LibraryImport("libX11.so.6", EntryPoint = "XFreeEventData")]
    private static partial void Fold(nint server, ref Message message);

    [LibraryImport("libXi.so.6", EntryPoint = "XIQueryVersion")]
    private static partial int QueryVersion(nint server, ref int major, ref int minor);

    [LibraryImport("libXi.so.6", EntryPoint = "XISelectEvents")]
    private static partial int Select(nint server, nint window, in Wish wish, int count);
}
