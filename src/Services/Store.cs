using System.Globalization;
using Quenvar.Engine;

namespace Quenvar.Services;

/// <summary>Whether a product is used up, kept for good or kept while paid for.</summary>
public enum ProductKind { Consumable, Lasting, Subscription }

/// <summary>Something on sale.</summary>
public sealed record StoreProduct(string Id, ProductKind Kind, decimal Price, string Title, string Currency = "USD")
{
    public string PriceText => string.Create(CultureInfo.InvariantCulture, $"${Price:0.00}");
}

public enum PurchaseEnd { Done, Failed, Deferred }

/// <summary>How a purchase ended; the reason belongs to a failure, the transaction to a success.</summary>
public readonly record struct PurchaseAnswer(PurchaseEnd End, string Reason = "", string Transaction = "");

/// <summary>Sells products.</summary>
public interface IStore : IService
{
    /// <summary>What is on sale; set before the start.</summary>
    IReadOnlyList<StoreProduct> Products { get; set; }

    void Purchase(string productId, Action<PurchaseAnswer> answered);

    /// <summary>Whether a lasting product was bought, also in an earlier run.</summary>
    bool Owns(string productId);
}

/// <summary>Asks the player, in a dialog that says that nothing is charged, whether to go on.</summary>
public interface IStoreStage
{
    void Ask(StoreProduct product, Action<bool> answered);
}

/// <summary>Charges nothing. Without a stage nobody can agree, so purchases fail unless scripted: "done", "deferred", "failed".</summary>
public sealed class SimulatedStore(ServiceScript script) : SimulatedService(script), IStore
{
    const string OwnedKey = "store_owned";

    /// <summary>Where the player is asked; set by the interface.</summary>
    public IStoreStage? Stage { get; set; }

    public IReadOnlyList<StoreProduct> Products { get; set; } = [];

    /// <summary>Kept with the saves: what a purchase gave is lost with them, too.</summary>
    public bool Owns(string productId) => Owned().Contains(productId);

    public void Purchase(string productId, Action<PurchaseAnswer> answered)
    {
        var product = Products.FirstOrDefault(product => product.Id == productId);
        string answer = NextAnswer("");
        if (!IsInitialized || product is null) Reply(() => answered(new(PurchaseEnd.Failed, "ProductUnavailable")));
        else if (Owns(productId)) Reply(() => answered(new(PurchaseEnd.Failed, "DuplicateTransaction")));
        else if (answer == "" && Stage is { } stage)
            Ask(agreed => stage.Ask(product, agreed), isAgreed => answered(isAgreed ? Sell(product) : new(PurchaseEnd.Failed, "UserCancelled")),
                reason => answered(new(PurchaseEnd.Failed, reason)));
        else Reply(() => answered(answer switch
        {
            "done" => Sell(product),
            "deferred" => new(PurchaseEnd.Deferred),
            _ => new(PurchaseEnd.Failed, "PurchasingUnavailable"),
        }));
    }

    static List<string> Owned()
    {
        SaveStore.KeepInMemory(OwnedKey); // a shop asks for each of its cards
        return SaveStore.LoadSafely(OwnedKey, OwnedKey, new List<string>());
    }

    static PurchaseAnswer Sell(StoreProduct product)
    {
        if (product.Kind != ProductKind.Consumable) SaveStore.SaveSafely(OwnedKey, OwnedKey, Owned().Append(product.Id).ToList());
        return new(PurchaseEnd.Done, Transaction: Ulid.NewUlid().ToString());
    }
}
