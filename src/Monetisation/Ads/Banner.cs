using ZandrelSDK;

namespace PlovikStudio.Ads;

/// <summary>The banner at the lower edge, and when the button above it that ends it is there. Owned by the ads manager.</summary>
sealed class Banner(AdsManager ads)
{
    /// <summary>Seconds before the first banner, in which the player can settle in.</summary>
    const float FirstDelay = 5;

    bool _hadFirstBanner, _isShown;

    /// <inheritdoc cref="AdsManager.bannerButtonLock"/>
    public bool IsButtonLocked { get; set; }

    public void Load(IAdBanner service)
    {
        service.Loaded += OnLoaded;
        service.Clicked += () => AnalyticsManager.Instance.SendAdEvent("clicked", "banner");
        Zandrel.ApplovinMaxAdapter!.LoadBannerAd();
    }

    public void Hide()
    {
        PLogger.LogKZ2("Hide banner");
        _isShown = false;
        ShowButton(false);
        if (Zandrel.ApplovinMaxAdapter.IsAlive()) Zandrel.ApplovinMaxAdapter.HideBannerAd();
    }

    /// <inheritdoc cref="AdsManager.SetActiveBannerClicker"/>
    public void ShowButton(bool isShown) => ads.bannerButton.parentRect.Object.Active = isShown && !IsButtonLocked && !ads.IsAdsOff && _isShown;

    void OnLoaded()
    {
        PLogger.LogKZ2("Banner ad loaded");
        CoroutineExecuter.InvokeDelayedInGame(ads, _hadFirstBanner ? 0 : FirstDelay, Show);
        _hadFirstBanner = true;
    }

    void Show()
    {
        if (ads.IsAdsOff)
        {
            PLogger.LogKZ2("there is no ads so I cant show banner!");
            return;
        }
        _isShown = true;
        ShowButton(true);
        Zandrel.ApplovinMaxAdapter!.ShowBannerAd();
        AnalyticsManager.Instance.SendAdEvent("show", "banner");
    }
}
