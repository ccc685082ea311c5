using PlovikStudio.Utilities;
using Quenvar.Engine;
using ZandrelSDK;

namespace PlovikStudio.IAP;

/// <summary>Purchases as the game sees them.</summary>
public sealed class IAPManager : Singleton<IAPManager>
{
    /// <summary>A purchase waits for its answer. Scenes don't change meanwhile.</summary>
    public static bool HasOngoingPurchaseProcess => Zandrel.IAPAdapter.IsAlive() && Zandrel.IAPAdapter.HasOngoingPurchaseProcess;
}
