/*
 * Passes messages to the engine's log at info, warning or error level. Tagged puts a bold,
 * coloured label before each message, and the methods differ in level, colour and label.
 * Exceptions go straight to the log without a label.
 */
namespace PlovikStudio.Utilities;

/// <summary>Log lines with a tag in front, so that the game's own stand out.</summary>
public static class PLogger
{
    const string Tag = "[PLOVIK]";

    public static void Log(object? message) => Quenvar.Engine.Log.Info(Tagged("orange", Tag, message));

    public static void LogAnalytics(object? message) => Quenvar.Engine.Log.Info(Tagged("white", Tag, message));

    /// <summary>
    /// Goes out as a warning, unlike the other analytics lines, which are info.
    /// </summary>
    public static void LogAnalyticsAdjust(object? message) => Quenvar.Engine.Log.Warning(Tagged("green", "ADJUST", message));

    public static void LogWarning(object? message) => Quenvar.Engine.Log.Warning(Tagged("orange", Tag, message));

    public static void LogError(object? message) => Quenvar.Engine.Log.Error(Tagged("red", Tag, message));

    public static void LogEvent(object? message) => Quenvar.Engine.Log.Info(Tagged("green", "EVNT:", message));

    public static void LogKZ(object? message) => Quenvar.Engine.Log.Info(Tagged("blue", "KZLOG", message));

    public static void LogKZ2(object? message) => Quenvar.Engine.Log.Info(Tagged("pink", "KZLOG", message));

    public static void LogException(Exception exception) => Quenvar.Engine.Log.Exception(exception, "Caught");

    /// <summary>
    /// A null message leaves only the label and the space after it.
    /// </summary>
    static string Tagged(string colour, string tag, object? message) => $"<color={colour}><b>{tag}</b></color> {message}";
}
