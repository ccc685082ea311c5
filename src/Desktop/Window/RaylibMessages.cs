using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Quenvar.Desktop;

/// <summary>Brings what the window library has to say into the game's log.</summary>
static unsafe class RaylibMessages
{
    /// <summary>How the library begins to tell that there is no OpenGL, not in this version, or not for this screen.</summary>
    static readonly string[] NoDriverBeginnings = ["GLFW: Error: 65542", "GLFW: Error: 65543", "GLFW: Error: 65545"];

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
        if (Raylib.IsWindowReady() || !NoDriverBeginnings.Any(text.StartsWith)) return;
        // The library would go on without a window and crash, and nothing can be thrown through it.
        StartFailure.Show(GameWindow.NoDriverMessage);
        Environment.Exit(1);
    }
}
