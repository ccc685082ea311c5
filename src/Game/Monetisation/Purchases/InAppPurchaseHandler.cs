using PlovikStudio.IAP;
using PlovikStudio.Managers.Scene;
using Quenvar.Engine;
using ZandrelIAP;
using ZandrelSDK.DataModels;

namespace _Game.Scripts;

/// <summary>Sells one product of the store through a handler of its own.</summary>
public interface IHasInAppPurchaseHandler
{
    ProductIDContainer ProductIdContainer { get; }

    /// <summary>The store has been asked.</summary>
    void OnPurchaseSequenceStarted();

    /// <summary>Its window has closed, whatever the player decided.</summary>
    void OnPurchaseSequenceEnded();

    /// <summary>The product is his.</summary>
    void OnPurchaseSucceed();
}

/// <summary>
/// What is behind every button that sells something for real money. Its owner binds it to a product; while it listens it hears of each
/// purchase, and stops by itself when the scene is left.
/// </summary>
public sealed class InAppPurchaseHandler
{
    IHasInAppPurchaseHandler _owner = null!;
    bool _isListening;

    /// <summary>None if the store doesn't sell it now.</summary>
    public IAPProduct? Product { get; private set; }

    public void SetProduct(IHasInAppPurchaseHandler owner, bool isListening)
    {
        _owner = owner;
        if (isListening) ListenPurchases();
        Product = IAPManager.Instance.GetProduct(owner.ProductIdContainer.productId);
        if (Product is null) Log.Warning($"The store doesn't know {owner.ProductIdContainer.productId}.");
    }

    public void ListenPurchases()
    {
        if (_isListening) return;
        _isListening = true;
        SceneManager.onSceneChangeStarted += StopListeningPurchases;
        IAPManager.Instance.OnPurchaseCompleted += OnBuySucceed;
    }

    public void StopListeningPurchases(SceneType left = default)
    {
        if (!_isListening) return;
        _isListening = false;
        SceneManager.onSceneChangeStarted -= StopListeningPurchases;
        IAPManager.Instance.OnPurchaseCompleted -= OnBuySucceed;
    }

    /// <summary>The button's click. Does nothing during another purchase, or without anything to sell.</summary>
    public void InitiatePurchase()
    {
        if (IAPManager.HasOngoingPurchaseProcess || Product is null) return;
        _owner.OnPurchaseSequenceStarted();
        IAPManager.Instance.Purchase(Product.Id, _owner.OnPurchaseSequenceEnded);
    }

    void OnBuySucceed(IAPProduct bought)
    {
        if (bought.Equals(Product)) _owner.OnPurchaseSucceed();
    }
}
