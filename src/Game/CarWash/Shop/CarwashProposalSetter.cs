using PlovikStudio.IAP;
using PlovikStudio.Managers;
using PlovikStudio.Managers.Scene;

namespace _Game.Scripts;

/// <summary>Lends the windows in which the car wash makes its offers to the proposer, as long as its scene is there. The scene resolves it.</summary>
public sealed class CarwashProposalSetter : Component
{
    public List<CarwashProposal> carwashProposals = [];

    static LaundryPurchaseProposer Proposer => GameManager.Instance.laundryPurchaseProposer;

    public void Resolve()
    {
        foreach (var popup in carwashProposals.Select(proposal => proposal.proposalPopup).Distinct()) popup.ResolveDependencies();
        SceneManager.onSceneChangeStarted += OnSceneChange;
        Proposer.CarwashMiddlewarePopup.Activate(carwashProposals);
    }

    public void InvokeProposals()
    {
        foreach (var proposal in carwashProposals)
            if (proposal.box.productIDContainer.offerPrize is { } prize)
                Proposer.AddToProposalQueue(prize.offerKey, IAPTriggerEventKeys.SessionStart);
    }

    void OnSceneChange(SceneType left)
    {
        SceneManager.onSceneChangeStarted -= OnSceneChange;
        Proposer.CarwashMiddlewarePopup.Deactivate();
    }

    /// <summary>What is proposed, and the window that shows it.</summary>
    public sealed record CarwashProposal(ProposePopupBox box, ProposalPopup proposalPopup);
}
