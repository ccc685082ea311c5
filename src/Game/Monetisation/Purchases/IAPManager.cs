using PlovikStudio.Utilities;
using Quenvar.Engine;
using ZandrelIAP;
using ZandrelSDK;
using ZandrelSDK.DataModels;

namespace PlovikStudio.IAP;

/// <summary>Purchases as the game sees them: the store behind it may be missing.</summary>
public sealed class IAPManager : Singleton<IAPManager>
{
    /// <summary>A purchase waits for its answer. Scenes don't change meanwhile.</summary>
    public static bool HasOngoingPurchaseProcess => Zandrel.IAPAdapter.IsAlive() && Zandrel.IAPAdapter.HasOngoingPurchaseProcess;

    /// <summary>Something was bought, wherever it was asked for.</summary>
    public event Action<IAPProduct> OnPurchaseCompleted
    {
        add => ZandrelIAPAdapter.Instance.OnPurchaseCompleted += value;
        remove => ZandrelIAPAdapter.Instance.OnPurchaseCompleted -= value;
    }

    /// <summary>None while the store doesn't know it.</summary>
    public IAPProduct? GetProduct(string productId) => ZandrelIAPAdapter.Instance.GetProduct(productId);

    /// <param name="productId">Full id in the store.</param>
    /// <param name="onWindowClosed">Called once, whatever the player decided.</param>
    public void Purchase(string productId, Action onWindowClosed) => ZandrelIAPAdapter.Instance.Purchase(productId, onWindowClosed);
}
