/*
 * Counts whole microseconds since the Unix epoch, ten ticks of 100 nanoseconds to each.
 */
namespace ZandrelSDK;

/// <summary>Turns dates into Unix time.</summary>
public static class DateTimeExtensions
{
    public static readonly DateTimeOffset UnixEpoch = DateTimeOffset.UnixEpoch;

    public static long ToUnixTimeMicroseconds(this DateTimeOffset time) => (time - UnixEpoch).Ticks / 10;
}
