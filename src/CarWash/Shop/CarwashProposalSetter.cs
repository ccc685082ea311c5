namespace _Game.Scripts;

/// <summary>Lends the windows in which the car wash makes its offers to the proposer, as long as its scene is there. The scene resolves it.</summary>
public sealed class CarwashProposalSetter : Component
{
    /// <summary>Seconds in the car wash before the first offer is made.</summary>
    const float FirstOfferDelay = 300;

    public List<CarwashProposal> carwashProposals = [];
    public LaundryPurchaseProposer proposer = null!;

    public void Resolve()
    {
        foreach (var popup in carwashProposals.Select(proposal => proposal.proposalPopup).Distinct()) popup.ResolveDependencies();
        SceneManager.WhenLeft(_ => proposer.CarwashMiddlewarePopup.Deactivate());
        proposer.CarwashMiddlewarePopup.Activate(carwashProposals);
        CoroutineExecuter.InvokeDelayedInGame(this, FirstOfferDelay, InvokeProposals);
    }

    /// <summary>Proposes the first offer that may come. All of them, one after the other, would be too much of a good thing.</summary>
    public void InvokeProposals()
    {
        foreach (var (popup, _) in carwashProposals)
        {
            if (proposer.IsBusy) return;
            if (popup.productIDContainer is { offerPrize: { } prize } product && proposer.ProcessShowRequest(product.productId))
                proposer.AddToProposalQueue(prize.offerKey, IAPTriggerEventKeys.SessionStart);
        }
    }
}
