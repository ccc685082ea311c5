namespace _Game.Scripts;

/// <summary>Stands for the start of the game, at which nothing is proposed: nobody is met by an offer.</summary>
public sealed class AppOpenProposalHandler : IProposalHandler
{
    public void ResolveDependencies(LaundryPurchaseProposer proposer) { }
}
