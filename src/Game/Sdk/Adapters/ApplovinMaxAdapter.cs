using Quenvar.Engine;
using Quenvar.Services;
using ZandrelSDK;

namespace ZandrelApplovinMax;

/// <summary>Advertisements. The service itself starts only once the fetched configuration says which there are.</summary>
public sealed class ApplovinMaxAdapter : BaseAdapter<ApplovinMaxAdapter>, IApplovinMaxAdapter
{
    const int MostDoublings = 6;

    Action<bool>? _onComplete;
    int _failedLoads;

    public event Action? OnRewardedAdReady;

    public override int Order => 2;

    public AdConfig StarterConfig { get; private set; }

    public bool IsRewardedAdReady => IsInitialized && StarterConfig.IsRewardedAdsEnabled && Rewarded is { IsReady: true };

    protected override Tag Tag => Tag.ZandrelApplovinMax;

    static IAdUnit? Rewarded => OutsideServices.Current.Ads?.Rewarded;

    public void StartWith(AdConfig config)
    {
        StarterConfig = config;
        Start(OutsideServices.Current.Ads, () =>
        {
            if (config.IsRewardedAdsEnabled) PrepareRewarded(Rewarded!);
            InvokeOnInitialized(true, "");
        });
    }

    public void ShowRewardedAd(Action<bool> onComplete)
    {
        if (!IsRewardedAdReady)
        {
            onComplete(false);
            return;
        }
        _onComplete = onComplete;
        Rewarded!.Show();
    }

    protected override void StartService() => InvokeOnProgressChanged(1);

    void PrepareRewarded(IAdUnit unit)
    {
        unit.Loaded += () =>
        {
            _failedLoads = 0;
            OnRewardedAdReady.Raise();
        };
        unit.LoadFailed += _ => Later.Real(MathF.Pow(2, Math.Min(MostDoublings, ++_failedLoads)), unit.Load);
        unit.RewardReceived += () => Complete(true);
        unit.Hidden += () => End(unit);
        unit.DisplayFailed += _ => End(unit);
        if (StarterConfig.IsLoadAdsOnStart) unit.Load();
    }

    /// <summary>Also after a failure: whoever asked must not wait for ever.</summary>
    void End(IAdUnit unit)
    {
        Complete(false);
        unit.Load();
    }

    void Complete(bool isEarned)
    {
        var waiting = _onComplete;
        _onComplete = null;
        waiting.Raise(isEarned);
    }
}
