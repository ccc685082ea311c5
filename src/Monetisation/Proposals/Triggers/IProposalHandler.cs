namespace _Game.Scripts;

/// <summary>Knows a moment for proposals. Owned by the proposer, which resolves it when it is resolved itself.</summary>
public interface IProposalHandler
{
    void ResolveDependencies(LaundryPurchaseProposer proposer);
}

/// <summary>How the moments ask for what the configuration lists.</summary>
static class ProposalRequests
{
    /// <summary>Asks for the offers in their order.</summary>
    public static void Request(this LaundryPurchaseProposer proposer, List<string> offerKeys, string trigger)
    {
        foreach (string offerKey in offerKeys) proposer.AddToProposalQueue(offerKey, trigger);
    }

    /// <summary>The same after some seconds of play.</summary>
    public static void RequestAfter(this LaundryPurchaseProposer proposer, float delay, List<string> offerKeys, string trigger) =>
        CoroutineExecuter.InvokeDelayedInGame(proposer, delay, () => proposer.Request(offerKeys, trigger));
}
