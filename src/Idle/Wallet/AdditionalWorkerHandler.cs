namespace _Game.Scripts;

/// <summary>
/// Knows how often the extra-worker pack was bought. Each adds a worker of every kind that comes in packs, beyond its limit. Start-up sets it going.
/// </summary>
public static class AdditionalWorkerHandler
{
    const string SaveKey = "additional_worker_purchased";

    static AdditionalWorkerHandler() => Statics.OnReset(() =>
    {
        PurchaseCount = 0;
        onWorkersHired = null;
    });

    /// <summary>Raised when the workers of a pack are there.</summary>
    public static event Action? onWorkersHired;

    public static int PurchaseCount { get; private set; }

    public static bool IsAnyAdditionalWorkerPurchased => PurchaseCount > 0;

    /// <summary>The pack was bought, and there is no room for all workers of another one.</summary>
    public static bool IsAllWorkersBought => PurchaseCount > 0 && Kinds.Any(static kind => kind.IsMax);

    static IEnumerable<WorkerShopItem> Kinds => IdleInventory.Instance.idleReferences.workerShopItems.Where(static kind => kind.ComesInPacks);

    public static void Initialize()
    {
        if (LaundryRemoteConfig.Current.extraWorkerConfigs.isActive) PurchaseCount = SaveStore.LoadSafely(SaveKey, SaveStore.DefaultFile, 0);
    }

    /// <summary>Hires one of each kind that isn't complete. Does nothing where the configuration knows no such packs.</summary>
    public static void BuyAdditionalWorker()
    {
        if (!LaundryRemoteConfig.Current.extraWorkerConfigs.isActive) return;
        PurchaseCount++;
        SaveStore.SaveSafely(SaveKey, SaveStore.DefaultFile, PurchaseCount);
        foreach (var kind in Kinds)
            if (!kind.IsMax) IdleInventory.GetNewCharacter(kind.item);
        onWorkersHired.Raise();
    }
}
