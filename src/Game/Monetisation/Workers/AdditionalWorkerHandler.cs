namespace _Game.Scripts;

/// <summary>
/// Knows how often the extra-worker pack was bought. Each adds a worker of both laundry kinds beyond their limits. Start-up sets it going.
/// </summary>
public static class AdditionalWorkerHandler
{
    const string SaveKey = "additional_worker_purchased";
    const float FocusSeconds = 3;
    const int Priority = 7;

    /// <summary>Of the camera that shows who comes.</summary>
    const float Distance = 12;

    static SceneObject? s_followed;

    static AdditionalWorkerHandler() => Statics.OnReset(() =>
    {
        PurchaseCount = 0;
        s_followed = null;
    });

    public static int PurchaseCount { get; private set; }

    public static bool IsAnyAdditionalWorkerPurchased => PurchaseCount > 0;

    /// <summary>The pack was bought, and there is no room for more workers.</summary>
    public static bool IsAllWorkersBought => PurchaseCount > 0 && Kinds.All(static kind => kind.IsMax);

    static IEnumerable<WorkerShopItem> Kinds =>
        IdleInventory.Instance.idleReferences.workerShopItems.Where(static kind => IsLaundryKind(kind.item));

    /// <summary>Carries clothes in the laundry.</summary>
    public static bool IsLaundryKind(CharacterItem item) => item.id is "worker_dirty" or "worker_clean";

    public static void Initialize()
    {
        if (!GameManager.configs.extraWorkerConfigs.isActive) return;
        ExtraWorkerOffer.onExtraWorkerBought += BuyAdditionalWorker;
        PurchaseCount = SaveStore.LoadSafely(SaveKey, SaveStore.DefaultFile, 0);
    }

    /// <summary>Hires one of each kind that isn't complete, and shows the first who came, or a new one if he is gone.</summary>
    public static void BuyAdditionalWorker()
    {
        PurchaseCount++;
        SaveStore.SaveSafely(SaveKey, SaveStore.DefaultFile, PurchaseCount);
        foreach (var kind in Kinds)
            if (!kind.IsMax) IdleInventory.GetNewCharacter(kind.item);
        if (!LaundryManager.Instance) return;
        if (!s_followed) s_followed = LaundryManager.Instance.workerManager.LastSpawnedWorker;
        if (!s_followed) return;
        var view = GameManager.Instance.CameraHandler.GetSampleCamera(s_followed);
        view.FollowOffset = new Vector3(0, 1, 0) - view.Object.Forward * Distance;
        GameManager.Instance.CameraHandler.ShowObject(view, FocusSeconds, Priority, () => Scenes.Destroy(view.Object));
    }
}
