using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Quenvar.Desktop;

/// <summary>Sees the messages that Windows has for the thread of the window while raylib fetches them.</summary>
sealed unsafe partial class WindowsMouse : SystemMouse
{
    const int FetchedMessageCount = 3, RemovingFetch = 1, LeftButtonMessage = 0x201, WheelMessage = 0x20A;

    /// <summary>The wheel's turn is in the upper half of a message's first number.</summary>
    const int WheelUnitsShift = 16;

    const float WheelUnitsPerNotch = 120;

    /// <summary>Presses and notches since the last look. Static, as the system calls a function that belongs to no object.</summary>
    static int s_presses;
    static float s_notches;

    public WindowsMouse()
    {
        Notches = 0;
        _ = Hook(FetchedMessageCount, &See, 0, FindThread());
    }

    protected override void Hear()
    {
        Presses += s_presses;
        Notches += s_notches;
        s_presses = 0;
        s_notches = 0;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvStdcall)])]
    static nint See(int code, nint fetching, Message* message)
    {
        if (code >= 0 && fetching == RemovingFetch)
        {
            if (message->Kind == LeftButtonMessage) s_presses++;
            else if (message->Kind == WheelMessage) s_notches += (short)(message->FirstNumber >> WheelUnitsShift) / WheelUnitsPerNotch;
        }
        return PassOn(0, code, fetching, message);
    }

    [StructLayout(LayoutKind.Sequential)]
    readonly struct Message
    {
        readonly nint _window;
        public readonly uint Kind;
        public readonly nint FirstNumber;
    }

    [LibraryImport("user32.dll", EntryPoint = "SetWindowsHookExW")]
    private static partial nint Hook(int kind, delegate* unmanaged[Stdcall]<int, nint, Message*, nint> see, nint module, uint thread);

    [LibraryImport("user32.dll", EntryPoint = "CallNextHookEx")]
    private static partial nint PassOn(nint hook, int code, nint fetching, Message* message);

    [LibraryImport("kernel32.dll", EntryPoint = "GetCurrentThreadId")]
    private static partial uint FindThread();
}
