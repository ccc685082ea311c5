using IAPProduct = ZandrelSDK.DataModels.IAPProduct;

namespace _Game.Scripts;

/// <summary>
/// Sells one product of the store for its owner, who makes it, binds it and grants what is bought. It stops listening when the scene is left.
/// </summary>
public sealed class InAppPurchaseHandler
{
    string _productId = "";
    IHasInAppPurchaseHandler? _owner;
    bool _isListening;

    public event Action? onPurchaseProcessStarted, onPurchaseProcessEnded;

    /// <summary>The product that is sold; null if the store doesn't have it.</summary>
    public IAPProduct? Product { get; private set; }

    /// <summary>Whether a click would lead to the store.</summary>
    public bool CanPurchase => Product is not null && !IAPManager.HasOngoingPurchaseProcess;

    /// <summary>Binds this to an owner and the owner's product. The last binding counts.</summary>
    public void SetProduct(IHasInAppPurchaseHandler owner, bool isListening)
    {
        _owner = owner;
        _productId = owner.ProductIdContainer.productId;
        if (isListening) ListenPurchases();
        Product = IAPManager.Instance.GetProduct(_productId);
        if (Product is null) Log.Warning($"The store has no product {_productId}.");
    }

    public string GetPriceString() => Product?.PriceString ?? "";

    public void ListenPurchases()
    {
        if (_isListening) return;
        _isListening = true;
        SceneManager.WhenLeft(StopListeningPurchases);
        IAPManager.Instance.OnPurchaseCompleted += OnBuySucceed;
        if (_owner!.TakesLatePurchases) IAPManager.Instance.OnLatePurchase += OnBuySucceed;
    }

    public void StopListeningPurchases(SceneType left) => StopListeningPurchases();

    public void StopListeningPurchases()
    {
        if (!_isListening) return;
        _isListening = false;
        IAPManager.Instance.OnPurchaseCompleted -= OnBuySucceed;
        IAPManager.Instance.OnLatePurchase -= OnBuySucceed;
    }

    /// <summary>Starts the purchase when the button is clicked. The two words tell analytics where the click came from.</summary>
    public void InitiatePurchase(string eventCategory, string triggerEventKey)
    {
        if (!CanPurchase) return;
        _owner!.OnPurchaseSequenceStarted();
        onPurchaseProcessStarted.Raise();
        IAPManager.Instance.Purchase(_productId, eventCategory, triggerEventKey, OnIAPWindowClosed);
    }

    void OnBuySucceed(IAPProduct product)
    {
        if (!product.Equals(Product)) return;
        MainThread.Post(() =>
        {
            if (!_owner.IsAlive()) return;
            _owner.OnPurchaseSucceed();
            onPurchaseProcessEnded.Raise();
        });
    }

    void OnIAPWindowClosed()
    {
        if (_owner.IsAlive()) _owner.OnPurchaseSequenceEnded();
        onPurchaseProcessEnded.Raise();
    }
}
