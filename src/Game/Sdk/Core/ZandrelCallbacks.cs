using Quenvar.Engine;

namespace ZandrelSDK;

/// <summary>Where a report of progress comes from.</summary>
public enum Tag { ZandrelSDK, ZandrelAdjust, ZandrelApplovinMax, ZandrelFacebook, ZandrelFirebase, ZandrelIAP, ZandrelNakama }

/// <summary>What the service layer tells the game: how far it is, and that it has started.</summary>
public static class ZandrelCallbacks
{
    static Action? _onSDKInitialized;
    static Action<Tag, float, float>? _onLoadingProgress;

    static ZandrelCallbacks() => Statics.OnReset(() =>
    {
        _onSDKInitialized = null;
        _onLoadingProgress = null;
    });

    /// <summary>Raised once, when all adapters have started or failed.</summary>
    public static event Action OnSDKInitialized
    {
        add => _onSDKInitialized += Added(value);
        remove => _onSDKInitialized -= Removed(value);
    }

    /// <summary>Source, its own progress and that of the whole, both from 0 to 1.</summary>
    public static event Action<Tag, float, float> OnLoadingProgress
    {
        add => _onLoadingProgress += Added(value);
        remove => _onLoadingProgress -= Removed(value);
    }

    internal static void RaiseInitialized()
    {
        ZandrelLogger.Log($"Invoking event: {nameof(OnSDKInitialized)}");
        _onSDKInitialized.Raise();
    }

    internal static void RaiseProgress(Tag tag, float progress, float totalProgress)
    {
        ZandrelLogger.Log($"Invoking event: {nameof(OnLoadingProgress)}. Params: {tag}, {progress}, {totalProgress}");
        _onLoadingProgress.Raise(tag, progress, totalProgress);
    }

    static T Added<T>(T handler) where T : Delegate
    {
        ZandrelLogger.Log($"Listener has been added to {handler.Target} callback: {handler.Method.Name}");
        return handler;
    }

    static T Removed<T>(T handler) where T : Delegate
    {
        ZandrelLogger.Log($"Listener has been removed from {handler.Target} callback: {handler.Method.Name}");
        return handler;
    }
}
