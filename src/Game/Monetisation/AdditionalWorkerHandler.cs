using Quenvar.Engine;

namespace _Game.Scripts;

/// <summary>Knows how often the extra-worker pack was bought. Each adds a worker of both laundry kinds beyond their limits.</summary>
public static class AdditionalWorkerHandler
{
    static AdditionalWorkerHandler() => Statics.OnReset(() => PurchaseCount = 0);

    public static int PurchaseCount { get; private set; }

    public static bool IsAnyAdditionalWorkerPurchased => PurchaseCount > 0;
}
