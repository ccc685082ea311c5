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
    static void Write(int level, sbyte* format, sbyte* values) => Log.Warning(Logging.GetLogMessage((nint)format, (nint)values));
}
