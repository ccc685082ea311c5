using Quenvar.Services;
using ZandrelSDK;

namespace ZandrelFacebook;

/// <summary>Tells a social network that the game runs. Nothing waits for it.</summary>
public sealed class FacebookAdapter : BaseAdapter<FacebookAdapter>, IFacebookAdapter
{
    public override int Order => 4;

    protected override Tag Tag => Tag.ZandrelFacebook;

    /// <summary>The stand-in tracks nobody, so there is nothing to switch on.</summary>
    public void AllowDataTracking() => ZandrelLogger.Log("AllowDataTracking is called");

    protected override void StartService() => Start(OutsideServices.Current.Social);
}
