using Quenvar.Services;
using ZandrelSDK;
using ZandrelSDK.DataModels;

namespace ZandrelIAP;

/// <summary>The store. Start-up waits for it, so that prices are known when the game begins.</summary>
public sealed class ZandrelIAPAdapter : BaseAdapter<ZandrelIAPAdapter>, IIAPAdapter
{
    public override int Order => 1;
    public override bool WaitForInitialize => true;

    /// <summary>From the start of a purchase until its answer; scenes don't change meanwhile.</summary>
    public bool HasOngoingPurchaseProcess { get; set; }

    public HashSet<IAPProduct> Products { get; private set; } = [];

    protected override Tag Tag => Tag.ZandrelIAP;

    public void SetProducts(HashSet<IAPProduct>? products) => Products = products ?? [];

    protected override void StartService()
    {
        InvokeOnProgressChanged(0);
        Start(OutsideServices.Current.Store);
        InvokeOnProgressChanged(1);
    }
}
