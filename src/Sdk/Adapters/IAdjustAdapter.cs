namespace ZandrelSDK;

/// <summary>The attribution service, which learns where players came from and which milestones they reach.</summary>
public interface IAdjustAdapter : IAdapter
{
    /// <summary>Tells the service what the player allows to be done with his data.</summary>
    void SetAdjustThirdPartySharingOptions();

    /// <param name="eventToken">Token of the event; never logged.</param>
    void TrackEvent(string eventToken);

    void TrackAdRevenue(AdRevenue adRevenue);

    /// <summary>Reports a purchase. Throws for a product without a token.</summary>
    void TrackPurchaseEvent(string productId, string transactionId, double amount, string currency);
}
