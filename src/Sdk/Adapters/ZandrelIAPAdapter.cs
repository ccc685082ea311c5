/*
 * Sells products through the outside store and ends a purchase that gets no answer in time.
 * StartService names the products to the store and copies its prices back; until that has
 * succeeded, purchases are refused. An accepted purchase gets a number that both the timer and the
 * store's answer carry, so Finish can tell an awaited answer from a late one. Results go out
 * through InvokePurchaseResult, the return from the store through AnnounceWindowClosed. The
 * callbacks and HasOngoingPurchaseProcess belong to the latest purchase only.
 */
using ZandrelSDK;
using ZandrelSDK.Core.RemoteConfig;
using IAPProduct = ZandrelSDK.DataModels.IAPProduct;
using IAPProductType = ZandrelSDK.DataModels.IAPProductType;

namespace ZandrelIAP;

/// <summary>The store. Start-up waits for it, so that prices are known when the game begins.</summary>
public sealed class ZandrelIAPAdapter : BaseAdapter<ZandrelIAPAdapter>, IIAPAdapter
{
    /// <summary>
    /// Real seconds of play that a purchase may take. The store's own dialog stops the game's clocks, so it may stay open for ever.
    /// </summary>
    const float MaxPurchaseSeconds = 10;

    const string LogTag = "ZandrelIAP", NotOpenMessage = "IAP isn't initialized yet, can't purchased items!";

    Action? _onIAPWindowClosed;
    Action<IAPPurchaseResult>? _purchaseResultCallback;
    /// <summary>
    /// Number of the latest purchase. An answer with a lower number belongs to an older one and
    /// must not touch the callbacks or the flag.
    /// </summary>
    int _purchaseCount;

    public override int Order => 1;
    public override bool WaitForInitialize => true;

    /// <summary>True from the start of a purchase until its answer; scenes don't change meanwhile.</summary>
    public bool HasOngoingPurchaseProcess { get; set; }

    public HashSet<IAPProduct> Products { get; private set; } = [];

    public event Action<IAPProduct>? OnPurchaseCompleted;
    public event Action<IAPProduct?, string>? OnPurchaseFailed;
    public event Action<IAPProduct>? OnLatePurchase;

    protected override Tag Tag => Tag.ZandrelIAP;

    public IAPProduct? GetProduct(string productId) => Products.FirstOrDefault(product => product.Id == productId);

    public bool Owns(string productId) => IsInitialized && OutsideServices.Current.Store is { } store && store.Owns(productId);

    public bool IsSoldOut(string productId) => IsInitialized && OutsideServices.Current.Store is { } store && store.IsSoldOut(productId);

    public void Purchase(string productId, Action? onIAPWindowClosed)
    {
        if (!IsInitialized || OutsideServices.Current.Store is not { } store)
        {
            ZandrelLogger.LogWarning(NotOpenMessage, LogTag);
            onIAPWindowClosed.Raise();
            return;
        }
        ZandrelLogger.Log($"Purchasing: {productId}", LogTag);
        // Number, callbacks and flag are set before the store is asked, because Finish goes by
        // them. A purchase begun while another runs takes over the callbacks; the older one's
        // answer then counts as late.
        int number = ++_purchaseCount;
        _onIAPWindowClosed = onIAPWindowClosed;
        _purchaseResultCallback = null;
        HasOngoingPurchaseProcess = true;
        Later.InRealTime(MaxPurchaseSeconds, () =>
        {
            if (IsAwaited(number)) Fail(productId, "The store doesn't answer.", number);
        });
        store.Purchase(productId, answer => Finish(productId, answer, number));
    }

    public void Purchase(string productId, Action<IAPPurchaseResult> purchaseResultCallback)
    {
        if (IsInitialized) Purchase(productId, onIAPWindowClosed: null);
        // Set only after the call above, because the other overload clears this field. Before the
        // start there is no purchase, and the callback gets a failure without a product.
        _purchaseResultCallback = purchaseResultCallback;
        if (!IsInitialized) InvokePurchaseResult(null, success: false, NotOpenMessage);
    }

    /// <summary>
    /// Keeps the caller's own set, into whose products StartService later writes the store's
    /// prices. Null leaves nothing on sale.
    /// </summary>
    public void SetProducts(HashSet<IAPProduct>? products) => Products = products ?? [];

    protected override void StartService()
    {
        InvokeOnProgressChanged(0);
        // Without the catalog, the store gets its products from here before it starts; a set named
        // later wouldn't reach it.
        if (!ZandrelSettings.Instance.useIAPCatalog && OutsideServices.Current.Store is { } store)
            store.Products = [.. Products.Select(product => new StoreProduct(product.Id, KindOf(product.Type), product.Price, product.Title))];
        Start(OutsideServices.Current.Store, () =>
        {
            foreach (var product in Products)
            {
                if (OutsideServices.Current.Store!.Products.FirstOrDefault(onSale => onSale.Id == product.Id) is not { } onSale)
                {
                    ZandrelLogger.LogWarning($"Product with id {product.Id} not found in store", LogTag);
                    // The product stays in the set with the price and title it had, and the start
                    // still succeeds.
                    continue;
                }
                product.Price = onSale.Price;
                product.PriceString = onSale.PriceText;
                product.CurrencyCode = onSale.Currency;
                product.Title = onSale.Title;
            }
            InvokeOnInitialized(success: true, "");
        });
        InvokeOnProgressChanged(1);
    }

    static ProductKind KindOf(IAPProductType type) => type switch
    {
        IAPProductType.Consumable => ProductKind.Consumable, IAPProductType.NonConsumable => ProductKind.Lasting, _ => ProductKind.Subscription,
    };

    /// <summary>Whether nobody has given up on the purchase of this number yet.</summary>
    bool IsAwaited(int number) => number == _purchaseCount && HasOngoingPurchaseProcess;

    void Finish(string productId, PurchaseAnswer answer, int number)
    {
        // Say purchase 3 gets no answer within 10 seconds: Fail clears the flag, so a later
        // success for 3 is late though 3 is still the latest number. It is also late once purchase
        // 4 has begun.
        bool isLate = !IsAwaited(number);
        switch (answer.Outcome)
        {
            case PurchaseOutcome.Failed:
                // Whoever asked has been told already, and somebody else may be waiting now.
                if (!isLate) Fail(productId, answer.Reason, number);
                // Fail announces the closed window itself, so this path mustn't reach the call at
                // the end.
                return;
            case PurchaseOutcome.Done:
                // The store may sell more than the game has named.
                var product = GetProduct(productId) ?? new(productId, IAPProductType.Consumable);
                // Cleared before anyone is told, so listeners already find the purchase over. A
                // late answer leaves the flag alone, as it may belong to a newer purchase.
                if (!isLate) HasOngoingPurchaseProcess = false;
                product.TransactionId = answer.Transaction;
                ZandrelLogger.Log($"Purchase completed:{answer.Transaction}", LogTag);
                if (isLate) OnLatePurchase.Raise(product);
                else InvokePurchaseResult(product, success: true, null);
                // Late purchases are reported too, after the game has been told.
                ReportPurchase(product);
                break;
            case PurchaseOutcome.Deferred:
                // No result goes out; only the window is announced as closed. That clears the
                // flag, so a later success for this purchase arrives through OnLatePurchase.
                ZandrelLogger.Log($"IAP purchase of {productId} is deferred", LogTag);
                break;
        }
        AnnounceWindowClosed(number);
    }

    void Fail(string productId, string reason, int number)
    {
        if (reason != PurchaseAnswer.UserCancelled)
            ZandrelLogger.LogWarning($"Purchase failed - Product: '{productId}', Purchase failure reason: {reason}", LogTag);
        HasOngoingPurchaseProcess = false;
        InvokePurchaseResult(GetProduct(productId), success: false, reason);
        AnnounceWindowClosed(number);
    }

    void InvokePurchaseResult(IAPProduct? product, bool success, string? failureReason)
    {
        if (success) OnPurchaseCompleted.Raise(product!);
        else OnPurchaseFailed.Raise(product, failureReason ?? "An Error Occured");
        // Emptied before the call, so the callback is answered once and may itself start a
        // purchase whose own callback then stays.
        var waiting = _purchaseResultCallback;
        _purchaseResultCallback = null;
        waiting.Raise(new(success, failureReason, product));
        var ads = Zandrel.ApplovinMaxAdapter;
        if (!success || product is not { ContainsNoAds: true } || !ads.IsAlive() || !ads.IsInitialized) return;
        ads.DestroyBannerAd();
        ads.DestroyMRecAd();
    }

    /// <summary>Tells attribution and analytics of a purchase. A product without a token is none of their business.</summary>
    static void ReportPurchase(IAPProduct product)
    {
        var attribution = Zandrel.AdjustAdapter;
        if (attribution.IsAlive() && attribution.IsInitialized
            && TokenCollection.GetAdjustToken(TokenCollection.GlobalPurchase) is { Length: > 0 } token)
            attribution.TrackEvent(token);
        try
        {
            // An ArgumentException here, as for a product without a token, also skips the
            // analytics event below. Attribution gets the price with its fraction, analytics only
            // the whole part: 4.99 goes out as 4.
            if (attribution.IsAlive()) attribution.TrackPurchaseEvent(product.Id, product.TransactionId, (double)product.Price, product.CurrencyCode);
            if (Zandrel.FirebaseAdapter.IsAlive()) Zandrel.FirebaseAdapter.SendEvent("iap_purchased", new OrderedDictionary<string, object?>
            {
                ["id"] = product.Id, ["transaction_id"] = product.TransactionId, ["currency"] = product.CurrencyCode, ["amount"] = (int)product.Price,
            });
        }
        catch (ArgumentException failure)
        {
            ZandrelLogger.Log($"The purchase isn't reported: {failure.Message}", LogTag);
        }
    }

    void AnnounceWindowClosed(int number)
    {
        // A listener told of the result may have begun another purchase, whose callback and flag
        // must stay untouched.
        if (number != _purchaseCount) return;
        HasOngoingPurchaseProcess = false;
        var waiting = _onIAPWindowClosed;
        _onIAPWindowClosed = null;
        waiting.Raise();
    }
}
