namespace Quenvar.Tests;

/// <summary>Takes the computer to other time zones and home again. Where the system knows none it stays, which no test minds.</summary>
sealed class Journey : IDisposable
{
    readonly string? _home = Environment.GetEnvironmentVariable("TZ");

    /// <summary>Goes somewhere; returns what the clocks show there at a moment.</summary>
    public DateTime GoTo(string? timeZone, DateTime moment = default)
    {
        Environment.SetEnvironmentVariable("TZ", timeZone);
        TimeZoneInfo.ClearCachedData();
        return moment.ToLocalTime();
    }

    public void Dispose() => GoTo(_home);
}
