using System.Runtime.InteropServices;

namespace Quenvar.Desktop;

/// <summary>Linux's sound library prints a page of its own when there is no device. The game says it in one line.</summary>
static unsafe partial class AlsaMessages
{
    public static void Silence()
    {
        if (!OperatingSystem.IsLinux()) return;
        try { _ = SetErrorHandler(&Ignore); }
        catch (Exception failure) when (failure is DllNotFoundException or EntryPointNotFoundException) { }
    }

    /// <summary>
    /// Takes a message and does nothing. The real handler takes more arguments; where the caller cleans up, ignoring them is allowed.
    /// </summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(System.Runtime.CompilerServices.CallConvCdecl)])]
    static void Ignore(nint file) { }

    [LibraryImport("libasound.so.2", EntryPoint = "snd_lib_error_set_handler")]
    private static partial int SetErrorHandler(delegate* unmanaged[Cdecl]<nint, void> handler);
}
