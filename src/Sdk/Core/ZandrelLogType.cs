/*
 * Severity by which ZandrelLogger.LogAlways picks the engine's log method.
 */
namespace ZandrelSDK;

public enum ZandrelLogType { Info, Warning, Error }
