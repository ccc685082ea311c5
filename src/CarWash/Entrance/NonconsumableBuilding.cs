using _Game.Scripts.CarWashSystems.CarwashSceneChangeSystem;
using ZandrelIAP;
using IAPProduct = ZandrelSDK.DataModels.IAPProduct;

namespace _Game.Scripts.BuildingSystem;

/// <summary>
/// A building that is bought as a product of the store. Whoever owns the scene resolves it; it remembers its purchase in the activity store.
/// </summary>
public class NonconsumableBuilding : Component, IBuilding, IHasInAppPurchaseHandler, IZoneResolver
{
    public ProductIDContainer productIdContainer = null!;

    /// <summary>The zone of the sign that leads to the store.</summary>
    public CarwashBuildingBuyZone waitZone = null!;

    /// <summary>Shown while the store is being asked.</summary>
    public SceneObject activityIndicator = null!;

    public string buildingKey = "";
    public readonly WiredEvent onUnlocked = new();

    bool _isUnlocked, _isPurchasing;

    public WiredEvent onSetAvailable { get; } = new();

    /// <summary>The building as a product of the store; null if the store doesn't have it.</summary>
    public IAPProduct? iapProduct => InAppPurchaseHandler.Product;

    public virtual bool IsUnlocked => _isUnlocked;
    public virtual bool IsAvailable => true;
    public virtual WiredEvent OnUnlocked => onUnlocked;
    public virtual SceneObject LockedTransform => Object;
    public virtual string BuildingKey => buildingKey;
    public virtual ProductIDContainer ProductIdContainer { get => productIdContainer; set => productIdContainer = value; }
    public virtual InAppPurchaseHandler InAppPurchaseHandler { get; set; } = new();
    public bool TakesLatePurchases => true;

    /// <summary>Whether the store has sold it. Can be asked before it is resolved.</summary>
    public bool IsSold => SavedPurchase.Load() || PlovikStudio.IAP.IAPManager.Instance.Owns(productIdContainer.productId);

    SavedValue<bool> SavedPurchase => new($"{buildingKey}_is_purchased", false);

    public void ResolveDependencies()
    {
        _isUnlocked = SavedPurchase.Load();
        // The store knows better: its answer may have come when nobody was here any more.
        if (!_isUnlocked && IsSold) Unlock();
        waitZone.ResolveDependencies(this);
        InAppPurchaseHandler.SetProduct(this, isListening: true);
        if (_isUnlocked) SetInactive();
        foreach (var part in Object.FindAllInChildren<IInitializedByBuilding>()) part.BuildingLoaded(this);
    }

    public void SetActive() => waitZone.Object.Active = true;

    public void SetInactive() => waitZone.Object.Active = false;

    /// <summary>Starts the purchase: one at a time, however often the button is pressed.</summary>
    public void OnBuyButtonClicked()
    {
        if (!_isPurchasing && !_isUnlocked) InAppPurchaseHandler.InitiatePurchase("global", "offer");
    }

    /// <summary>Does nothing, as the building is always on offer.</summary>
    public virtual void MakeBuildingAvailableWithCamera() { }

    public virtual void InvokeBuildingUnlocked()
    {
        BuildingEvents.AnnounceUnlocked(this);
        BuildingReports.SendUnlock(buildingKey, "iap");
    }

    public virtual void OnPurchaseSequenceStarted() => SetPurchasing(true);

    public virtual void OnPurchaseSequenceEnded() => SetPurchasing(false);

    public virtual void OnPurchaseSucceed()
    {
        SetPurchasing(false);
        if (_isUnlocked) return;
        Unlock();
        onUnlocked.Raise();
        BusinessPurchases.Announce(int.MaxValue, Object);
    }

    void Unlock()
    {
        _isUnlocked = true;
        SavedPurchase.SaveAtOnce(true);
        InvokeBuildingUnlocked();
    }

    void SetPurchasing(bool isPurchasing)
    {
        _isPurchasing = isPurchasing;
        activityIndicator.Active = isPurchasing;
    }
}
