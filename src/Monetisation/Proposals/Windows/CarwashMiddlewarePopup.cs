/*
 * Forwards the proposer's calls to the car wash window that belongs to the chosen product, and
 * that window's events back to the proposer. Activate fills the table of windows by product ID,
 * and SetProposal picks the current one from it. SetTriggerEventKey and OpenProposal act on that
 * pick, so they have to come after it.
 */
using ZandrelIAP;

namespace _Game.Scripts;

/// <summary>
/// Stands for the windows of the car wash, which come and go with its scene, before the proposer, which stays. That scene activates it and,
/// when it is left, deactivates it.
/// </summary>
public sealed class CarwashMiddlewarePopup : IProposalPopup
{
    readonly Dictionary<string, ProposalPopup> _proposalPopups = [];
    ProposalPopup? _currentPopup;
    bool _isActive;

    public event Action<IProposalPopup>? OnProposalAccepted, OnProposalDeclined, OnProposalOpened, OnProposalClosed;

    public void Activate(IEnumerable<CarwashProposal> proposals)
    {
        // Emptied first because Add throws on a key that is already there; two proposals for one
        // product would still throw.
        _proposalPopups.Clear();
        foreach (var proposal in proposals) _proposalPopups.Add(proposal.box.productIDContainer.productId, proposal.proposalPopup);
        _isActive = true;
    }

    public void Deactivate()
    {
        // The current window stays chosen, so it can still be closed and its events still get
        // through, but OpenProposal now returns false.
        _isActive = false;
        _proposalPopups.Clear();
    }

    public bool OpenProposal() => _isActive && _currentPopup && _currentPopup.OpenProposal();

    public bool CloseProposal() => _currentPopup && _currentPopup.CloseProposal();

    public void SetProposal(ProductIDContainer product)
    {
        // Without this, choosing the same window twice would pass on each of its events twice.
        if (_currentPopup)
        {
            _currentPopup.OnProposalAccepted -= PassOnAccepted;
            _currentPopup.OnProposalDeclined -= PassOnDeclined;
            _currentPopup.OnProposalOpened -= PassOnOpened;
            _currentPopup.OnProposalClosed -= PassOnClosed;
        }
        // A product without a window here leaves none chosen, and OpenProposal then returns false.
        _currentPopup = _proposalPopups.GetValueOrDefault(product.productId);
        if (!_currentPopup) return;
        _currentPopup.OnProposalAccepted += PassOnAccepted;
        _currentPopup.OnProposalDeclined += PassOnDeclined;
        _currentPopup.OnProposalOpened += PassOnOpened;
        _currentPopup.OnProposalClosed += PassOnClosed;
        _currentPopup.SetProposal(product);
    }

    public void SetTriggerEventKey(string triggerEventKey)
    {
        if (_currentPopup) _currentPopup.SetTriggerEventKey(triggerEventKey);
    }

    /// <summary>
    /// Listeners receive this object as the sender, not the scene's window behind it.
    /// </summary>
    void PassOnAccepted(IProposalPopup popup) => OnProposalAccepted?.Invoke(this);

    void PassOnDeclined(IProposalPopup popup) => OnProposalDeclined?.Invoke(this);

    void PassOnOpened(IProposalPopup popup) => OnProposalOpened?.Invoke(this);

    void PassOnClosed(IProposalPopup popup) => OnProposalClosed?.Invoke(this);
}

/// <summary>What is proposed, and the window that shows it.</summary>
public sealed record CarwashProposal(ProposePopupBox box, ProposalPopup proposalPopup);
