namespace ZandrelSDK;

/// <summary>
/// The one sender of requests to the service layer's server. Those whose reply matters go out from here;
/// the others go through the native side, and come back to the list of failed ones if they don't arrive. Owned by <see cref="ZandrelCore"/>.
/// </summary>
public sealed class ZandrelAPI(string appId, string appSecret, ZandrelPlugin plugin, List<Request> failed)
{
    /// <summary>Failed requests that are kept at most.</summary>
    public const int MaxFailedCount = 250;

    public string AppId => appId;

    /// <summary>Sends a request, waits for no reply and counts the try.</summary>
    public void Request(Request request)
    {
        ZandrelLogger.Log($"Request url: {request.url}");
        request.tryCount++;
        request.lastTryTs = Utils.TimestampMilliseconds;
        request.isFail = request.statusCode > 0;
        string body = BodyOf(request);
        ZandrelLogger.Log($"Request {request.method}:{request.url} payload: {SecretFilter.HideTokens(body)}");
        plugin.NativeRequest(request.method, request.url, body, appId, Utils.GenerateHash(body, appSecret), request.tryCount);
    }

    /// <summary>Sends a request. The routine ends when one of the two callbacks has been called.</summary>
    public IEnumerator RequestWithResponse<T>(Request request, Action<Response<T>>? onSuccess, Action<Response<T>>? onFailure) where T : class
    {
        ZandrelLogger.Log($"Request url: {request.url}");
        string body = BodyOf(request), path = new Uri(request.url).PathAndQuery;
        ZandrelLogger.Log($"Request {request.method}:{path} payload: {SecretFilter.HideTokens(body)}");
        WebReply? answer = null;
        Web.Send(CreateRequest(request, Utils.GenerateHash(body, appSecret), body), reply => answer = reply);
        while (answer is null) yield return null;
        ZandrelLogger.Log($"Response url {path}: {SecretFilter.CleanReplyForLog(answer.Value.Text)}");
        var response = Response<T>.From(answer.Value);
        if (response is { IsConnectionError: false, IsProtocolError: false })
        {
            onSuccess.Raise(response);
            yield break;
        }
        // Servers come and go: that is no error of the game's.
        ZandrelLogger.LogWarning($"{(response.IsConnectionError ? "Request" : "Protocol")} Error: {response.Message}\nUrl: {request.url}");
        onFailure.Raise(response);
    }

    /// <summary>Sends a request for those who await its reply. Ends normally also when the request fails.</summary>
    public Task<Response<T>> RequestAsync<T>(Request request) where T : class
    {
        var done = new TaskCompletionSource<Response<T>>();
        ZandrelCore.Instance.StartRoutine(RequestWithResponse<T>(request, done.SetResult, done.SetResult));
        return done.Task;
    }

    /// <summary>Takes the report of a request that failed.</summary>
    public void EnqueueFailRequest(string json)
    {
        try
        {
            EnqueueFailRequest(ZandrelSDK.Request.FromJson(json));
        }
        catch (Exception failure)
        {
            ZandrelLogger.LogError($"A failed request can't be kept: {failure.Message}");
        }
    }

    public void EnqueueFailRequest(Request request)
    {
        if (failed.Count >= MaxFailedCount)
        {
            ZandrelLogger.Log($"Failed queue size ${failed.Count}");
            return;
        }
        failed.Add(request);
        ZandrelLogger.Log($"Failed request added to queue ${request.url}");
    }

    WebRequest CreateRequest(Request request, string signature, string body) => new(request.method, request.url)
    {
        Body = body, Headers = [("Authorization", signature), ("App-Id", appId)],
    };

    static string BodyOf(Request request)
    {
        request.Refresh();
        return request.method == "GET" ? "" : ServerJson.Write(new ZandrelData
        {
            isOffline = request.isOffline, isFail = request.isFail, sessionId = request.sessionId, data = request.data,
        });
    }
}
