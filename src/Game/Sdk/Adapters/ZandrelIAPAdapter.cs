/*
 * Sells products through the outside store and keeps the list of what is on sale. SetProducts has
 * to come before the start, because StartService hands that list to the store and afterwards
 * copies the store's price texts back onto it. Purchase raises OnPurchaseCompleted for a finished
 * purchase and calls back to whoever asked, whatever the outcome.
 */
using Quenvar.Engine;
using Quenvar.Services;
using ZandrelSDK;
using ZandrelSDK.DataModels;

namespace ZandrelIAP;

/// <summary>The store. Start-up waits for it, so that prices are known when the game begins.</summary>
public sealed class ZandrelIAPAdapter : BaseAdapter<ZandrelIAPAdapter>, IIAPAdapter
{
    public override int Order => 1;
    public override bool WaitForInitialize => true;

    /// <summary>From the start of a purchase until its answer; scenes don't change meanwhile.</summary>
    public bool HasOngoingPurchaseProcess { get; set; }

    public HashSet<IAPProduct> Products { get; private set; } = [];

    public event Action<IAPProduct>? OnPurchaseCompleted;

    public IAPProduct? GetProduct(string productId) => Products.FirstOrDefault(product => product.Id == productId);

    public void Purchase(string productId, Action? onIAPWindowClosed)
    {
        // Without a started store the caller still gets its callback; otherwise it would wait for
        // a window that never opened.
        if (!IsInitialized || OutsideServices.Current.Store is not { } store)
        {
            ZandrelLogger.LogWarning("IAP isn't initialized yet, can't purchased items!", $"{Tag}");
            onIAPWindowClosed.Raise();
            return;
        }
        // Set before the store is asked, so that an answer which comes at once can still clear it.
        HasOngoingPurchaseProcess = true;
        store.Purchase(productId, answer =>
        {
            HasOngoingPurchaseProcess = false;
            // A failure is logged, a finished purchase of a listed product is announced, and any
            // other end passes silently. The callback comes last, so listeners have heard of the
            // purchase by then.
            if (answer.End == PurchaseEnd.Failed)
                ZandrelLogger.LogWarning($"Purchase failed - Product: '{productId}', Purchase failure reason: {answer.Reason}", $"{Tag}");
            else if (answer.End == PurchaseEnd.Done && GetProduct(productId) is { } product) OnPurchaseCompleted.Raise(product);
            onIAPWindowClosed.Raise();
        });
    }

    protected override Tag Tag => Tag.ZandrelIAP;

    public void SetProducts(HashSet<IAPProduct>? products) => Products = products ?? [];

    protected override void StartService()
    {
        InvokeOnProgressChanged(0);
        // The store gets its products before it is started, translated into its own type.
        if (OutsideServices.Current.Store is { } store)
            store.Products = [.. Products.Select(product => new StoreProduct(product.Id, KindOf(product.Type), product.Price, product.Title))];
        Start(OutsideServices.Current.Store, () =>
        {
            // Matches by id. A product that the store doesn't return keeps the price text it had.
            foreach (var onSale in OutsideServices.Current.Store!.Products)
                if (GetProduct(onSale.Id) is { } product) product.PriceString = onSale.PriceText;
            InvokeOnInitialized(true, "");
        });
        InvokeOnProgressChanged(1);
    }

    /// <summary>
    /// Whatever is neither consumable nor lasting counts as a subscription.
    /// </summary>
    static ProductKind KindOf(IAPProductType type) => type switch
    {
        IAPProductType.Consumable => ProductKind.Consumable, IAPProductType.NonConsumable => ProductKind.Lasting, _ => ProductKind.Subscription,
    };
}
