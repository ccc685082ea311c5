using ZandrelIAP;
using ZandrelSDK;
using Product = ZandrelSDK.DataModels.IAPProduct;

namespace PlovikStudio.IAP;

/// <summary>
/// The one way to the store. Knows from where a purchase was asked for and reports how it ended;
/// what it gives is up to those who hear of it. Lives in the managers scene.
/// </summary>
public sealed class IAPManager : PlovikStudio.Utilities.Singleton<IAPManager>
{
    /// <summary>Begins the ids of all products.</summary>
    public const string Prefix = $"{IAPProducts.IapBundlePrefix}.";

    const string IAPEventName = "iap_purchased";

    /// <summary>From where the last purchase was asked for, and why, for analytics.</summary>
    string _eventCategory = "global", _iapTriggerEventKey = IAPTriggerEventKeys.Offer;

    /// <summary>Whether a purchase waits for its answer. Scenes don't change meanwhile.</summary>
    public static bool HasOngoingPurchaseProcess => Zandrel.IAPAdapter.IsAlive() && Zandrel.IAPAdapter.HasOngoingPurchaseProcess;

    public static bool IsInitialized => Zandrel.IAPAdapter.IsAlive() && Zandrel.IAPAdapter.IsInitialized;

    /// <summary>Raised once, when the store has opened or failed to. Start-up waits for the store, so ask first whether it is open already.</summary>
    public event Action<bool, string>? OnInitialized
    {
        add
        {
            if (Zandrel.IAPAdapter.IsAlive()) Zandrel.IAPAdapter.OnInitialized += value;
        }
        remove
        {
            if (Zandrel.IAPAdapter.IsAlive()) Zandrel.IAPAdapter.OnInitialized -= value;
        }
    }

    /// <summary>Raised when anything was bought, from wherever.</summary>
    public event Action<Product>? OnPurchaseCompleted
    {
        add
        {
            if (Zandrel.IAPAdapter.IsAlive()) Zandrel.IAPAdapter.OnPurchaseCompleted += value;
        }
        remove
        {
            if (Zandrel.IAPAdapter.IsAlive()) Zandrel.IAPAdapter.OnPurchaseCompleted -= value;
        }
    }

    /// <summary>Raised with the reason when a purchase has failed; without the product if the store doesn't have it.</summary>
    public event Action<Product?, string>? OnPurchaseFailed
    {
        add
        {
            if (Zandrel.IAPAdapter.IsAlive()) Zandrel.IAPAdapter.OnPurchaseFailed += value;
        }
        remove
        {
            if (Zandrel.IAPAdapter.IsAlive()) Zandrel.IAPAdapter.OnPurchaseFailed -= value;
        }
    }

    /// <summary>Raised when something was bought that nobody waits for any more. Its prize has been handed out already.</summary>
    public event Action<Product>? OnLatePurchase;

    /// <summary>A product of the store; null if it isn't on sale.</summary>
    public Product? GetProduct(string productId) => Zandrel.IAPAdapter.IsAlive() ? Zandrel.IAPAdapter.GetProduct(productId) : null;

    /// <summary>Whether a lasting product was bought, also in an earlier run. False while the store is closed.</summary>
    public bool Owns(string productId) => Zandrel.IAPAdapter.IsAlive() && Zandrel.IAPAdapter.Owns(productId);

    /// <summary>Whether a product was bought today, so that there is no more of it before tomorrow.</summary>
    public bool IsSoldOut(string productId) => Zandrel.IAPAdapter.IsAlive() && Zandrel.IAPAdapter.IsSoldOut(productId);

    public static string GetSuffixAfterPrefix(string text) => text.StartsWith(Prefix, StringComparison.Ordinal) ? text[Prefix.Length..] : text;

    /// <summary>Starts a purchase.</summary>
    /// <param name="productId">Full id of the product in the store.</param>
    /// <param name="eventCategory">Where in the game it was asked for, for analytics.</param>
    /// <param name="iapTriggerEventKey">What made the player ask, for analytics.</param>
    /// <param name="onWindowClosed">Called when the player is back from the store, whatever came of it; at once if that is closed.</param>
    public void Purchase(string productId, string eventCategory, string iapTriggerEventKey, Action? onWindowClosed)
    {
        _eventCategory = eventCategory;
        _iapTriggerEventKey = iapTriggerEventKey;
        // What is answered at once never reached the store, so it isn't reported.
        OnPurchaseCompleted -= HandleSuccessEvent;
        OnPurchaseFailed -= HandleFailEvent;
        if (Zandrel.IAPAdapter.IsAlive()) Zandrel.IAPAdapter.Purchase(productId, onWindowClosed);
        else onWindowClosed.Raise();
        OnPurchaseCompleted += HandleSuccessEvent;
        OnPurchaseFailed += HandleFailEvent;
    }

    /// <summary>Sells the end of all ad breaks, for buttons that sell nothing else. Does nothing while something is being bought.</summary>
    /// <param name="eventCategory">Where in the game it was asked for, for analytics.</param>
    /// <param name="setWaiting">Shows on the button whether the store is asked.</param>
    public void PurchaseNoAds(string eventCategory, Action<bool> setWaiting)
    {
        if (HasOngoingPurchaseProcess) return;
        setWaiting(true);
        Purchase(IAPProducts.NoAds, eventCategory, IAPTriggerEventKeys.Offer, () => setWaiting(false));
    }

    /// <summary>Hands out what the store sold while the player was away from the car wash, which calls this once it is ready.</summary>
    public void GiveLatePurchases() => IapController.Instance.TakeLatePurchases(productId =>
    {
        if (GetProduct(productId) is not { } product) return false;
        GiveLatePurchase(product);
        return true;
    });

    protected override void OnStart()
    {
        if (Zandrel.IAPAdapter.IsAlive()) Zandrel.IAPAdapter.OnLatePurchase += GiveLatePurchase;
    }

    /// <summary>Hands out what was bought here, because the card that sold it waits no longer.</summary>
    void GiveLatePurchase(Product product)
    {
        SharedSettings.Find<IAPSettings>()!.GetProductContainer(product.Id, out var container);
        if (container?.offerPrize is { CanBeGrantedHere: false })
        {
            IapController.Instance.KeepLatePurchase(product.Id);
            return;
        }
        container?.offerPrize?.GrantPrize(new(Screen.Width / 2f, Screen.Height / 2f, 0));
        if (product.ContainsNoAds) IapController.Instance.SetNoAds();
        OnLatePurchase.Raise(product);
    }

    void HandleSuccessEvent(Product product)
    {
        try
        {
            AnalyticsManager.Instance.SendSplitEvent(_eventCategory, EventIdOf(product.Id), _iapTriggerEventKey, "iap", "no_level");
            int cents = (int)MathF.Round((float)(product.Price * 100), MidpointRounding.ToEven);
            AnalyticsManager.Instance.EventPusher.PushPurchaseEvent(product.CurrencyCode, cents, $"{product.Type}", product.Id, "iap");
        }
        catch (Exception failure)
        {
            Log.Error($"Error in HandleSuccessEvent: {failure.Message}");
        }
        StartRoutine(SendPurchaseEvent(product));
    }

    void HandleFailEvent(Product? product, string reason)
    {
        try
        {
            string eventId = product is null ? "unknown" : EventIdOf(product.Id);
            AnalyticsManager.Instance.SendSplitEvent(_eventCategory, eventId, _iapTriggerEventKey, "iap", "fail");
        }
        catch (Exception failure)
        {
            Log.Error($"A purchase that failed isn't counted: {failure.Message}");
        }
        if (reason != PurchaseAnswer.UserCancelled)
            Log.Warning($"Purchase failed - Product: '{product?.Id}', Purchase failure reason: {reason}");
    }

    IEnumerator SendPurchaseEvent(Product product)
    {
        yield return null;
        AnalyticsManager.Instance.TrySendSmartLookEvent(IAPEventName);
        AnalyticsManager.Instance.EventPusher.PushFirebaseEvent(IAPEventName, new Dictionary<string, object?>
        {
            ["id"] = product.Id, ["currency"] = product.CurrencyCode, ["amount"] = (int)product.Price,
        });
    }

    static string EventIdOf(string productId) =>
        SharedSettings.Find<IAPSettings>() is { } settings && settings.GetProductContainer(productId, out var container)
            ? container.eventID
            : GetSuffixAfterPrefix(productId);
}
