/*
 * Starts the social network's event sink and, once that has answered with success, reports the
 * game's activation, sets the tracking property to false and only then calls the adapter started;
 * AllowDataTracking can turn the property to true afterwards.
 */
using ZandrelSDK;

namespace ZandrelFacebook;

/// <summary>Tells a social network that the game runs. Nothing waits for it.</summary>
public sealed class FacebookAdapter : BaseAdapter<FacebookAdapter>, IFacebookAdapter
{
    const string TrackingProperty = "advertiser_tracking";

    public override int Order => 4;

    protected override Tag Tag => Tag.ZandrelFacebook;

    static IEventSink? Service => OutsideServices.Current.Social;

    public void AllowDataTracking()
    {
        ZandrelLogger.Log("AllowDataTracking is called");
        // A call before the service is up is dropped, not remembered, so it takes effect only if
        // made again later.
        if (Service is { IsInitialized: true } service) service.SetProperty(TrackingProperty, "true");
    }

    /// <summary>Starts the service. Without its keys it never answers; nobody waits for it.</summary>
    protected override void StartService()
    {
        var settings = ZandrelSettings.Instance;
        if (settings.FacebookAppId.Length == 0 || settings.FacebookClientToken.Length == 0)
        {
            ZandrelLogger.LogWarning("There is no app id or no client token for the social network in the settings.");
            return;
        }
        InvokeOnProgressChanged(BegunShare);
        // On failure the base passes the answer on, and progress stays at 0.1.
        Start(Service, () =>
        {
            Service!.Send("activate_app");
            Service.SetProperty(TrackingProperty, "false");
            InvokeOnInitialized(success: true, "");
            InvokeOnProgressChanged(1);
        });
    }
}
