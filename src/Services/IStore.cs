using System.Globalization;

namespace Quenvar.Services;

/// <summary>Whether a product is used up, kept for good or kept while paid for.</summary>
public enum ProductKind { Consumable, Lasting, Subscription }

/// <summary>Something on sale.</summary>
public sealed record StoreProduct(string Id, ProductKind Kind, decimal Price, string Title, string Currency = "USD")
{
    /// <summary>What the price tag says.</summary>
    public string PriceText { get; init; } = string.Create(CultureInfo.InvariantCulture, $"${Price:0.00}");
}

public enum PurchaseOutcome { Done, Failed, Deferred }

/// <summary>How a purchase ended; the reason belongs to a failure, the transaction to a success.</summary>
public readonly record struct PurchaseAnswer(PurchaseOutcome Outcome, string Reason = "", string Transaction = "")
{
    /// <summary>The reason when the player has changed his mind.</summary>
    public const string UserCancelled = "UserCancelled";
}

/// <summary>Sells products.</summary>
public interface IStore : IService
{
    /// <summary>What is on sale; set before the start.</summary>
    IReadOnlyList<StoreProduct> Products { get; set; }

    void Purchase(string productId, Action<PurchaseAnswer> answered);

    /// <summary>Whether a lasting product was bought, also in an earlier run.</summary>
    bool Owns(string productId);

    /// <summary>Whether a product can't be had any more today.</summary>
    bool IsSoldOut(string productId);
}

/// <summary>Asks the player, in a dialog that says that nothing is charged, whether to go on.</summary>
public interface IStorePresenter
{
    /// <param name="product">What the player wants.</param>
    /// <param name="isSoldOut">Whether the player can't have it today and only wants to know why.</param>
    /// <param name="answered">Called with true if the player goes on.</param>
    void Ask(StoreProduct product, bool isSoldOut, Action<bool> answered);
}
