namespace _Game.Scripts;

/// <summary>Decides which window offers a product, and whether it may.</summary>
public abstract class PurchaseProposeHandler : Component
{
    /// <summary>The window that is being opened, or was opened last.</summary>
    public abstract IProposalPopup? ProposalPopup { get; set; }

    /// <summary>Prepares the windows and moments of all proposals. Start-up calls it once.</summary>
    public abstract void ResolveDependencies();

    public abstract bool ProcessShowRequest(string productID);

    public abstract IProposalPopup SetProduct(string productID);
}
