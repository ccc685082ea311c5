namespace Quenvar.Engine;

/// <summary>What to ask a web server. May hold secrets: never log it.</summary>
public sealed class WebRequest(string method, string address)
{
    public string Method => method;

    public string Address => address;

    /// <summary>Text that is sent as it stands, as JSON. Null sends none, and no content type either.</summary>
    public string? Body { get; init; }

    public (string Name, string Value)[] Headers { get; init; } = [];

    /// <summary>
    /// Gets the bytes of a successful answer that is no text, beside the frames and before the answer is told.
    /// Such a request tells nobody anything, so it may follow redirects.
    /// </summary>
    internal Action<byte[]>? ReadBytes { get; init; }
}
