namespace Quenvar.Tests;

/// <summary>A visit to the car wash with something to buy in the store.</summary>
public abstract class CarWashShopRun : CarWashRun
{
    protected static CarwashIAPShop Shop => (CarwashIAPShop)SceneController.Instance.InAppPurchaseShop;

    protected static LaundryPurchaseProposer Proposer => GameManager.Instance.laundryPurchaseProposer;

    /// <summary>Buys one of the offers that only the car wash has.</summary>
    protected void Buy(string offerKey)
    {
        var card = Scenes.FindAll<StoreCard>(includesInactive: true).Single(card => card.offerPrize.offerKey == offerKey);
        Shop.Open();
        World.RunUntilWindowsRest();
        Press(card.price.Button.Control);
        World.RunUntilWindowsRest();
    }

    /// <summary>Buys an offer from the window in which it is made by itself.</summary>
    protected void AcceptProposal(string offerKey)
    {
        Proposer.ForceShowingProposal(offerKey, "zone");
        World.RunUntilWindowsRest();
        Press(Scenes.FindFirst<CarwashProposalSetter>()!.carwashProposals[0].proposalPopup.buyButton);
        World.WaitUntil(() => !Proposer.IsShowingProposal, 5);
    }
}
