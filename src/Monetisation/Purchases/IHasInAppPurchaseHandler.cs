using ZandrelIAP;

namespace _Game.Scripts;

/// <summary>Whoever sells one product of the store.</summary>
public interface IHasInAppPurchaseHandler
{
    ProductIDContainer ProductIdContainer { get; set; }
    InAppPurchaseHandler InAppPurchaseHandler { get; set; }

    /// <summary>
    /// Whether the seller is also told of what was paid for after he gave up waiting. Windows aren't: their prizes are handed out without them.
    /// </summary>
    bool TakesLatePurchases => false;

    void OnPurchaseSequenceStarted();

    /// <summary>Called when the player is back from the store, whatever he did there.</summary>
    void OnPurchaseSequenceEnded();

    void OnPurchaseSucceed();
}
