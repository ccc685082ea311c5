using System.Text.Encodings.Web;
using System.Text.Json;
using Quenvar.Engine;

namespace Quenvar.Services;

/// <summary>One request as the service layer hands it over.</summary>
sealed record NativeRequest(string Method, string Address, string Body, string AppId, string AuthToken, int TryCount);

/// <summary>
/// Sends requests one after the other, so that they arrive in order, and reports those that fail.
/// Remembers for the next start if the program ends while the server can't be reached.
/// </summary>
sealed class NativeRequests(SaveSubfolder folder, string offlineFile, Action<string> failed)
{
    /// <summary>What a server answers to a request that it won't take at any time.</summary>
    const int BadRequestStatus = 400, TooLargeStatus = 413, UnprocessableStatus = 422;

    static readonly JsonSerializerOptions PlainOptions = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    readonly Queue<NativeRequest> _waiting = new();

    /// <summary>The latest request for which there was no connection, until there is one again.</summary>
    NativeRequest? _stranded;

    public IEnumerable<string> Unanswered => _waiting.Select(request => MakeReport(request, default));

    public void WatchForQuit() => App.OnQuit += RecordOfflineSession;

    public void Add(NativeRequest request)
    {
        _waiting.Enqueue(request);
        if (_waiting.Count == 1) SendNext();
    }

    void SendNext()
    {
        var next = _waiting.Peek();
        Web.Send(new(next.Method, next.Address)
        {
            Body = next.Body, Headers = [("Authorization", next.AuthToken), ("App-Id", next.AppId), ("Try-Count", $"{next.TryCount}")],
        }, OnAnswer);
    }

    void OnAnswer(WebReply reply)
    {
        var request = _waiting.Dequeue();
        _stranded = reply.IsConnectionError ? request : null;
        if (reply.Status is BadRequestStatus or TooLargeStatus or UnprocessableStatus)
            Log.Warning($"The server refuses a request for good ({reply.Status}), so it is dropped: {new Uri(request.Address).AbsolutePath}");
        else if (!reply.IsSuccess) failed(MakeReport(request, reply));
        if (_waiting.Count > 0) SendNext();
    }

    static string MakeReport(NativeRequest request, WebReply reply) => JsonSerializer.Serialize(new
    {
        method = request.Method,
        url = request.Address,
        tryCount = request.TryCount,
        statusCode = reply.Status,
        isOffline = reply.IsConnectionError,
        isFail = reply.Status > 0,
        sessionId = SessionOf(request),
        data = request.Body,
    }, PlainOptions);

    static long SessionOf(NativeRequest request)
    {
        using var body = JsonDocument.Parse(request.Body);
        return body.RootElement.TryGetProperty("sessionId", out var id) ? id.GetInt64() : 0;
    }

    void RecordOfflineSession()
    {
        if (_stranded is { } request) folder.Write(offlineFile, $"{SessionOf(request)}");
    }
}
