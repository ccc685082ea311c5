namespace _Game.Scripts;

/// <summary>
/// The panel that sells a pack together with the end of all ad breaks.
/// Opened by the button for that, if the configuration says so, once the store is there.
/// </summary>
public sealed class NoAdsBundleController : Component, IPanelBase
{
    const float OpenDelay = 4, CloseDelay = 2;
    const int MaxTries = 5;

    public PanelFader panelFader = null!;
    public IAPOffer offer = null!;

    public void StartSendingRequests() => StartRoutine(OpenWhenReady(OpenDelay));

    public void StartSendingRequestsWithoutDelay() => StartRoutine(OpenWhenReady(0));

    public void Open()
    {
        if (AdsManager.Instance.IsAdsOff || !panelFader.TryOpenAdFree()) return;
        AdsManager.Instance.LockBannerButton(true);
        Report(EventOutcome.Show);
    }

    /// <summary>Closes the panel, but not while the store is asked.</summary>
    public void Close()
    {
        if (IapController.Instance.IAPShop.closeLock || !panelFader.TryCloseAdFree()) return;
        Report(EventOutcome.Skip);
        AdsManager.Instance.LockBannerButton(false);
    }

    public void CloseWithDelay() => CoroutineExecuter.InvokeDelayedInGame(this, CloseDelay, Close);

    IEnumerator OpenWhenReady(float delay)
    {
        if (delay > 0) yield return Wait.Seconds(delay);
        for (int i = 0; i < MaxTries; i++)
        {
            if (IAPManager.IsInitialized)
            {
                Open();
                yield break;
            }
            yield return Wait.Seconds(1);
        }
    }

    void Report(EventOutcome outcome) =>
        AnalyticsManager.Instance.SendEvent("global", offer.offerKey, "offer", CostType.Iap, level: null, state: outcome);
}
