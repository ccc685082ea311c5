/*
 * Prefixes messages and hands them to the engine's log. Log, LogWarning and LogError pass through
 * Write, which drops them unless the settings' level is Debug; LogAlways skips that check.
 */
namespace ZandrelSDK;

/// <summary>Log lines of the service layer. The settings can switch off all but the most important ones.</summary>
public static class ZandrelLogger
{
    public const string LogPrefix = "[ZandrelSDK]";

    /// <summary>
    /// Read from the settings at each call, so nothing here holds an older level.
    /// </summary>
    public static ZandrelLogLevel Level => ZandrelSettings.Instance.logLevel;

    /// <summary>
    /// Only Debug counts as on; at another level even errors sent through LogError are dropped.
    /// </summary>
    public static bool IsLoggingEnabled => Level == ZandrelLogLevel.Debug;

    public static void Log(object? message, string? tag = null) => Write(message, ZandrelLogType.Info, tag);

    public static void LogWarning(object? message, string? tag = null) => Write(message, ZandrelLogType.Warning, tag);

    public static void LogError(object? message, string? tag = null) => Write(message, ZandrelLogType.Error, tag);

    public static void LogException(Exception exception)
    {
        if (IsLoggingEnabled) Quenvar.Engine.Log.Exception(exception, Line("Exception msg", LogPrefix));
    }

    public static void LogAlways(object? message, ZandrelLogType logType, string? tag = null)
    {
        // Without a tag, "ready" becomes "[ZandrelSDK] ready"; with the tag "Ads" it becomes
        // "[ZandrelSDK]<Ads> ready".
        string line = Line(message, tag);
        if (logType == ZandrelLogType.Error) Quenvar.Engine.Log.Error(line);
        else if (logType == ZandrelLogType.Warning) Quenvar.Engine.Log.Warning(line);
        else if (logType == ZandrelLogType.Info) Quenvar.Engine.Log.Info(line);
    }

    static void Write(object? message, ZandrelLogType type, string? tag)
    {
        if (IsLoggingEnabled) LogAlways(message, type, tag);
    }

    static string Line(object? message, string? tag) => tag is null ? $"{LogPrefix} {message}" : $"{LogPrefix}<{tag}> {message}";
}
