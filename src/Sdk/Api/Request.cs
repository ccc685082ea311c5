namespace ZandrelSDK;

/// <summary>The body of every request: the payload travels as text inside it.</summary>
public sealed class ZandrelData
{
    public bool isOffline;
    public bool isFail;
    public long sessionId;
    public string data = "";
}

/// <summary>The file of requests that wait for the next start.</summary>
public sealed class QueueData
{
    public List<Request> queue = [];
}

/// <summary>Something to be sent to the server, now or later. Its fields are kept in a file; its payload object lives only in this run.</summary>
public sealed class Request
{
    public RequestType type;
    public string method = "";
    public string url = "";
    public int tryCount;

    /// <summary>What the server said to the last try; 0 if it said nothing.</summary>
    public int statusCode;

    public bool isOffline;
    public bool isFail;
    public long lastTryTs;
    public long sessionId;

    /// <summary>The payload of the request as JSON.</summary>
    public string data = "";

    [JsonIgnore] public string? ActivityKind { get; private init; }

    [JsonIgnore] public string? EventName { get; private init; }

    [JsonIgnore] public BasePayload? Data { get; private init; }

    public static Request New(RequestType type, BasePayload payload, string method) => new()
    {
        type = type,
        method = method,
        url = ZandrelAPIEnvironment.UrlOf(type),
        sessionId = SessionUtils.Instance.SessionId,
        Data = payload,
        data = payload.ToJson(),
        ActivityKind = (payload as EventPayload)?.activityKind,
        EventName = (payload as EventPayload)?.eventName,
    };

    /// <summary>Reads the report of a request that failed, which holds its whole body and doesn't know its type.</summary>
    public static Request FromJson(string json)
    {
        var request = ServerJson.Read<Request>(json);
        request.type = ZandrelAPIEnvironment.TypeOf(request.url);
        request.lastTryTs = Utils.TimestampMilliseconds;
        request.data = ServerJson.Read<ZandrelData>(request.data).data;
        return request;
    }

    /// <summary>Brings the request up to date before each try: the session, and what may have changed of the payload.</summary>
    public void Refresh()
    {
        sessionId = SessionUtils.Instance.SessionId;
        if (Data is null) return;
        try
        {
            if (Data.DidFilled) Data.Refresh();
            else Data.FillFields();
            data = Data.ToJson();
        }
        catch (Exception failure)
        {
            ZandrelLogger.LogException(failure);
        }
    }

    /// <summary>The request for logs, where payloads don't belong: they hold the token for push messages.</summary>
    public override string ToString() => $"type: {type}, method: {method}, url: {url}, tryCount: {tryCount}, statusCode: {statusCode}, " +
        $"isOffline: {isOffline}, isFail: {isFail}, lastTryTs: {lastTryTs}, sessionId: {sessionId}, data: {SecretFilter.HideTokens(data)}, " +
        $"EventName: {EventName}, Data: {Data}";
}
