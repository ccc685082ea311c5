namespace ZandrelSDK;

/// <summary>Attribution.</summary>
public interface IAdjustAdapter : IAdapter
{
    /// <summary>Tells the service what the player allows to be done with his data.</summary>
    void SetAdjustThirdPartySharingOptions();

    /// <param name="eventToken">Never logged.</param>
    void TrackEvent(string eventToken);

    void TrackAdRevenue(AdRevenue adRevenue);

    /// <summary>Throws for a product without a token.</summary>
    void TrackPurchaseEvent(string productId, string transactionId, double amount, string currency);
}
