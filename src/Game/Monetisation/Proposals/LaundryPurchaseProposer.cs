using PlovikStudio.Managers;
using Quenvar.Engine;
using ZandrelIAP;

namespace _Game.Scripts;

/// <summary>Opens the windows that offer something from the store. Lives in the managers scene; whoever has an offer asks it.</summary>
public sealed class LaundryPurchaseProposer : Component
{
    public PetProposalPopup petProposalPopup = null!;

    /// <summary>Opens the offer at once, because the player asked for it.</summary>
    /// <param name="offerKey">Names what is offered.</param>
    /// <param name="triggerEventKey">Tells analytics where it was asked for.</param>
    public void ForceShowingProposal(string offerKey, string triggerEventKey)
    {
        if (!GameManager.Instance.offerPrizeSettings.TryGetProductID(offerKey, out string? productId)
            || !Assets.Find<IAPSettings>()!.GetProductContainer(productId, out var product)) return;
        petProposalPopup.SetProposal(product, triggerEventKey);
        petProposalPopup.OpenProposal();
    }
}
