/*
 * Passes calls on to the car wash window registered for a product, and raises that window's events
 * again with itself as the sender. Activate fills the table of windows by product id. SetProposal
 * then picks currentPopup from it and has to come before OpenProposal, which returns false without
 * a window.
 */
using ZandrelIAP;

namespace _Game.Scripts;

/// <summary>
/// Stands for the windows of the car wash, which come and go with its scene, before the proposer, which stays. That scene activates it and,
/// when it is left, deactivates it.
/// </summary>
public sealed class CarwashMiddlewarePopup : IProposalPopup
{
    readonly Dictionary<string, ProposalPopup> proposalPopups = [];
    ProposalPopup? currentPopup;
    bool isActive;

    public event Action<IProposalPopup>? OnProposalAccepted, OnProposalDeclined, OnProposalOpened, OnProposalClosed;

    public void Activate(IEnumerable<CarwashProposal> proposals)
    {
        proposalPopups.Clear();
        // Add throws on a repeated key, so two proposals must not share a product id.
        foreach (var proposal in proposals) proposalPopups.Add(proposal.box.productIDContainer.productId, proposal.proposalPopup);
        isActive = true;
    }

    public void Deactivate()
    {
        isActive = false;
        proposalPopups.Clear();
    }

    /// <summary>
    /// Deactivate leaves currentPopup set, so isActive is what refuses to open it after the scene
    /// is left; closing doesn't check that flag.
    /// </summary>
    public bool OpenProposal() => isActive && currentPopup && currentPopup.OpenProposal();

    public bool CloseProposal() => currentPopup && currentPopup.CloseProposal();

    public void SetProposal(ProductIDContainer product)
    {
        // Detaching comes before the lookup: setting the same product twice would otherwise
        // subscribe twice and pass each event on twice.
        if (currentPopup)
        {
            currentPopup.OnProposalAccepted -= Accept;
            currentPopup.OnProposalDeclined -= Decline;
            currentPopup.OnProposalOpened -= Open;
            currentPopup.OnProposalClosed -= Close;
        }
        currentPopup = proposalPopups.GetValueOrDefault(product.productId);
        if (!currentPopup) return;
        currentPopup.OnProposalAccepted += Accept;
        currentPopup.OnProposalDeclined += Decline;
        currentPopup.OnProposalOpened += Open;
        currentPopup.OnProposalClosed += Close;
        currentPopup.SetProposal(product);
    }

    public void SetTriggerEventKey(string triggerEventKey)
    {
        if (currentPopup) currentPopup.SetTriggerEventKey(triggerEventKey);
    }

    void Accept(IProposalPopup popup) => OnProposalAccepted?.Invoke(this);

    void Decline(IProposalPopup popup) => OnProposalDeclined?.Invoke(this);

    void Open(IProposalPopup popup) => OnProposalOpened?.Invoke(this);

    void Close(IProposalPopup popup) => OnProposalClosed?.Invoke(this);
}

/// <summary>What is proposed, and the window that shows it.</summary>
public sealed record CarwashProposal(ProposePopupBox box, ProposalPopup proposalPopup);
