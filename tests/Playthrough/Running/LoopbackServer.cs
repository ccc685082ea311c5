using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Quenvar.Playthrough;

/// <summary>A request as it arrived; names of headers in any case.</summary>
public sealed record HeardRequest(string Method, string Path, IReadOnlyDictionary<string, string> Headers, string Body);

/// <summary>
/// A web server on this computer for tests and bots. A function says what it answers; null holds the line until the other side gives up. It is asked
/// for one request after the other, on another thread than the game's.
/// </summary>
public sealed class LoopbackServer : IDisposable
{
    const int MaxWaitMilliseconds = 30_000;

    readonly TcpListener _listener = new(IPAddress.Loopback, 0);
    readonly Func<HeardRequest, string?> _answer;
    readonly Lock _gate = new();
    int _heldRequests;

    public LoopbackServer(Func<HeardRequest, string?> answer)
    {
        _answer = answer;
        _listener.Start();
        Address = $"http://{_listener.LocalEndpoint}";
        _ = Listen();
    }

    public string Address { get; }

    /// <summary>Cuts every line without an answer.</summary>
    public bool IsDown { get; set; }

    /// <summary>A whole answer. Any other text is sent as it stands, so that a server can talk nonsense.</summary>
    public static string MakeReply(string body, int status = 200) =>
        $"HTTP/1.1 {status} Status\r\nContent-Length: {Encoding.UTF8.GetByteCount(body)}\r\nConnection: close\r\n\r\n{body}";

    /// <summary>Waits until the network has nothing left to do but what is held here: the game's time runs ahead of it.</summary>
    public void WaitForNetwork()
    {
        if (Web.RequestsUnderway == 0 || SpinWait.SpinUntil(() => Web.RequestsUnderway <= Volatile.Read(ref _heldRequests), MaxWaitMilliseconds))
            return;
        throw new TimeoutException("A request has no end.");
    }

    public void Dispose() => _listener.Dispose();

    async Task Listen()
    {
        while (_listener.Server.IsBound)
        {
            try { _ = Task.Run(Serve(await _listener.AcceptTcpClientAsync().ConfigureAwait(false))); }
            catch (Exception failure) when (failure is SocketException or ObjectDisposedException or InvalidOperationException) { }
        }
    }

    Func<Task> Serve(TcpClient client) => async () =>
    {
        using var line = client;
        var stream = client.GetStream();
        try
        {
            if (IsDown || await Read(stream) is not { } request) return;
            string? answer;
            lock (_gate) answer = _answer(request);
            if (answer is not null) await stream.WriteAsync(Encoding.UTF8.GetBytes(answer));
            else await Hold(stream);
        }
        catch (IOException) { }
    };

    async Task Hold(NetworkStream stream)
    {
        Interlocked.Increment(ref _heldRequests);
        try { await stream.CopyToAsync(Stream.Null); }
        finally { Interlocked.Decrement(ref _heldRequests); }
    }

    static async Task<HeardRequest?> Read(NetworkStream stream)
    {
        using var reader = new StreamReader(stream, Encoding.Latin1, leaveOpen: true);
        if ((await reader.ReadLineAsync())?.Split(' ') is not [var method, var path, _]) return null;
        var headers = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);
        while (await reader.ReadLineAsync() is { Length: > 0 } line) headers[line[..line.IndexOf(':')]] = line[(line.IndexOf(':') + 1)..].Trim();
        char[] body = new char[int.Parse(headers.GetValueOrDefault("Content-Length", "0"))];
        // Reading nothing would wait for more to come.
        if (body.Length > 0) await reader.ReadBlockAsync(body);
        return new(method, path, headers, Encoding.UTF8.GetString(Encoding.Latin1.GetBytes(body)));
    }
}
