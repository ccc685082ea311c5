namespace Quenvar.Tests;

/// <summary>A whole game whose store sells everything that it proposes.</summary>
public abstract class ProposalRun : GameRun
{
    protected static LaundryPurchaseProposer Proposer => GameManager.Instance.laundryPurchaseProposer;

    protected static ProposalPopup Window => Proposer.defaultPopup;

    protected static string ShownOffer => Proposer.IsShowingProposal ? Window.ProductIdContainer.offerPrize!.offerKey : "";

    /// <summary>In the laundry, and not for the first time, so that he is spared nothing.</summary>
    protected void StartWithStore()
    {
        StartInLaundry(GenerousStore);
        World.WaitUntil(static () => QuietMoment.IsNowForNewcomers, 5); // he has just come in
        Initialize.AppOpenCount = 2;
    }

    /// <summary>Something that the game proposes by itself.</summary>
    protected static void Propose(params string[] offers)
    {
        foreach (string offer in offers) Proposer.AddToProposalQueue(offer, "zone");
    }

    /// <summary>Something that the player has asked for.</summary>
    protected static void AskFor(string offer) => Proposer.ForceShowingProposal(offer, "zone");

    protected void Accept()
    {
        Press(Window.buyButton);
        World.RunUntilPaid();
    }

    protected void Decline()
    {
        Press(Window.closeButton!);
        World.RunUntilWindowsRest();
    }

    protected void OpenShop()
    {
        WaitForDoors();
        IapController.Instance.IAPShop.Open();
        World.RunUntilWindowsRest();
    }

    protected void Buy(string offer, bool isInShop)
    {
        if (isInShop)
        {
            OpenShop();
            Press(IapController.Instance.IAPShop.Object.FindAllInChildren<IAPOffer>().Find(card => card.offerKey == offer)!.price.Button.Control);
        }
        else
        {
            AskFor(offer);
            Press(Window.buyButton);
        }
        World.RunUntilWindowsRest();
    }
}
