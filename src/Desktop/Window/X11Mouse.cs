/*
 * Counts left presses and wheel notches from raw button events that the X server reports for its
 * root window, so they arrive wherever the pointer is. Open connects, checks the input extension
 * and selects the events, and only then creates an object. From there TakeNews in the base class
 * calls Hear, which empties the connection's queue into Presses and Notches.
 */
using System.Runtime.InteropServices;

namespace Quenvar.Desktop;

/// <summary>Hears from the X server, on a connection of its own, which buttons are pressed. The wheel is two of them.</summary>
sealed unsafe partial class X11Mouse : SystemMouse
{
    const int ButtonPressEvent = 15, AllMice = 1, LeftButton = 1, WheelUpButton = 4, WheelDownButton = 5;

    readonly nint _server;

    X11Mouse(nint server)
    {
        _server = server;
        // Anything but null tells TakeNews that the wheel is heard here; on null, the ++ and -- in
        // Hear would leave null.
        Notches = 0;
    }

    /// <summary>Connects to the X server; null where there is none, or where it is too old.</summary>
    public static X11Mouse? Open()
    {
        try
        {
            nint server = Display.Connect(0);
            // The mask has one bit for each kind of event: 1 << 15 sets bit 15, which fits the
            // four bytes passed below.
            int major = 2, minor = 2, events = 1 << ButtonPressEvent;
            if (server == 0 || QueryVersion(server, ref major, ref minor) != 0) return null;
            _ = Select(server, FindRoot(server), new(AllMice, sizeof(int), &events), 1);
            return new(server);
        }
        catch (Exception failure) when (failure is DllNotFoundException or EntryPointNotFoundException)
        {
            return null;
        }
    }

    protected override void Hear()
    {
        // TakeNext blocks on an empty queue, so the count is asked first. Presses 1, 4, 4, 5 add
        // one press and one notch.
        while (CountPending(_server) > 0)
        {
            _ = TakeNext(_server, out var message);
            // Only events with loaded details have a valid Press pointer, and only those need
            // FreeDetails.
            if (LoadDetails(_server, ref message) == 0) continue;
            int button = message.Press->Button;
            if (button == LeftButton) Presses++;
            else if (button == WheelUpButton) Notches++;
            else if (button == WheelDownButton) Notches--;
            FreeDetails(_server, ref message);
        }
    }

    [StructLayout(LayoutKind.Sequential)]
    readonly struct EventSelection(int device, int bytes, int* events)
    {
        readonly int _device = device, _bytes = bytes;
        readonly int* _events = events;
    }

    /// <summary>
    /// Xlib writes a whole event here, 24 longs of 8 bytes, so a smaller size would let it
    /// overwrite the stack. The offsets, too, hold for 64-bit systems.
    /// </summary>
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

    [LibraryImport("libX11.so.6", EntryPoint = "XDefaultRootWindow")]
    private static partial nint FindRoot(nint server);

    [LibraryImport("libX11.so.6", EntryPoint = "XPending")]
    private static partial int CountPending(nint server);

    [LibraryImport("libX11.so.6", EntryPoint = "XNextEvent")]
    private static partial int TakeNext(nint server, out Message message);

    [LibraryImport("libX11.so.6", EntryPoint = "XGetEventData")]
    private static partial int LoadDetails(nint server, ref Message message);

    [LibraryImport("libX11.so.6", EntryPoint = "XFreeEventData")]
    private static partial void FreeDetails(nint server, ref Message message);

    [LibraryImport("libXi.so.6", EntryPoint = "XIQueryVersion")]
    private static partial int QueryVersion(nint server, ref int major, ref int minor);

    [LibraryImport("libXi.so.6", EntryPoint = "XISelectEvents")]
    private static partial int Select(nint server, nint window, in EventSelection wish, int count);
}
