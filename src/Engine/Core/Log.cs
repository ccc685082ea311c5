using System.Globalization;

namespace Quenvar.Engine;

/// <summary>How much a log line matters.</summary>
public enum LogLevel { Debug, Info, Warning, Error, Exception }

/// <summary>One line of the log, and below it what else helps to understand it, such as a stack.</summary>
public readonly record struct LogLine(LogLevel Level, string Text, string? Details = null);

/// <summary>
/// The log of the whole program: a file of limited size for everything, the console for what needs somebody's attention,
/// and an event for whoever shows or checks lines. Any thread may write.
/// </summary>
public static class Log
{
    /// <summary>Size at which the log takes no more, and how much beyond that is kept for errors.</summary>
    const long MaxFileBytes = 4 << 20, SpareBytes = 1 << 20;

#if DEBUG
    const LogLevel UsualLevel = LogLevel.Debug;
#else
    const LogLevel UsualLevel = LogLevel.Info;
#endif

    static readonly Lock Gate = new();
    static StreamWriter? s_file;

    /// <summary>Raised for every line, on the thread that wrote it.</summary>
    public static event Action<LogLine>? OnLine;

    static Log() => Statics.OnReset(() =>
    {
        LowestLevel = UsualLevel;
        CloseFile();
    });

    /// <summary>Lines below this level are dropped.</summary>
    public static LogLevel LowestLevel { get; set; } = UsualLevel;

    public static void Debug(string text) => Write(new(LogLevel.Debug, text));

    /// <param name="text">What others may look for.</param>
    /// <param name="details">What has happened, where the text is too short to say it.</param>
    public static void Info(string text, string? details = null) => Write(new(LogLevel.Info, text, details));

    public static void Warning(string text) => Write(new(LogLevel.Warning, text));

    /// <summary>A warning about a misuse whose caller is worth knowing.</summary>
    public static void WarningWithStack(string text) => Write(new(LogLevel.Warning, text, Environment.StackTrace));

    /// <param name="text">What others may look for.</param>
    /// <param name="details">What has happened, where the text is too short to say it.</param>
    public static void Error(string text, string? details = null) => Write(new(LogLevel.Error, text, details));

    /// <summary>Logs a failure with its stack and what was being done; the caller goes on.</summary>
    public static void Exception(Exception failure, string whileDoing) =>
        Write(new(LogLevel.Exception, $"{whileDoing}: {failure.GetType().Name}: {failure.Message}", failure.ToString()));

    /// <summary>Also writes to a file. The log of the last run stays beside it; a file that can't be opened is no reason to stop.</summary>
    public static void WriteToFile(string path)
    {
        CloseFile();
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            if (File.Exists(path)) File.Move(path, path + ".last", overwrite: true);
            var file = new StreamWriter(path) { AutoFlush = true };
            lock (Gate) s_file = file;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Warning($"No log file: {failure.Message}");
        }
    }

    static void CloseFile()
    {
        lock (Gate)
        {
            s_file?.Dispose();
            s_file = null;
        }
    }

    static void Write(LogLine line)
    {
        if (line.Level < LowestLevel) return;
        lock (Gate)
        {
            string text = line.Details is null ? line.Text : line.Text + Environment.NewLine + line.Details;
            if (line.Level >= LogLevel.Warning) WriteToTerminal(text);
            AppendToFile(line.Level, text);
        }
        foreach (var listener in Delegate.EnumerateInvocationList(OnLine))
        {
            try { listener(line); }
            catch (Exception failure) { WriteToTerminal($"A listener of the log fails: {failure}"); }
        }
    }

    /// <summary>Does without the terminal that started the game if that has been closed since, or never was there.</summary>
    static void WriteToTerminal(string text)
    {
        try { Console.Error.WriteLine(text); }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException) { }
    }

    static void AppendToFile(LogLevel level, string text)
    {
        if (s_file is null) return;
        try
        {
            bool wasFull = s_file.BaseStream.Length >= MaxFileBytes;
            if (wasFull && level < LogLevel.Error) return;
            s_file.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{DateTime.Now:HH:mm:ss.fff} {level} {text}"));
            if (!wasFull && s_file.BaseStream.Length >= MaxFileBytes) s_file.WriteLine("The log is full, and takes only errors now.");
            if (s_file.BaseStream.Length < MaxFileBytes + SpareBytes) return;
            s_file.Dispose();
        }
        catch (IOException) { }
        s_file = null;
    }
}
