using System.IO.Pipes;
using System.Runtime.InteropServices;
using System.Security.Cryptography;
using System.Text;

namespace Quenvar.Desktop;

/// <summary>
/// What a start does when the game runs already with the same saves: it calls the window that is open, and that one comes to the front.
/// </summary>
static partial class SingleInstance
{
    const int PatienceMilliseconds = 500, AnyProcess = -1;

    /// <summary>Name under which the game can be called: one for each folder of saves, as nobody else's game may answer.</summary>
    static string PipeName => $"quenvar-{Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(Folders.Saves)))[..16]}";

    /// <summary>Calls the game that runs already. False if it doesn't answer: it has only begun, is about to end, or hangs.</summary>
    public static bool CallToFront()
    {
        try
        {
            // Only who has the player's attention may hand it on.
            if (OperatingSystem.IsWindows()) _ = AllowSetForegroundWindow(AnyProcess);
            using var pipe = new NamedPipeClientStream(".", PipeName, PipeDirection.In, PipeOptions.Asynchronous | PipeOptions.CurrentUserOnly);
            pipe.Connect(PatienceMilliseconds);
            var answer = pipe.ReadAsync(new byte[1]).AsTask();
            return answer.Wait(PatienceMilliseconds) && answer.Result > 0;
        }
        catch (Exception failure) when (failure is IOException or TimeoutException or UnauthorizedAccessException or AggregateException)
        {
            return false;
        }
    }

    /// <summary>Answers the calls of later starts from now on.</summary>
    /// <param name="comeToFront">Runs on a thread of the system's; returns false if the game is about to end.</param>
    public static async Task Listen(Func<bool> comeToFront)
    {
        try
        {
            while (true)
            {
                using var pipe = new NamedPipeServerStream(
                    PipeName, PipeDirection.Out, 1, PipeTransmissionMode.Byte, PipeOptions.Asynchronous | PipeOptions.CurrentUserOnly);
                await pipe.WaitForConnectionAsync().ConfigureAwait(false);
                bool isComing = comeToFront();
                try
                {
                    if (isComing) pipe.WriteByte(1);
                }
                catch (IOException)
                {
                    // Whoever called has lost patience.
                }
            }
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"A second start can't call this one: {failure.Message}");
        }
    }

    [LibraryImport("user32.dll")]
    private static partial int AllowSetForegroundWindow(int process);
}
