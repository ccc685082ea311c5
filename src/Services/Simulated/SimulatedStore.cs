using Quenvar.Engine;

namespace Quenvar.Services;

/// <summary>
/// Charges nothing, and its price tags say so. Of all that is used up the player may choose one thing a day, or there would be no end of it.
/// Without a presenter nobody can agree, so purchases fail unless scripted: "done", "deferred", "failed".
/// </summary>
public sealed class SimulatedStore(ServiceScript script) : SimulatedService(script), IStore
{
    const string OwnedKey = "store_owned", StockKey = "store_stock";

    /// <summary>Where the player is asked; set by the interface.</summary>
    public IStorePresenter? Presenter { get; set; }

    /// <summary>Whether the player may choose only one thing a day of all that is used up; otherwise nothing ever sells out.</summary>
    public bool HasDailyStock { get; set; } = true;

    public IReadOnlyList<StoreProduct> Products
    {
        get;
        set => field = [.. value.Select(product => product with { PriceText = IsRationed(product) ? "ONE THING A DAY" : "FREE" })];
    } = [];

    /// <summary>Whether a lasting product was bought. That is kept with the saves: what a purchase gave is lost with them, too.</summary>
    public bool Owns(string productId) => LoadOwned().Contains(productId);

    /// <summary>Whether the player has made today's choice. Notes that as made today if the clock was set back since.</summary>
    public bool IsSoldOut(string productId)
    {
        if (Products.FirstOrDefault(product => product.Id == productId) is not { } asked || !IsRationed(asked)) return false;
        var (sold, time) = LoadLastSold().DefaultIfEmpty().MaxBy(static sale => sale.Value);
        if (time.Date < Clock.Now.Date) return false;
        // Whichever way the clock was set, there is a choice again tomorrow.
        if (time.Date > Clock.Now.Date) RecordSold(sold);
        return true;
    }

    public void Purchase(string productId, Action<PurchaseAnswer> answered)
    {
        var product = Products.FirstOrDefault(product => product.Id == productId);
        string answer = NextAnswer("");
        if (!IsInitialized || product is null) Reply(() => answered(new(PurchaseOutcome.Failed, "ProductUnavailable")));
        else if (Owns(productId)) Reply(() => answered(new(PurchaseOutcome.Failed, "DuplicateTransaction")));
        else if (answer == "" && Presenter is { } presenter)
        {
            bool isSoldOut = IsSoldOut(productId);
            Ask(agreed => presenter.Ask(product, isSoldOut, agreed),
                isAgreed => answered(isAgreed && !isSoldOut ? Sell(product) : new(PurchaseOutcome.Failed, PurchaseAnswer.UserCancelled)),
                reason => answered(new(PurchaseOutcome.Failed, reason)));
        }
        else Reply(() => answered(answer switch
        {
            "done" => Sell(product),
            "deferred" => new(PurchaseOutcome.Deferred),
            _ => new(PurchaseOutcome.Failed, "PurchasingUnavailable"),
        }));
    }

    bool IsRationed(StoreProduct product) => HasDailyStock && product.Kind == ProductKind.Consumable;

    static List<string> LoadOwned()
    {
        SaveStore.KeepInMemory(OwnedKey); // a shop asks for each of its cards
        return SaveStore.LoadSafely(OwnedKey, OwnedKey, new List<string>());
    }

    /// <summary>When each product was sold last. A journey may change what day that was, so the time is kept.</summary>
    static Dictionary<string, DateTime> LoadLastSold()
    {
        SaveStore.KeepInMemory(StockKey);
        return SaveStore.LoadSafely(StockKey, StockKey, new Dictionary<string, DateTime>());
    }

    static void RecordSold(string productId)
    {
        var sold = LoadLastSold();
        sold[productId] = Clock.Now;
        SaveStore.SaveSafely(StockKey, StockKey, sold);
    }

    static PurchaseAnswer Sell(StoreProduct product)
    {
        if (product.Kind == ProductKind.Consumable) RecordSold(product.Id);
        else SaveStore.SaveSafely(OwnedKey, OwnedKey, LoadOwned().Append(product.Id).ToList());
        return new(PurchaseOutcome.Done, Transaction: Ulid.NewUlid().ToString());
    }
}
