using ZandrelSDK;
using ZandrelSDK.Core.RemoteConfig;

namespace Quenvar.Sdk;

/// <summary>
/// Starts one adapter after the other, of which some are waited for, then hands on what was fetched. The last part of <see cref="ZandrelStart"/>.
/// </summary>
sealed class AdapterStart(ZandrelCore core)
{
    /// <summary>Real seconds that an adapter has for its answer, if there is time left, and in any case.</summary>
    const double MaxWaitSeconds = 5, MinWaitSeconds = 1;

    const int NetworkCheckSeconds = 2;

    int _initializedCount, _failedCount;

    /// <param name="deadline">Real time at which the game should begin.</param>
    public IEnumerator InitAdapters(double deadline)
    {
        var adapters = AdapterLoader.Adapters.Values.OrderBy(adapter => adapter.Order).ToArray();
        if (adapters.Length == 0) ZandrelLogger.Log("There are no zandrel adapters installed.");
        foreach (var adapter in adapters)
        {
            Start(adapter, adapters.Length);
            if (adapter.WaitForInitialize)
            {
                double end = Clock.RealTime + Math.Clamp(deadline - Clock.RealTime, MinWaitSeconds, MaxWaitSeconds);
                while (!adapter.IsFinishedInitialization && Clock.RealTime < end) yield return null;
                if (!adapter.IsFinishedInitialization) GiveUp(adapter, "There was no answer in time.");
            }
            yield return Wait.EndOfFrame;
        }
        if (_failedCount == 0) ZandrelLogger.LogAlways("All adapters initialized successfully.", ZandrelLogType.Info);
        else ZandrelLogger.LogAlways("One or more adapters failed to initialize.", ZandrelLogType.Warning);
        var suite = Zandrel.FirebaseAdapter;
        var remote = (suite.IsAlive() ? suite.GetRemoteConfigs<RemoteConfigData>() : null) ?? new();
        core.StartRoutine(InitModules(remote));
        HandOnConfiguration(remote);
    }

    void Start(IAdapter adapter, int total)
    {
        try
        {
            adapter.Initialize((success, message) => OnInitialized(adapter, success, message),
                (tag, progress) => ZandrelCore.ReportProgress(tag, progress, (float)(_initializedCount + _failedCount) / total));
        }
        catch (Exception failure)
        {
            ZandrelLogger.LogException(failure);
            GiveUp(adapter, failure.Message);
        }
    }

    /// <summary>An answer that still comes is ignored by the adapter, because it counts as finished.</summary>
    void GiveUp(IAdapter adapter, string reason)
    {
        adapter.IsFinishedInitialization = true;
        OnInitialized(adapter, success: false, reason);
    }

    void OnInitialized(IAdapter adapter, bool success, string message)
    {
        if (success)
        {
            _initializedCount++;
            if (adapter is IFacebookAdapter social) social.AllowDataTracking();
            return;
        }
        _failedCount++;
        ZandrelLogger.LogAlways($"Failed to initialize adapter: {adapter.GetType().Name} reason: {message}",
            adapter.NeedsNetwork ? ZandrelLogType.Warning : ZandrelLogType.Error);
    }

    /// <summary>Starts the service layer's small extras, for which nobody waits.</summary>
    IEnumerator InitModules(RemoteConfigData remote)
    {
        AppRating.Instance.StartWith(new(remote.IsAppRatingEnabled, remote.IsAppRatingTimeBased, remote.AppRatingDuration, core.AppSettings.storeId));
        yield return Wait.EndOfFrame;
        OfflinePlay.Instance.StartWith(
            new(remote.IsOfflinePlayEnabled, NetworkCheckSeconds, OfflinePlayConfig.UsualTitle, OfflinePlayConfig.UsualMessage));
    }

    /// <summary>Hands the fetched values to those who need them to go on.</summary>
    static void HandOnConfiguration(RemoteConfigData remote)
    {
        TokenCollection.SetAdjustTokens(remote.AdjustEventTokens);
        if (Zandrel.ApplovinMaxAdapter.IsAlive())
            Zandrel.ApplovinMaxAdapter.StartWith(new()
            {
                IsAdsOff = remote.IsAdsOff,
                IsBannerAdsEnabled = remote.IsBannerEnabled,
                IsInterstitialAdsEnabled = remote.IsInterstitialEnabled,
                IsRewardedAdsEnabled = remote.IsRewardedEnabled,
                IsMRecAdsEnabled = remote.IsMRecEnabled,
                IsLoadAdsOnStart = remote.IsLoadAdsOnStart,
                IsInterstitialTimeBased = remote.IsInterstitialTimeBased,
                InterstitialFrequency = remote.InterstitialFrequency,
                IsCallbackOnMainThread = remote.IsAdCallbackOnMainThread,
            });
        if (remote.NakamaConfig is { } server && Zandrel.NakamaAdapter.IsAlive()) Zandrel.NakamaAdapter.StartWith(server);
    }
}
