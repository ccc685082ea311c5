using PlovikStudio.Utilities;
using Quenvar.Engine;
using ZandrelSDK;
using ZandrelSDK.DataModels;

namespace PlovikStudio.IAP;

/// <summary>Purchases as the game sees them.</summary>
public sealed class IAPManager : Singleton<IAPManager>
{
    /// <summary>A purchase waits for its answer. Scenes don't change meanwhile.</summary>
    public static bool HasOngoingPurchaseProcess => Zandrel.IAPAdapter.IsAlive() && Zandrel.IAPAdapter.HasOngoingPurchaseProcess;

    /// <summary>Anything was bought, from wherever.</summary>
    public event Action<IAPProduct>? OnPurchaseCompleted
    {
        add
        {
            if (Zandrel.IAPAdapter.IsAlive()) Zandrel.IAPAdapter.OnPurchaseCompleted += value;
        }
        remove
        {
            if (Zandrel.IAPAdapter.IsAlive()) Zandrel.IAPAdapter.OnPurchaseCompleted -= value;
        }
    }

    public IAPProduct? GetProduct(string productId) => Zandrel.IAPAdapter.IsAlive() ? Zandrel.IAPAdapter.GetProduct(productId) : null;

    /// <summary>Starts a purchase.</summary>
    /// <param name="productId">By its full id in the store.</param>
    /// <param name="eventCategory">Where in the game it was asked for, for analytics.</param>
    /// <param name="iapTriggerEventKey">What made the player ask, for analytics.</param>
    /// <param name="onWindowClosed">Follows whatever came of it.</param>
    public void Purchase(string productId, string eventCategory, string iapTriggerEventKey, Action? onWindowClosed)
    {
        if (!Zandrel.IAPAdapter.IsAlive())
        {
            onWindowClosed.Raise();
            return;
        }
        Log.Info($"Purchase of {productId} from {eventCategory}, {iapTriggerEventKey}");
        Zandrel.IAPAdapter.Purchase(productId, onWindowClosed);
    }
}
