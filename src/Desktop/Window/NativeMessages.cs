using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Quenvar.Engine;
using Raylib_cs;

namespace Quenvar.Desktop;

/// <summary>Brings what the window library has to say into the game's log.</summary>
static unsafe class NativeMessages
{
    public static void Listen()
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetTraceLogCallback(&Write);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Write(int level, sbyte* format, sbyte* values)
    {
        string text = Logging.GetLogMessage((nint)format, (nint)values);
        Log.Warning(text);
        // The library goes on without a context and crashes.
        if (!Raylib.IsWindowReady() && text.StartsWith("GLFW: Error: 655", StringComparison.Ordinal))
        {
            Console.Error.WriteLine("The window can't be opened: its graphics driver lacks OpenGL 3.3.");
            Environment.Exit(1);
        }
    }
}
