/*
 * Runs the static Log against a real file in a temporary folder that each test gets for itself. A
 * test opens the log with WriteToFile, writes messages, and calls ReadLog, which resets the static
 * state and so closes the file before reading it. Dispose then deletes the folder.
 */
namespace Quenvar.Tests;

public sealed class LogTests : IDisposable
{
    readonly string _folder = Directory.CreateTempSubdirectory("quenvar-").FullName;

    string FilePath => Path.Combine(_folder, "log", "game.txt");

    public void Dispose() => Directory.Delete(_folder, true);

    [Fact]
    public void The_log_of_the_last_run_is_kept_with_its_details()
    {
        Log.WriteToFile(FilePath);
        Log.Info("first run", "its details");
        Log.WriteToFile(FilePath);
        Log.Info("second run");
        // The second WriteToFile has moved the first run's file to this name, so it can be read
        // while the new log is still open.
        Assert.Contains("first run\nits details", File.ReadAllText(FilePath + ".last").ReplaceLineEndings("\n"));
        Assert.Contains("second run", ReadLog());
    }

    [Fact]
    public void A_full_log_says_so_and_grows_no_more()
    {
        Log.WriteToFile(FilePath);
        string megabyte = new('x', 1 << 20);
        // Six messages of 1 << 20 characters would make 6 << 20, so a length below 5 << 20 shows
        // that some were dropped.
        for (int i = 0; i < 6; i++) Log.Info(megabyte);
        string written = ReadLog();
        Assert.EndsWith("The log is full, and takes only errors now.", written.TrimEnd());
        Assert.InRange(written.Length, 4 << 20, 5 << 20);
    }

    [Fact]
    public void A_full_log_still_has_room_for_errors()
    {
        Log.WriteToFile(FilePath);
        Log.Info(new('x', 4 << 20));
        Log.Error("real trouble");
        Log.Info("chatter");
        string written = ReadLog();
        Assert.Contains("real trouble", written);
        Assert.DoesNotContain("chatter", written);
    }

    [Fact]
    public void A_game_outlives_the_terminal_that_started_it()
    {
        var terminal = Console.Error;
        // Console.Error belongs to the whole process, so the finally block must put it back for
        // other tests.
        Console.SetError(new ClosedTerminal());
        try
        {
            Log.WriteToFile(FilePath);
            Log.Warning("no sound");
        }
        finally { Console.SetError(terminal); }
        Assert.Contains("no sound", ReadLog());
    }

    /// <summary>Ends the log before: Windows lets nobody read a file that is being written.</summary>
    string ReadLog()
    {
        Statics.ResetAll();
        return File.ReadAllText(FilePath);
    }

    sealed class ClosedTerminal : StringWriter
    {
        public override void WriteLine(string? value) => throw new IOException();
    }
}
