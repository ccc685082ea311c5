using ZandrelIAP;

namespace _Game.Scripts;

/// <summary>What the proposer needs of a window that offers something from the store.</summary>
public interface IProposalPopup
{
    /// <summary>Raised when the product was bought.</summary>
    event Action<IProposalPopup>? OnProposalAccepted;

    event Action<IProposalPopup>? OnProposalDeclined;
    event Action<IProposalPopup>? OnProposalOpened;

    /// <summary>Raised when the window has finished hiding, whatever came of it.</summary>
    event Action<IProposalPopup>? OnProposalClosed;

    /// <summary>Opens the window. False if it can't be shown now.</summary>
    bool OpenProposal();

    /// <summary>Closes the window. False while the store is asked.</summary>
    bool CloseProposal();

    void SetProposal(ProductIDContainer product);

    /// <summary>Remembers what made the window open, for analytics.</summary>
    void SetTriggerEventKey(string triggerEventKey);
}
