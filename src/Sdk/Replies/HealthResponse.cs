namespace ZandrelSDK;

/// <summary>The server's answer to the question how it is.</summary>
public sealed class HealthResponse
{
    /// <summary>Seconds between two questions how the server is. What a server says changes nothing in this run.</summary>
    public int retryPeriod = 300;

    public int retryCount = 2;
    public long timestamp;
}
