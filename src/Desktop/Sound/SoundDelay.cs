using System.Runtime.InteropServices;

namespace Quenvar.Desktop;

/// <summary>
/// How far ahead Linux's sound server is handed the sound. With less than this it breaks off for moments while all cores are busy.
/// </summary>
static partial class SoundDelay
{
    /// <summary>Sets the delay, unless the player has. Called before the sound device is opened.</summary>
    public static void Set()
    {
        if (OperatingSystem.IsLinux()) _ = SetVariable("PULSE_LATENCY_MSEC", "60", overwrites: 0);
    }

    /// <summary>Sets a variable that libraries can read: the runtime keeps those of its own to itself.</summary>
    [LibraryImport("libc", EntryPoint = "setenv", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int SetVariable(string name, string value, int overwrites);
}
