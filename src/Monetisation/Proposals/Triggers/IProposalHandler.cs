namespace _Game.Scripts;

/// <summary>Knows a moment for proposals. Owned by the proposer, which resolves it when it is resolved itself.</summary>
public interface IProposalHandler
{
    void ResolveDependencies(LaundryPurchaseProposer proposer);
}
