using ZandrelIAP;

namespace _Game.Scripts;

/// <summary>Whoever sells one product of the store.</summary>
public interface IHasInAppPurchaseHandler
{
    ProductIDContainer ProductIdContainer { get; set; }
    InAppPurchaseHandler InAppPurchaseHandler { get; set; }

    /// <summary>Is also told of what was paid for but given up waiting for. Windows aren't: their prizes are handed out without them.</summary>
    bool TakesLatePurchases => false;

    void OnPurchaseSequenceStarted();

    /// <summary>The player is back from the store, whatever he did there.</summary>
    void OnPurchaseSequenceEnded();

    void OnPurchaseSucceed();
}
