using Quenvar.Services;
using ZandrelSDK;

namespace ZandrelApplovinMax;

/// <summary>Advertisements. The service itself starts only once the fetched configuration says which there are.</summary>
public sealed class ApplovinMaxAdapter : BaseAdapter<ApplovinMaxAdapter>, IApplovinMaxAdapter
{
    public override int Order => 2;

    public AdConfig StarterConfig { get; private set; }

    protected override Tag Tag => Tag.ZandrelApplovinMax;

    public void StartWith(AdConfig config)
    {
        StarterConfig = config;
        Start(OutsideServices.Current.Ads);
    }

    protected override void StartService() => InvokeOnProgressChanged(1);
}
