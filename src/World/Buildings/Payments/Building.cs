namespace _Game.Scripts.BuildingSystem;

/// <summary>
/// A building that is paid in several currencies at once. Whoever owns the scene resolves it, after setting
/// its price, and says when it is on offer; the rest its zone does.
/// </summary>
public class Building : Component, IHasCurrencyPayment, IBuilding
{
    public PaymentHolder paymentHolder = new();
    public PaymentZone paymentZone = null!;
    public CameraHandler cameras = null!;

    /// <summary>Name of the building for analytics and listeners.</summary>
    public string buildingKey = "";

    /// <summary>Raised when the whole price is paid.</summary>
    public readonly WiredEvent onUnlocked = new();

    public WiredEvent onSetAvailable { get; } = new();

    public virtual PaymentZone PaymentZone => paymentZone;
    public virtual IPaymentHolder PaymentHolder => paymentHolder;
    public virtual bool IsUnlocked => paymentHolder.isUnlocked;
    public virtual bool IsAvailable => paymentHolder.isAvailable;
    public virtual WiredEvent OnUnlocked => onUnlocked;
    public virtual SceneObject LockedTransform => Object;
    public virtual string BuildingKey => buildingKey;

    public virtual void Resolve()
    {
        paymentHolder.ResolveDependencies();
        paymentZone.ResolveDependencies(this);
        if (paymentHolder.isUnlocked) SetInactive();
        else paymentHolder.OnUnlocked += OnPaymentCompleted;
        foreach (var part in Object.FindAllInChildren<IInitializedByBuilding>()) part.BuildingLoaded(this);
    }

    public void SetAvailable()
    {
        paymentHolder.SetAvailable();
        onSetAvailable.Raise();
    }

    /// <summary>Unlocks the building without a payment.</summary>
    public void SetUnlocked()
    {
        paymentHolder.SetUnlocked();
        InvokeBuildingUnlocked();
    }

    /// <summary>Shows the zone in which the building is paid.</summary>
    public void SetActive() => paymentZone.Object.Active = true;

    public void SetInactive() => paymentZone.Object.Active = false;

    public virtual void MakeBuildingAvailableWithCamera() => cameras.ShowOffer(Object, CameraHandler.ShownSeconds, SetAvailable);

    public virtual void InvokeBuildingUnlocked() => BuildingEvents.AnnounceUnlocked(this);

    void OnPaymentCompleted()
    {
        paymentHolder.OnUnlocked -= OnPaymentCompleted;
        onUnlocked.Raise();
        InvokeBuildingUnlocked();
        if (paymentHolder.IsUnlocked) BusinessPurchases.Announce(paymentHolder.unlockCost.Sum(cost => cost.amount), Object);
        BuildingReports.SendUnlock(buildingKey, "money");
    }
}
