/*
 * Passes events, ad income and purchases to the attribution service and keeps the install origin
 * that it reports. StartService checks the app token, subscribes to the origin and sets the
 * properties before it starts the service; once that has started, the consent flags go out and
 * success is reported. An origin that comes in replaces the ua of ZandrelCore and leads to a user
 * update. Without a service, nothing is sent.
 */
using ZandrelSDK;
using ZandrelSDK.Core.RemoteConfig;

namespace ZandrelAdjust;

/// <summary>Tells an outside service which milestones a player has reached, and hears where he came from. Nothing waits for it.</summary>
public sealed class AdjustAdapter : BaseAdapter<AdjustAdapter>, IAdjustAdapter
{
    const string LogTag = "Adjust";

    public override int Order => 3;

    protected override Tag Tag => Tag.ZandrelAdjust;

    static IAttribution? Service => OutsideServices.Current.Attribution;

    public void SetAdjustThirdPartySharingOptions()
    {
        ZandrelLogger.Log("SetAdjustThirdPartySharingOptions is called", LogTag);
        // One answer decides two flags: with a supported CMP but no personalized ads, eea is "1"
        // while ad_personalization and ad_user_data are both "0".
        string isPersonal = CmpService.Instance.CanShowPersonalizedAds ? "1" : "0";
        Service?.Send("google_dma", new Dictionary<string, object?>
        {
            ["eea"] = CmpService.Instance.HasSupportedCmp ? "1" : "0", ["ad_personalization"] = isPersonal, ["ad_user_data"] = isPersonal,
        });
    }

    public void TrackEvent(string eventToken)
    {
        ZandrelLogger.Log("TrackAdjust is called", LogTag);
        Service?.Send(eventToken);
    }

    public void TrackAdRevenue(AdRevenue adRevenue)
    {
        ZandrelLogger.Log("TrackAdRevenue is called", LogTag);
        // The source serves as the event's name; for income that ApplovinMaxAdapter reports, it is
        // applovin_max_sdk.
        Service?.Send(adRevenue.Source, new Dictionary<string, object?>
        {
            ["revenue"] = adRevenue.Revenue,
            ["currency"] = adRevenue.Currency,
            ["ad_revenue_network"] = adRevenue.AdRevenueNetwork,
            ["ad_revenue_placement"] = adRevenue.AdRevenuePlacement,
            ["ad_impressions_count"] = adRevenue.AdImpressionsCount,
            ["ad_revenue_unit"] = adRevenue.AdRevenueUnit,
            ["zandrel_id"] = Zandrel.ZandrelId,
            ["ad_format"] = adRevenue.AdFormat,
            ["network_placement"] = adRevenue.NetworkPlacement,
            ["creative_id"] = adRevenue.CreativeIdentifier,
        });
    }

    public void TrackPurchaseEvent(string productId, string transactionId, double amount, string currency)
    {
        ZandrelLogger.Log("TrackPurchaseEvent is called", LogTag);
        // AdapterStart hands the tokens from the remote configuration to TokenCollection only
        // after going through all adapters. The check stands before the sending, so a product
        // without a token fails even when there is no service.
        string? token = TokenCollection.GetAdjustToken(productId);
        Utils.ThrowIfEmptyOrNull(token);
        Service?.Send(token!, new Dictionary<string, object?>
        {
            ["revenue"] = amount,
            ["currency"] = currency,
            ["transaction_id"] = transactionId,
            ["purchase_token"] = transactionId,
            ["deduplication_id"] = transactionId,
            ["zandrel_id"] = Zandrel.ZandrelId,
        });
    }

    protected override void StartService()
    {
        if (ZandrelSettings.Instance.AdjustAppToken.Length == 0)
        {
            const string missing = "There is no app token for attribution in the settings.";
            ZandrelLogger.LogWarning(missing, LogTag);
            InvokeOnInitialized(success: false, missing);
            return;
        }
        // Handler and properties go in before the start, so that an origin reported during it is
        // heard and the ID is set before the first event.
        if (Service is { } service)
        {
            service.OriginChanged += OnAttributionChange;
            service.SetProperty("zandrel_id", Zandrel.ZandrelId);
            service.SetProperty("zandrel_sdk_version", ZandrelPlugin.SdkVersion);
        }
        InvokeOnProgressChanged(BegunShare);
        Start(Service, () =>
        {
            SetAdjustThirdPartySharingOptions();
            InvokeOnInitialized(success: true, "");
            InvokeOnProgressChanged(1);
        });
    }

    static void OnAttributionChange(InstallOrigin origin)
    {
        ZandrelLogger.Log("OnAttributionChange is called", LogTag);
        // The posted action below fills in the device ID on the object made here and only then
        // asks for the user update, so that the update finds the ID. If another origin comes in
        // between, each action still completes its own object.
        var ua = ZandrelCore.Instance.ua = new()
        {
            network = origin.Network,
            adGroup = origin.AdGroup,
            campaign = origin.Campaign,
            creative = origin.Creative,
            clickLabel = origin.ClickLabel,
            trackerName = origin.TrackerName,
            trackerToken = origin.TrackerToken,
            costType = origin.CostType,
            costCurrency = origin.CostCurrency,
            costAmount = origin.CostAmount,
        };
        MainThread.Post(() =>
        {
            ua.adId = Service?.DeviceId ?? "";
            ZandrelCore.Instance.RequestUserUpdate();
        });
    }
}
