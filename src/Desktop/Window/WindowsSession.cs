using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Quenvar.Desktop;

/// <summary>Hears that Windows logs off or shuts down. A program with a window gets no signal then, and is gone once its window knows.</summary>
static unsafe class WindowsSession
{
    const int EndMessage = 0x16;

    static Action? s_onEnd;

    /// <summary>Calls a function when the session ends, on the thread of the window, which must be this one.</summary>
    public static void Listen(Action onEnd)
    {
        s_onEnd = onEnd;
        WindowsHook.Add(WindowsHook.SentMessage, &See);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvStdcall)])]
    static nint See(int code, nint origin, nint content)
    {
        var message = (Message*)content;
        if (code >= 0 && message->Kind == EndMessage && message->IsCertain != 0) s_onEnd!();
        return WindowsHook.PassOn(0, code, origin, content);
    }

    [StructLayout(LayoutKind.Sequential)]
    readonly struct Message
    {
        readonly nint _secondNumber;
        public readonly nint IsCertain;
        public readonly uint Kind;
    }
}
