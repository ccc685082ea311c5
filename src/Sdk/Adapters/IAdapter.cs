using ZandrelSDK.Core.RemoteConfig;
using IAPProduct = ZandrelSDK.DataModels.IAPProduct;

namespace ZandrelSDK;

/// <summary>What start-up needs of every outside service.</summary>
public interface IAdapter
{
    /// <summary>Raised once, with the reason if it failed.</summary>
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

    /// <summary>It talks to a server that may be out of reach, which is no error.</summary>
    bool NeedsNetwork { get; }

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
    /// <summary>Who analytics think the player is.</summary>
    string UserId { get; set; }

    string? AnalyticsInstanceId { get; set; }

    /// <summary>Every fetched key with its text; empty unless a fetch succeeded.</summary>
    IReadOnlyDictionary<string, string> FetchedValues { get; }

    /// <summary>Tells analytics who plays and what he allows.</summary>
    void UpdateUserProperties();

    /// <summary>Names the record that fetched values are read into. Comes before the start.</summary>
    void SetRemoteConfigClass(Type classType);

    /// <summary>The record in force; built-in defaults until values were fetched, null if it is of another type.</summary>
    T? GetRemoteConfigs<T>() where T : RemoteConfigData, new();

    /// <summary>Parameters are texts, numbers and switches; others are left out.</summary>
    void SendEvent(string eventName, IReadOnlyDictionary<string, object?>? parameters = null);
}

/// <summary>How a purchase ended.</summary>
public readonly record struct IAPPurchaseResult(bool success, string? failureReason, IAPProduct? product);

/// <summary>The store.</summary>
public interface IIAPAdapter : IAdapter
{
    bool HasOngoingPurchaseProcess { get; set; }

    HashSet<IAPProduct> Products { get; }

    /// <summary>Something was bought, now or by an earlier purchase that is only paid now.</summary>
    event Action<IAPProduct>? OnPurchaseCompleted;

    /// <summary>Bought after all, when whoever asked for it had been told that it failed.</summary>
    event Action<IAPProduct>? OnLatePurchase;

    /// <summary>With the reason; without the product if it isn't on sale.</summary>
    event Action<IAPProduct?, string>? OnPurchaseFailed;

    IAPProduct? GetProduct(string productId);

    /// <summary>A lasting product that was bought, also in an earlier run.</summary>
    bool Owns(string productId);

    /// <summary>It is used up for today, and can be had again tomorrow.</summary>
    bool IsSoldOut(string productId);

    /// <summary>Asks the store. The callback follows when the player is back from it, whatever he did there.</summary>
    void Purchase(string productId, Action? onIAPWindowClosed);

    /// <summary>The same for those who want to know what he did.</summary>
    void Purchase(string productId, Action<IAPPurchaseResult> purchaseResultCallback);

    /// <summary>Comes before the start.</summary>
    void SetProducts(HashSet<IAPProduct>? products);
}

/// <summary>Attribution.</summary>
public interface IAdjustAdapter : IAdapter
{
    /// <summary>Tells the service what the player allows to be done with his data.</summary>
    void SetAdjustThirdPartySharingOptions();

    /// <param name="eventToken">Never logged.</param>
    void TrackEvent(string eventToken);

    void TrackAdRevenue(AdRevenue adRevenue);

    /// <summary>Throws for a product without a token.</summary>
    void TrackPurchaseEvent(string productId, string transactionId, double amount, string currency);
}

/// <summary>A social network.</summary>
public interface IFacebookAdapter : IAdapter
{
    void AllowDataTracking();
}
