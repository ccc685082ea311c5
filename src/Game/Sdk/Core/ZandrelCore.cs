/*
 * Runs start-up as one routine over many frames. Init starts it, InitSDK reports progress and sets
 * IsReady, and InitAdapters starts the adapters in order and waits where an adapter asks for it.
 * Then StartWith passes the fetched configuration on, and only after that does the game hear that
 * the services are initialized. A failing adapter is logged and counted, and the next one still
 * gets its turn.
 */
using System.Collections;
using Quenvar.Engine;
using ZandrelSDK.Core.RemoteConfig;

namespace ZandrelSDK;

/// <summary>Starts the service layer: created and started once through <see cref="Zandrel.Initialize"/>, then lives for the whole run.</summary>
public sealed class ZandrelCore : MonoSingleton<ZandrelCore>
{
    const string ObjectName = "Zandrel";

    /// <summary>Real seconds that an adapter which others wait for has for its answer.</summary>
    const float LongestWait = 5;

    Routine? _start;

    public bool IsReady { get; private set; }

    public void Init()
    {
        ZandrelLogger.Log("ZandrelCore start initializing.");
        // The routine is kept after it ends, so a second call doesn't start the adapters again.
        _start ??= StartRoutine(InitSDK());
    }

    protected override void OnCreate()
    {
        Object.Name = ObjectName;
        base.OnCreate();
    }

    IEnumerator InitSDK()
    {
        // One frame passes first, so a listener added right after Init still hears the first
        // report.
        yield return null;
        ZandrelCallbacks.RaiseProgress(Tag.ZandrelSDK, 0, 0);
        // Says only that this object runs. The adapters haven't started yet; OnSDKInitialized
        // tells when their round is over.
        IsReady = true;
        ZandrelCallbacks.RaiseProgress(Tag.ZandrelSDK, 1, 0);
        yield return InitAdapters();
        ZandrelCallbacks.RaiseInitialized();
    }

    /// <summary>One adapter after the other; only some are waited for. None can hold up the start.</summary>
    IEnumerator InitAdapters()
    {
        var adapters = AdapterLoader.Adapters.Values.OrderBy(adapter => adapter.Order).ToArray();
        int initializedCount = 0, failedCount = 0;
        foreach (var adapter in adapters)
        {
            Start(adapter);
            // Each adapter gets a fresh limit in real time. Two silent ones that are waited for,
            // such as configuration and store, can thus hold up start-up for about 10 seconds
            // together.
            double end = Clock.RealTime + LongestWait;
            while (adapter.WaitForInitialize && !adapter.IsFinishedInitialization && Clock.RealTime < end) yield return null;
            if (adapter.WaitForInitialize && !adapter.IsFinishedInitialization) GiveUp(adapter, $"There was no answer for {LongestWait} seconds.");
            yield return Wait.EndOfFrame;
        }
        if (failedCount == 0) ZandrelLogger.LogAlways("All adapters initialized successfully.", ZandrelLogType.Info);
        else ZandrelLogger.LogAlways("One or more adapters failed to initialize.", ZandrelLogType.Warning);
        // Has to follow the loop, since the fetch is over or given up only then. Without the
        // adapter, or with a record of another type, the built-in defaults apply.
        StartWith(Zandrel.FirebaseAdapter.IsAlive() ? Zandrel.FirebaseAdapter.GetRemoteConfigs<RemoteConfigData>() ?? new() : new());

        void Start(IAdapter adapter)
        {
            // An exception counts as that adapter's failure, and the loop goes on. The try sits in
            // a function of its own because an iterator can't yield inside a try that has a catch.
            try
            {
                // The total is the share of adapters that have answered, good or bad: with two of
                // five done it is 0.4. An adapter's own progress doesn't count towards it.
                adapter.Initialize((success, message) => OnInitialized(adapter, success, message),
                    (tag, progress) => ZandrelCallbacks.RaiseProgress(tag, progress, (float)(initializedCount + failedCount) / adapters.Length));
            }
            catch (Exception failure)
            {
                ZandrelLogger.LogException(failure);
                GiveUp(adapter, failure.Message);
            }
        }

        // An answer that still comes is ignored by the adapter, because it counts as finished.
        void GiveUp(IAdapter adapter, string reason)
        {
            adapter.IsFinishedInitialization = true;
            OnInitialized(adapter, false, reason);
        }

        void OnInitialized(IAdapter adapter, bool success, string message)
        {
            if (success)
            {
                // Both counters are shared with the loop and the progress callback, so an answer
                // that comes in a later frame still moves the total.
                initializedCount++;
                if (adapter is IFacebookAdapter social) social.AllowDataTracking();
                return;
            }
            failedCount++;
            ZandrelLogger.LogAlways($"Failed to initialize adapter: {adapter.GetType().Name} reason: {message}", ZandrelLogType.Error);
        }
    }

    /// <summary>Hands the fetched values to those who need them to go on.</summary>
    static void StartWith(RemoteConfigData remote)
    {
        TokenCollection.SetAdjustTokens(remote.AdjustEventTokens);
        // The advertisement service starts only with this call, so its answer may come after
        // OnSDKInitialized.
        if (Zandrel.ApplovinMaxAdapter.IsAlive()) Zandrel.ApplovinMaxAdapter.StartWith(new()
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
    }
}
