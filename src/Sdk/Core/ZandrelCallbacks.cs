namespace ZandrelSDK;

/// <summary>What the player allows to be done with his data.</summary>
public enum AuthorizationStatus { NotDetermined, Authorized, Denied, Restricted }

/// <summary>What the service layer tells the game: how far it is, that it has started, and what became of sessions and consent.</summary>
public static class ZandrelCallbacks
{
    public const string PluginInitialized = "OnPluginInitialized", CmpCompleted = "OnCmpCompleted";

    const string LogTag = "NativeCallbacks";

    static readonly Dictionary<CallbackType, Delegate?> Handlers = [];

    static ZandrelCallbacks() => Statics.OnReset(Handlers.Clear);

    /// <summary>Raised when the native side is up.</summary>
    public static event Action OnPluginInitialized
    {
        add => Add(CallbackType.OnPluginInitialized, value);
        remove => Remove(CallbackType.OnPluginInitialized, value);
    }

    /// <summary>Raised once, when all adapters have started or failed.</summary>
    public static event Action OnSDKInitialized
    {
        add => Add(CallbackType.OnSDKInitialized, value);
        remove => Remove(CallbackType.OnSDKInitialized, value);
    }

    public static event Action<AuthorizationStatus> OnConsentResulted
    {
        add => Add(CallbackType.OnConsentResulted, value);
        remove => Remove(CallbackType.OnConsentResulted, value);
    }

    public static event Action OnSessionStarted
    {
        add => Add(CallbackType.OnSessionStarted, value);
        remove => Remove(CallbackType.OnSessionStarted, value);
    }

    public static event Action OnSessionEnded
    {
        add => Add(CallbackType.OnSessionEnded, value);
        remove => Remove(CallbackType.OnSessionEnded, value);
    }

    /// <summary>Raised as the start gets on: with the source of the report, its own progress and that of the whole, both from 0 to 1.</summary>
    public static event Action<Tag, float, float> OnLoadingProgress
    {
        add => Add(CallbackType.OnLoadingProgress, value);
        remove => Remove(CallbackType.OnLoadingProgress, value);
    }

    /// <summary>Raises an event. One whose parameter is of another kind is ignored.</summary>
    public static void InvokeEvent(CallbackType eventType, object? parameter = null)
    {
        if (!Enum.IsDefined(eventType)) throw new ArgumentOutOfRangeException(nameof(eventType));
        var handlers = Handlers.GetValueOrDefault(eventType);
        if (handlers is null) return;
        switch (handlers, parameter)
        {
            case (Action plain, _):
                ZandrelLogger.Log($"Invoking event: {eventType}");
                plain.Raise();
                break;
            case (Action<AuthorizationStatus> consent, AuthorizationStatus status):
                ZandrelLogger.Log($"Invoking event: {eventType}. Param: {status}");
                consent.Raise(status);
                break;
            case (Action<Tag, float, float> progress, (Tag tag, float own, float total)):
                ZandrelLogger.Log($"Invoking event: {eventType}. Params: {tag}, {own}, {total}");
                progress.Raise(tag, own, total);
                break;
        }
    }

    /// <summary>Turns an event of the native side into one of the service layer.</summary>
    public static void ForwardEvent(string eventJson)
    {
        if (CompactJson.Read(eventJson) is not IReadOnlyDictionary<string, object?> members)
        {
            ZandrelLogger.LogError("Failed to forward event due to invalid event data", LogTag);
            return;
        }
        string name = Utils.GetStringFromDictionary(members, "name");
        ZandrelLogger.Log(name, LogTag);
        if (name == PluginInitialized) InvokeEvent(CallbackType.OnPluginInitialized);
        else if (name == CmpCompleted) CmpService.NotifyCompletedIfNeeded(Utils.GetDictionaryFromDictionary(members, "error"));
    }

    static void Add(CallbackType type, Delegate handler)
    {
        ZandrelLogger.Log($"Listener has been added to {handler.Target} callback: {type}");
        Handlers[type] = Delegate.Combine(Handlers.GetValueOrDefault(type), handler);
    }

    static void Remove(CallbackType type, Delegate handler)
    {
        ZandrelLogger.Log($"Listener has been removed from {handler.Target} callback: {type}");
        Handlers[type] = Delegate.Remove(Handlers.GetValueOrDefault(type), handler);
    }
}
