namespace Quenvar.Monetisation;

/// <summary>What tickets do for an offer that can be had for a rewarded ad.</summary>
enum TicketRole
{
    /// <summary>They pay on the ad's button, which needs no ad then.</summary>
    TakeAdButton,

    /// <summary>They would take the ad's button, but are too few: it is for an ad.</summary>
    LeaveAdButton,

    /// <summary>They have a button of their own.</summary>
    HaveButton,

    /// <summary>They would have a button of their own, but are too few.</summary>
    LackButton,
}

/// <summary>The one place that knows what the configuration says about paying with tickets.</summary>
static class TicketRoles
{
    public static TicketRole Get(bool hasEnoughTickets) => LaundryRemoteConfig.Current.ticketUsingState switch
    {
        TicketUsingState.Forced => hasEnoughTickets ? TicketRole.TakeAdButton : TicketRole.LeaveAdButton,
        TicketUsingState.ConditionalButton when !hasEnoughTickets => TicketRole.LackButton,
        _ => TicketRole.HaveButton,
    };
}
