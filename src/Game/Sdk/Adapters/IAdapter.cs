namespace ZandrelSDK;

/// <summary>What start-up needs of every outside service.</summary>
public interface IAdapter
{
    event Action<bool, string>? OnInitialized;
    event Action<Tag, float>? OnProgressChanged;

    /// <summary>Lower ones start first.</summary>
    int Order { get; }

    /// <summary>The service is up and can be used.</summary>
    bool IsInitialized { get; }

    /// <summary>The next adapter starts only after this one's answer.</summary>
    bool WaitForInitialize { get; }

    /// <summary>There is a result, good or bad.</summary>
    bool IsFinishedInitialization { get; set; }

    void Initialize(Action<bool, string>? onInitialized, Action<Tag, float>? onProgressChanged);
}

/// <summary>Goes on once the fetched configuration is known.</summary>
public interface IStarter<in T>
{
    void StartWith(T config);
}

/// <summary>Remote configuration and analytics.</summary>
public interface IFirebaseAdapter : IAdapter
{
    /// <summary>Every fetched key with its text; empty unless a fetch succeeded.</summary>
    IReadOnlyDictionary<string, string> FetchedValues { get; }

    /// <summary>Names the record that fetched values are read into. Comes before the start.</summary>
    void SetRemoteConfigClass(Type classType);

    /// <summary>The record in force; built-in defaults until values were fetched, null if it is of another type.</summary>
    T? GetRemoteConfigs<T>() where T : Core.RemoteConfig.RemoteConfigData, new();

    void SendEvent(string eventName, IReadOnlyDictionary<string, object?>? parameters = null);
}

/// <summary>The store.</summary>
public interface IIAPAdapter : IAdapter
{
    bool HasOngoingPurchaseProcess { get; set; }

    HashSet<DataModels.IAPProduct> Products { get; }

    /// <summary>Something was bought, now or by an earlier purchase that is only paid now.</summary>
    event Action<DataModels.IAPProduct>? OnPurchaseCompleted;

    /// <summary>Bought after all, when whoever asked for it had been told that it failed.</summary>
    event Action<DataModels.IAPProduct>? OnLatePurchase;

    /// <summary>With the reason; without the product if it isn't on sale.</summary>
    event Action<DataModels.IAPProduct?, string>? OnPurchaseFailed;

    DataModels.IAPProduct? GetProduct(string productId);

    /// <summary>A lasting product that was bought, also in an earlier run.</summary>
    bool Owns(string productId);

    /// <summary>Asks the store. The callback follows when the player is back from it, whatever he did there.</summary>
    void Purchase(string productId, Action? onIAPWindowClosed);

    /// <summary>Comes before the start.</summary>
    void SetProducts(HashSet<DataModels.IAPProduct>? products);
}

/// <summary>Advertisements.</summary>
public interface IApplovinMaxAdapter : IAdapter, IStarter<AdConfig>
{
    event Action? OnInterstitialAdReady;
    event Action? OnRewardedAdReady;

    bool IsInterstitialAdReady { get; }

    bool IsRewardedAdReady { get; }

    void LoadInterstitial();

    /// <summary>Answers once: true when one was shown.</summary>
    void ShowInterstitialAd(Action<bool>? onComplete);

    /// <summary>Answers once: true when the reward was earned.</summary>
    void ShowRewardedAd(Action<bool> onComplete);

    void LoadBannerAd();

    void ShowBannerAd();

    void HideBannerAd();
}

/// <summary>Attribution.</summary>
public interface IAdjustAdapter : IAdapter
{
    void TrackEvent(string token, IReadOnlyDictionary<string, object?>? parameters = null);
}

/// <summary>A social network.</summary>
public interface IFacebookAdapter : IAdapter
{
    void AllowDataTracking();
}

/// <summary>Which advertisements there are, from the fetched configuration.</summary>
public record struct AdConfig(
    bool IsAdsOff, bool IsBannerAdsEnabled, bool IsInterstitialAdsEnabled, bool IsRewardedAdsEnabled, bool IsMRecAdsEnabled,
    bool IsLoadAdsOnStart, bool IsInterstitialTimeBased, int InterstitialFrequency, bool? IsCallbackOnMainThread);
