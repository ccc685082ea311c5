using ZandrelSDK;

namespace Quenvar.Sdk;

/// <summary>
/// What waits to be sent to the server, and what has to be sent again. Nothing is lost:
/// a file keeps for the next start what has no answer yet, so that after a crash some of it may arrive twice. Driven by <see cref="ZandrelCore"/>.
/// </summary>
sealed class RequestQueue(ZandrelCore core, ZandrelAPI api, List<Request> failed)
{
    const int BatchSize = 10, MillisecondsPerSecond = 1000;

    /// <summary>The pause after a failure doubles with each try, so many times; then it is a second again.</summary>
    const int BackOffSteps = 6;

    const float BatchPause = 3;

    readonly Queue<Request> _queue = new();

    /// <summary>Requests of earlier runs that are not to be sent in this one: the server's settings don't change any more.</summary>
    readonly List<Request> _refused = [];

    bool _isRebuilt, _isProcessing, _isBatchRunning;

    /// <summary>Set while the server says that it isn't well: batches wait.</summary>
    public bool IsServerUnwell { get; set; }

    public void EnqueueRequest(Request request)
    {
        if (request.type == RequestType.UserOpen) DropAppOpenRequests();
        _queue.Enqueue(request);
        ZandrelLogger.Log($"Event queue {request}");
    }

    /// <summary>Takes a request back that failed. One greeting is enough: a newer one takes the place of those that wait.</summary>
    public void OnFailedRequest(string json)
    {
        api.EnqueueFailRequest(json);
        if (failed.Count == 0 || !IsAppOpenRequest(failed[^1])) return;
        bool isAnotherWaiting = failed.Count(IsAppOpenRequest) > 1 || _queue.Any(IsAppOpenRequest);
        if (isAnotherWaiting) failed.RemoveAt(failed.Count - 1);
    }

    /// <summary>Sends what waits, and again what failed long enough ago.</summary>
    /// <param name="isForced">Sends also while the player is away.</param>
    /// <param name="sendsInBatches">Sends in batches what failed.</param>
    public void ProcessQueue(bool isForced, bool sendsInBatches)
    {
        if (!isForced && !_isProcessing) return;
        if (sendsInBatches)
        {
            if (!_isBatchRunning) core.StartRoutine(BatchPost());
        }
        else if (failed.Count > 0) SendDue(failed.Count);
        while (_queue.TryDequeue(out var request)) CallApi(request);
    }

    /// <summary>Stops sending, as the player has turned away.</summary>
    public void Pause() => _isProcessing = false;

    /// <summary>Goes on sending, as the player is back: all that failed has new chances.</summary>
    public void Resume()
    {
        foreach (var request in failed) request.tryCount = 0;
        _isProcessing = true;
    }

    /// <summary>Keeps for the next start whatever has no answer yet.</summary>
    public void SaveQueue()
    {
        if (!_isRebuilt) return;
        try
        {
            while (_queue.TryDequeue(out var request)) failed.Add(request);
            FileUtils.SaveToFile(FileType.ZandrelDataQueue,
                new QueueData { queue = [.. _refused, .. failed, .. core.Plugin.UnansweredRequests.Select(Request.FromJson)] });
        }
        catch (Exception failure)
        {
            ZandrelLogger.LogException(failure);
        }
    }

    /// <summary>Takes over what earlier runs left behind.</summary>
    public void RebuildQueue()
    {
        try
        {
            if (!FileUtils.IsFileExists(FileType.ZandrelDataQueue)) ZandrelLogger.Log($"File not exist {FileType.ZandrelDataQueue} yet.");
            else if (FileUtils.ReadFromFile<QueueData>(FileType.ZandrelDataQueue) is { } stored)
            {
                // Another version of the game may know more kinds.
                stored.queue.RemoveAll(request => !Enum.IsDefined(request.type));
                foreach (var request in stored.queue)
                {
                    request.tryCount = 0;
                    // The server may have moved.
                    request.url = ZandrelAPIEnvironment.UrlOf(request.type);
                }
                failed.InsertRange(0, stored.queue);
            }
        }
        catch (Exception failure)
        {
            ZandrelLogger.LogWarning($"The file of waiting requests can't be used: {failure.Message}");
        }
        _isRebuilt = true;
        _isProcessing = true;
    }

    IEnumerator BatchPost()
    {
        _isBatchRunning = failed.Count > 0;
        while (_isBatchRunning)
        {
            ZandrelLogger.Log("BatchPost start new batch");
            if (!IsServerUnwell) SendDue(BatchSize, isBatch: true);
            ZandrelLogger.Log($"BatchPost wait {BatchPause}:");
            yield return Wait.Seconds(BatchPause);
            _isBatchRunning = failed.Count > 0;
        }
    }

    void SendDue(int maxRequests, bool isBatch = false)
    {
        long now = Utils.TimestampMilliseconds;
        int first = Math.Max(0, failed.Count - maxRequests);
        for (int i = failed.Count - 1; i >= first; i--)
        {
            var request = failed[i];
            long pause = MillisecondsPerSecond << (request.tryCount % BackOffSteps);
            // A try in the future means that somebody set the clock back.
            if (now >= request.lastTryTs && now - request.lastTryTs <= pause) continue;
            failed.RemoveAt(i);
            if (isBatch)
            {
                ZandrelLogger.Log($"BatchPost request: {request.url}");
                ZandrelLogger.Log($"BatchPost batch count: {failed.Count}");
            }
            CallApi(request);
        }
    }

    void CallApi(Request request)
    {
        ZandrelLogger.Log($"CallApi: eventName: {request.EventName}");
        if (request.type == RequestType.Events
            && !core.CanSendEvent(request.EventName ?? "", request.ActivityKind?.ToPascalCase().ToEnum<ActivityKind>(ignoreCase: true)))
        {
            ZandrelLogger.Log("no call api");
            _refused.Add(request);
            return;
        }
        api.Request(request);
    }

    void DropAppOpenRequests()
    {
        failed.RemoveAll(IsAppOpenRequest);
        if (!_queue.Any(IsAppOpenRequest)) return;
        var others = _queue.Where(request => !IsAppOpenRequest(request)).ToArray();
        _queue.Clear();
        foreach (var request in others) _queue.Enqueue(request);
    }

    static bool IsAppOpenRequest(Request request) => request.type == RequestType.UserOpen;
}
