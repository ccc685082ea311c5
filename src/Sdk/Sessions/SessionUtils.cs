namespace ZandrelSDK;

/// <summary>Measures how long the player stays at a time. Driven by <see cref="ZandrelCore"/>.</summary>
public sealed class SessionUtils : Singleton<SessionUtils>, IUtility
{
    const string LogTag = "Session";

    long? _sessionId;
    long _startTimestamp, _endTimestamp;
    bool _isSessionStarted;

    public bool IsEnabled { get; set; }

    /// <summary>Id of the session, the same for the whole run; part of every request.</summary>
    public long SessionId => _sessionId ??= Utils.TimestampMilliseconds;

    public void StartSession()
    {
        if (!CheckEnabled()) return;
        if (_isSessionStarted)
        {
            ZandrelLogger.LogWarning("session is already started!", LogTag);
            return;
        }
        _startTimestamp = Utils.TimestampMilliseconds;
        ZandrelLogger.Log($"sessionId: {SessionId}", LogTag);
        ZandrelLogger.Log($"session started at Unix time: {_startTimestamp}", LogTag);
        ZandrelCallbacks.InvokeEvent(CallbackType.OnSessionStarted);
        _isSessionStarted = true;
    }

    public void EndSession()
    {
        if (!CheckEnabled()) return;
        if (!_isSessionStarted)
        {
            ZandrelLogger.LogWarning("session cannot be ended because it's is not started yet!", LogTag);
            return;
        }
        _endTimestamp = Utils.TimestampMilliseconds;
        ZandrelLogger.Log($"sessionId: {SessionId}", LogTag);
        ZandrelLogger.Log($"session ended at Unix time: {_endTimestamp}", LogTag);
        ZandrelLogger.Log($"session duration: {GetDuration()} seconds", LogTag);
        ZandrelCallbacks.InvokeEvent(CallbackType.OnSessionEnded);
        _isSessionStarted = false;
    }

    /// <summary>Seconds of the session that runs, or of the last one.</summary>
    public long GetDuration()
    {
        if (!CheckEnabled()) return 0;
        if (_isSessionStarted) return Utils.ToSeconds(Utils.TimestampMilliseconds - _startTimestamp);
        if (_startTimestamp < _endTimestamp) return Utils.ToSeconds(_endTimestamp - _startTimestamp);
        ZandrelLogger.LogWarning("session has not ended yet or end time is invalid.", LogTag);
        return 0;
    }

    public void OnFocusChanged(bool hasFocus)
    {
        if (hasFocus) StartSession();
        else EndSession();
    }

    /// <summary>Whether this is switched on; warns if not.</summary>
    bool CheckEnabled()
    {
        if (!IsEnabled) ZandrelLogger.LogWarning("is not enabled!", LogTag);
        return IsEnabled;
    }
}
