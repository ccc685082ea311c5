namespace Quenvar.Monetisation;

/// <summary>Asks the proposer for offers that the configuration lists for a moment.</summary>
static class ProposalRequests
{
    /// <summary>Asks for offers at once, in their order.</summary>
    public static void Request(this LaundryPurchaseProposer proposer, List<string> offerKeys, string trigger)
    {
        foreach (string offerKey in offerKeys) proposer.AddToProposalQueue(offerKey, trigger);
    }

    /// <summary>Asks for offers after some seconds of play, in their order.</summary>
    public static void RequestAfter(this LaundryPurchaseProposer proposer, float delay, List<string> offerKeys, string trigger) =>
        CoroutineExecuter.InvokeDelayedInGame(proposer, delay, () => proposer.Request(offerKeys, trigger));
}
