using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Quenvar.Desktop;

/// <summary>Sees the messages that Windows has for the thread of the window while raylib fetches them.</summary>
sealed unsafe class WindowsMouse : SystemMouse
{
    const int RemovingFetch = 1, LeftButtonMessage = 0x201, WheelMessage = 0x20A;

    /// <summary>The wheel's turn is in the upper half of a message's first number.</summary>
    const int WheelUnitsShift = 16;

    const float WheelUnitsPerNotch = 120;

    /// <summary>Presses and notches since the last look. Static, as the system calls a function that belongs to no object.</summary>
    static int s_presses;
    static float s_notches;

    public WindowsMouse()
    {
        Notches = 0;
        WindowsHook.Add(WindowsHook.FetchedMessage, &See);
    }

    protected override void Hear()
    {
        Presses += s_presses;
        Notches += s_notches;
        s_presses = 0;
        s_notches = 0;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvStdcall)])]
    static nint See(int code, nint fetching, nint content)
    {
        if (code >= 0 && fetching == RemovingFetch)
        {
            var message = (Message*)content;
            if (message->Kind == LeftButtonMessage) s_presses++;
            else if (message->Kind == WheelMessage) s_notches += (short)(message->FirstNumber >> WheelUnitsShift) / WheelUnitsPerNotch;
        }
        return WindowsHook.PassOn(0, code, fetching, content);
    }

    [StructLayout(LayoutKind.Sequential)]
    readonly struct Message
    {
        readonly nint _window;
        public readonly uint Kind;
        public readonly nint FirstNumber;
    }
}
