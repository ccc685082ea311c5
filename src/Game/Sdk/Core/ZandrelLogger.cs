/*
 * Puts a common prefix before the service layer's messages and passes them to the engine's log.
 * Log writes at debug level, while LogAlways lets the caller choose the level by value.
 */
namespace ZandrelSDK;

public enum ZandrelLogType { Info, Warning, Error }

/// <summary>Log lines of the service layer. Only those that matter to everybody pass at the usual log level.</summary>
public static class ZandrelLogger
{
    public const string LogPrefix = "[ZandrelSDK]";

    /// <summary>
    /// The engine's class is written with its full name because this method hides the short one.
    /// </summary>
    public static void Log(object? message, string? tag = null) => Quenvar.Engine.Log.Debug(Line(message, tag));

    public static void LogWarning(object? message, string? tag = null) => Quenvar.Engine.Log.Warning(Line(message, tag));

    public static void LogError(object? message, string? tag = null) => Quenvar.Engine.Log.Error(Line(message, tag));

    public static void LogException(Exception exception) => Quenvar.Engine.Log.Exception(exception, LogPrefix);

    public static void LogAlways(object? message, ZandrelLogType logType, string? tag = null)
    {
        string line = Line(message, tag);
        if (logType == ZandrelLogType.Error) Quenvar.Engine.Log.Error(line);
        else if (logType == ZandrelLogType.Warning) Quenvar.Engine.Log.Warning(line);
        else Quenvar.Engine.Log.Info(line);
    }

    /// <summary>
    /// With the tag Firebase, the message "ready" becomes "[ZandrelSDK]&lt;Firebase&gt; ready";
    /// without a tag the angle brackets are left out.
    /// </summary>
    static string Line(object? message, string? tag) => tag is null ? $"{LogPrefix} {message}" : $"{LogPrefix}<{tag}> {message}";
}
